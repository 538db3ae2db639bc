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
    removeItem: (key: string) => kept.delete(key),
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

test.each([true, false])('what cannot be stored lasts as long as the page', (isThere) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const setItem = () => {
    throw new Error('full');
  };
  kept.set('a', 'old');
  vi.stubGlobal('localStorage', isThere ? { ...localStorage, setItem } : undefined);
  const storage = LocalStorageManager.getInstance();
  storage.setData('a', 'new');
  expect(storage.getData('a')).toBe('new');
  storage.removeData('a');
  expect(storage.getData('a')).toBeNull();
  storage.setData('a', 'new');
  Singleton.resetAll();
  expect(storage.getData('a')).toBeNull();
});
