import { beforeEach, describe, expect, test } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { ConfigManager } from '#app/config/ConfigManager';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformSdk } from '#platform/PlatformSdk';
import { UserController } from '#session/UserController';
import { TimeFormatter } from './TimeFormatter';

const words = {
  146: '刚刚',
  153: '{0}天前',
  154: '{0}小时前',
  155: '{0}分钟前',
  156: '0{0}秒',
  157: '{0}秒',
  158: '{0}分钟',
  159: '{0}小时',
  160: '0{0}分钟',
  161: '{0}天',
  162: '0{0}小时',
  163: '{0}分{1}秒',
  164: '{0}月{1}日',
  165: '{0}年{1}月{2}日',
};
const MINUTE = 60;
const HOUR = 3600;
const DAY = 86400;
const NOON = new Date(2020, 3, 3, 14, 3, 9).getTime();
const times = () => TimeFormatter.getInstance();
const shown = (html: unknown) => String(html).replace(/<[^>]+>/g, '');

beforeEach(() => {
  Singleton.resetAll();
  const rows = Object.entries(words).map(([id, value]) => ({ id: Number(id), value }));
  ConfigManager.getInstance().addTable('dictionary', rows);
});

test.each([
  [1, 0, '00:00:00'],
  [1, HOUR - 1, '00:59:59'],
  [1, 25 * HOUR, '25:00:00'],
  [2, NOON, '2020-4-03 14:03:09'],
  [3, HOUR + 2 * MINUTE + 5, '02:05'],
  [4, 59, '刚刚'],
  [4, 2 * MINUTE + 5, '2分钟前'],
  [4, DAY, '24小时前'],
  [4, 25 * HOUR, '1天前'],
  [5, 0, ''],
  [5, 5, '05秒'],
  [5, 61, '1分钟01秒'],
  [5, 10 * MINUTE, '10分钟'],
  [5, HOUR, '1小时'],
  [5, HOUR + MINUTE, '1小时01分钟'],
  [5, DAY + HOUR + MINUTE, '1天01小时'],
  [5, DAY + 12 * HOUR, '1天12小时'],
  [6, 0, '0秒'],
  [6, HOUR + 2 * MINUTE + 5, '1小时2分钟5秒'],
  [7, 59, ''],
  [7, DAY + 2 * MINUTE, '1天2分钟'],
  [8, NOON, '2020040314'],
  [10, NOON, 20200403],
  [12, 2 * MINUTE + 5, '02分05秒'],
  [13, NOON, '4月03日'],
  [14, 26 * HOUR + 2 * MINUTE, '26:02'],
  [15, NOON / 1000, '2020年04月03日'],
  [16, 59, '00:59'],
  [16, HOUR, '01:00:00'],
  [17, HOUR + 2 * MINUTE + 5, '62:05'],
  [0, 5, ''],
  [18, 5, ''],
])('form %i writes %i as "%s"', (form, value, text) => {
  expect(times().getFormatBySecond(value, form)).toBe(text);
});

test.each([
  [9, 5000, '05'],
  [9, 65_000, '01:05'],
  [9, (DAY + HOUR) * 1000, '25:00:00'],
  [11, (DAY + HOUR + 5) * 1000, '1″01:00:05'],
])('form %i shows %i as %s', (form, ms, text) => {
  expect(shown(times().getFormatBySecond(ms, form))).toBe(text);
});

describe('by the server clock', () => {
  const friday = new Date(2020, 3, 3, 23, 59).getTime();

  function onHost(isForTesters = false): void {
    const sdk = new PlatformSdk();
    sdk.isForTesters = isForTesters;
    PlatformManager.getInstance().setSdk(sdk);
    UserController.getInstance().getUserInfo().setServerTime(friday);
  }

  test('a clock time is one of today', () => {
    onHost();
    expect(times().compTime('9:30:00') * 1000).toBe(new Date(2020, 3, 3, 9, 30).getTime());
    expect(times().compTime('930')).toBe(0);
    expect(times().getFormathByNowSecond()).toBe(20200403);
  });

  test('the long weekend begins on Friday, and testers always have one', () => {
    onHost();
    expect([times().getIsWeekendBySecond(), times().getIsWeekend567BySecond()]).toEqual([false, true]);
    onHost(true);
    expect(times().getIsWeekendBySecond()).toBe(true);
  });
});
