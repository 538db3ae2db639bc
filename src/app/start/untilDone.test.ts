import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LanguageCode, LanguagePath } from '#app/language/LanguagePath';
import { startNotice } from './startNotice';
import { untilDone } from './untilDone';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** The page's loading mark, with its text and its classes. */
function standInForMark() {
  const line = { textContent: '' };
  const classes = new Set<string>();
  const classList = {
    add: (name: string) => classes.add(name),
    remove: (name: string) => classes.delete(name),
    contains: (name: string) => classes.has(name),
  };
  vi.stubGlobal('document', { getElementById: () => ({ querySelector: () => line, classList }) });
  return line;
}

test('what fails is said in the language of the player and tried again until it works', async () => {
  const line = standInForMark();
  LanguagePath.lan = LanguageCode.lan_cn;
  const attempt = vi.fn().mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  attempt.mockResolvedValue('there');

  const done = untilDone(attempt);
  await vi.advanceTimersByTimeAsync(1999);
  expect(attempt).toHaveBeenCalledTimes(1);
  expect(line.textContent).toContain('网络');
  await vi.advanceTimersByTimeAsync(1);
  expect(attempt).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(4000);
  expect(await done).toBe('there');
  expect(line.textContent).toBe('');
});

test.each([
  { when: 'before', isThereBefore: true },
  { when: 'meanwhile', isThereBefore: false },
])('the mark doesn’t stay over a game whose first screen has come $when', async ({ isThereBefore }) => {
  standInForMark();
  if (isThereBefore) startNotice.hide();
  const done = untilDone(vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue('there'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(startNotice.isShown).toBe(true);
  if (!isThereBefore) startNotice.hide();
  await vi.advanceTimersByTimeAsync(1000);
  await done;
  expect(startNotice.isShown).toBe(false);
});

test('a tap tries at once', async () => {
  const listeners = new Map<string, () => void>();
  vi.stubGlobal('addEventListener', (event: string, listener: () => void) => listeners.set(event, listener));
  vi.stubGlobal('removeEventListener', (event: string) => listeners.delete(event));
  vi.spyOn(startNotice, 'say').mockImplementation(() => {});
  const done = untilDone(vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue('there'));
  await vi.advanceTimersByTimeAsync(0);
  listeners.get('pointerdown')?.();
  expect(await done).toBe('there');
  expect(listeners.size).toBe(0);
});
