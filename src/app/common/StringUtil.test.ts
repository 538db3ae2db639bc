import { beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { ConfigManager } from '#app/config/ConfigManager';
import { TextId } from '#app/language/TextId';
import { AttrType } from '#protocol/enums/AttrType';
import { ItemType } from '#protocol/enums/ItemType';
import { StringUtil } from './StringUtil';

const texts = () => StringUtil.getInstance();

beforeEach(() => {
  Singleton.resetAll();
  ConfigManager.getInstance().addTable('dictionary', [
    { id: 153, value: '{0}天前' },
    { id: 167, value: '{0}&nbsp;金币+{1}' },
    { id: 174, value: '智' },
  ]);
});

test('placeholders are filled by their number, also twice and with texts that look like patterns', () => {
  expect(texts().getStringFormat('{1}和{0}，{1}！', 'A', '$&')).toBe('$&和A，$&！');
  expect(texts().getStringFormatByKey(TextId.daysAgo, 3)).toBe('3天前');
});

test('a text that is missing is empty and reported', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(texts().getStringFormatByKey(9999 as TextId, 3)).toBe('');
  expect(warn).toHaveBeenCalledWith("dictionary id = 9999 can't find");
});

test('a name typed by a player can never become markup', () => {
  expect(texts().escapeHtml("<img src='x'>&co")).toBe("&lt;img src='x'&gt;&amp;co");
});

test('gains name their icon and a short amount; other kinds have no line', () => {
  expect(texts().getRewardImgHtml(ItemType.MONEY, 12345)).toMatch(/home\/zjm_icon_06\.png.*&nbsp;金币\+12\.34a$/);
  expect(texts().getRewardImgHtml(ItemType.ENERGY, 1)).toBeUndefined();
  expect(texts().attrImgHtml(AttrType.Wisdom, 5)).toMatch(/home\/zjm_icon_14\.png.*&nbsp;【智】\+5$/);
});

test.each([
  ['ten letters fit', 'abcdefghij', 'abcdefghij'],
  ['the eleventh is cut', 'abcdefghijk', 'abcdefghij...'],
  ['Chinese characters count double', '一二三四五六', '一二三四五...'],
  ['an emoji counts four', 'abcdef😀x', 'abcdef😀...'],
  ['a newer emoji is never shown by half', 'abcdefgh🤔', 'abcdefgh...'],
  ['a digit in a keycap counts four', 'abcdefgh1\u20e3', 'abcdefgh...'],
])('%s: %s', (_, name, shown) => {
  expect(texts().getNewName(name)).toBe(shown);
});

test('names may hold Chinese characters, digits and plain letters only', () => {
  const names = ['', '小满2018a', '小 满', 'é', '小满！', '😀'];
  expect(names.filter((name) => texts().checkIsLegal(name))).toEqual(['', '小满2018a']);
});

test('spaces alone are no text, a tab is one', () => {
  expect([undefined, null, '', '   ', '\t', ' a'].map((text) => texts().isNullOrEmpty(text))).toEqual([
    true,
    true,
    true,
    true,
    false,
    false,
  ]);
});
