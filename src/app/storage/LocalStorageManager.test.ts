import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { clock } from '#engine';
import { LocalStorageManager } from './LocalStorageManager';
import { StorageKey } from './StorageKey';

let kept: Map<string, string>;

beforeEach(() => {
  Singleton.resetAll();
  kept = new Map();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
  });
  vi.spyOn(clock, 'now', 'get').mockReturnValue(new Date(2024, 2, 9, 12).getTime());
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('counters and marks hold for one day of the server, read on this device', () => {
  const storage = LocalStorageManager.getInstance();
  storage.setDataByTimes(StorageKey.BANNER_TIMES, 3);
  storage.setDataByTime(StorageKey.IS_DONT_PROMPT);
  expect(kept.get('BANNER_TIMES2024_3_9')).toBe('3');
  expect(storage.getDataByTimes(StorageKey.BANNER_TIMES)).toBe(3);
  expect(storage.getDateTodayIsSave(StorageKey.IS_DONT_PROMPT)).toBe(true);

  storage.serverTime = () => new Date(2024, 2, 10, 0, 0, 1).getTime();
  expect(storage.getDataByTimes(StorageKey.BANNER_TIMES)).toBe(0);
  expect(storage.getDateTodayIsSave(StorageKey.IS_DONT_PROMPT)).toBe(false);
});

test('a full store costs the value, not the game', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('localStorage', {
    setItem: () => {
      throw new Error('full');
    },
  });
  expect(() => LocalStorageManager.getInstance().setData('a', 'b')).not.toThrow();
});
