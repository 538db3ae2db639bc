import { webcrypto } from 'node:crypto';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { ConfigManager } from '#app/config/ConfigManager';
import { LanguagePath } from '#app/language/LanguagePath';
import { Box, Digits, stage } from '#engine';
import { passTime, pointer, resetEngine } from '#engine/testing';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformSdk } from '#platform/PlatformSdk';
import { AttrType } from '#protocol/enums/AttrType';
import { ItemType } from '#protocol/enums/ItemType';
import { GameUtil } from './GameUtil';

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
  PlatformManager.getInstance().setSdk(new PlatformSdk());
  LanguagePath.lan = 'cn';
  const tables = ConfigManager.getInstance();
  tables.addTable('dictionary', [{ id: 179, value: '金币' }]);
  tables.addTable('box', [{ id: 2, pic: 'box_2.png' }]);
  tables.addTable('clothes_type', [{ id: 10006, icon: '10006.png' }]);
});

test.each([
  ['coins', ItemType.MONEY, 0, 'cn/res/atlas/home/zjm_icon_06.png'],
  ['a number as text', '8891', 0, 'cn/res/atlas/home/zjm_icon_07.png'],
  ['the box of that number', ItemType.BOX, 2, 'cn/res/atlas/home/box_2.png'],
  ['an unknown box', ItemType.BOX, 9, 'cn/res/atlas/home/hy_icon_05.png'],
  ['the outfit', ItemType.CLOTHES, 10006, 'cn/res/atlas/clothesIcon/10006.png'],
  ['an unknown outfit', ItemType.CLOTHES, 9, ''],
  ['what has none', ItemType.BUFF, 0, ''],
])('the picture of %s', (_, type, id, skin) => {
  expect(GameUtil.getRewardSkinByType(type, id)).toBe(skin);
});

test('an attribute looks like the item that raises it', () => {
  expect(GameUtil.getAttrSkinByType(AttrType.Taste)).toBe(GameUtil.getRewardSkinByType(ItemType.MEI));
  expect(GameUtil.getAttrSkinByType(AttrType.None)).toBe('');
});

test('a reward is read as the tables write it', () => {
  const skin = 'cn/res/atlas/home/zjm_icon_06.png';
  expect(GameUtil.getSplitRewardType('8888:300')).toEqual({ type: ItemType.MONEY, name: '金币', value: 300, skin });
});

test('a random number never reaches its upper end', () => {
  const drawn = new Set(Array.from({ length: 200 }, () => GameUtil.getRandomNum(1, 5)));
  expect([...drawn].sort()).toEqual([1, 2, 3, 4]);
});

describe('data that the host encrypted', () => {
  const base64 = (bytes: ArrayBuffer | Uint8Array) => Buffer.from(bytes as Uint8Array).toString('base64');

  test('opens with the key of this login, and with none stays shut', async () => {
    const secret = webcrypto.getRandomValues(new Uint8Array(16));
    const iv = webcrypto.getRandomValues(new Uint8Array(16));
    const key = await webcrypto.subtle.importKey('raw', secret, 'AES-CBC', false, ['encrypt']);
    const plain = new TextEncoder().encode('{"gift":"三"}');
    const encryptedData = base64(await webcrypto.subtle.encrypt({ name: 'AES-CBC', iv }, key, plain));
    const data = { encryptedData, iv: base64(iv) };

    expect(await GameUtil.decrypt(data)).toBeNull();
    PlatformManager.getInstance().getSdk().loginUserInfo = { openid: 'a', session_key: base64(secret) };
    expect(await GameUtil.decrypt(data)).toEqual({ gift: '三' });
  });
});

test('a number counts up to its new value', () => {
  const clip = new Digits({ value: 100 });
  GameUtil.roleNumFontClip(clip, 200, 500, 1000);
  passTime(500);
  expect(clip.value).toBe(100);
  passTime(500);
  expect(clip.value).toBeCloseTo(150, -1);
  passTime(600);
  expect(clip.value).toBe(200);
});

test('the pointing hand goes when the player presses what it points at', () => {
  const button = stage.root.addChild(new Box({ x: 100, y: 100, w: 80, h: 80 }));
  const onTap = vi.fn();
  button.onTap(onTap);
  GameUtil.addFingerGuide(button, button);
  expect(button.children).toHaveLength(1);
  pointer(stage.root, 'pointerdown', [140, 140]);
  pointer(stage.root, 'pointerup', [140, 140]);
  expect([button.children.length, onTap.mock.calls.length]).toEqual([0, 1]);
});
