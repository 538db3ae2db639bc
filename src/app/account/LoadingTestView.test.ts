import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { stage } from '#engine';
import { passTime, resetEngine, tap } from '#engine/testing';
import { PlatformManager } from '#platform/PlatformManager';
import type { PlatformSdk } from '#platform/PlatformSdk';
import { TestSdk } from '#platform/TestSdk';
import { WebSdk } from '#platform/WebSdk';
import { UserController } from '#session/UserController';
import { LoadingTestView } from './LoadingTestView';
import { shareLinkOf } from './shareLinkOf';

const SERVERS = [
  { server_name: '本机', url: '127.0.0.1:9001' },
  { server_name: '测试一服', url: ['one.test:9002'] },
];

let stored: Map<string, string>;
const onDone = vi.fn();

async function open(sdk: PlatformSdk = new WebSdk()): Promise<LoadingTestView> {
  PlatformManager.getInstance().setSdk(sdk);
  const view = stage.root.addChild(new LoadingTestView(onDone));
  // The list of servers arrives.
  await new Promise((resolve) => setTimeout(resolve));
  passTime(1000);
  return view;
}

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
  ScreenAdapter.ins.init();
  onDone.mockClear();
  stored = new Map();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
  });
  vi.stubGlobal('fetch', async () => Response.json({ servers: SERVERS }));
});

test('an account is kept for the next visit and starts the game', async () => {
  const { MIDDLE_CENTER: ui } = await open();
  ui.testSdkAccount.text = ' xiaoman ';
  tap(ui.btnEnter);
  expect(onDone).toHaveBeenCalledOnce();
  expect(UserController.getInstance().getModel().getOpenid()).toBe('xiaoman');
  stage.reset();
  expect((await open()).MIDDLE_CENTER.testSdkAccount.text).toBe('xiaoman');
});

test('without an account the player is told what to do, and nothing starts', async () => {
  const { MIDDLE_CENTER: ui } = await open();
  ui.testSdkAccount.text = '  ';
  tap(ui.btnEnter);
  expect([ui.labMissing.visible, onDone.mock.calls.length, stored.size]).toEqual([true, 0, 0]);
});

test('players see no tools for testers', async () => {
  const { MIDDLE_CENTER: ui } = await open();
  expect([ui.spTest, ui.cbServer, ui.labServer].map((part) => part.visible)).toEqual([false, false, false]);
});

test('a published page turns no account code into an account', async () => {
  vi.stubGlobal('location', { hostname: 'game.example', search: '' });
  const { MIDDLE_CENTER: ui } = await open();
  expect(ui.boxDecode.visible).toBe(false);
  vi.unstubAllGlobals();
});

describe('a tester', () => {
  test('plays on the server he picked, also next time', async () => {
    stored.set('serverPos', '1');
    const sdk = new TestSdk();
    const { MIDDLE_CENTER: ui } = await open(sdk);
    ui.testSdkAccount.text = 'a';
    tap(ui.btnEnter);
    expect([sdk.ip, sdk.port]).toEqual(['one.test', 9002]);
  });

  test('plays on the usual server when there is no list', async () => {
    vi.stubGlobal('fetch', async () => new Response('', { status: 404 }));
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const sdk = new TestSdk();
    const { ip } = sdk;
    const { MIDDLE_CENTER: ui } = await open(sdk);
    ui.testSdkAccount.text = 'a';
    tap(ui.btnEnter);
    expect([sdk.ip, onDone.mock.calls.length]).toEqual([ip, 1]);
  });

  test('reads the account out of a code', async () => {
    const { boxDecode } = (await open(new TestSdk())).MIDDLE_CENTER;
    boxDecode.textInput1.text = GameUtil.encryptNormal('xiaoman');
    tap(boxDecode.btnMM);
    expect(boxDecode.textInput2.text).toBe('xiaoman');
  });

  test.each([
    { name: 'a puzzle piece', typed: { shareType: '101', pid: '3', fragment: '5' }, link: { pid: 3, fragment: 5 } },
    { name: 'an outfit', typed: { shareType: '3', clothes: '10006' }, link: { clothes_id: 10006 } },
    {
      name: 'the outfit when both are there',
      typed: { shareType: '3', pid: '3', fragment: '5', clothes: '10006' },
      link: { clothes_id: 10006 },
    },
  ])('arrives through a link for $name', ({ typed, link }) => {
    const fields = { invite: '1234', pid: '', fragment: '', clothes: '', ...typed };
    expect(shareLinkOf(fields)).toEqual({ share_type: Number(typed.shareType), user_id: 1234, ...link });
  });

  test('arrives through no link when a field is missing', () => {
    expect(shareLinkOf({ invite: '1', shareType: '101', pid: '3', fragment: '0', clothes: '' })).toBeNull();
  });
});
