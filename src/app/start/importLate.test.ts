import { expect, test, vi } from 'vitest';
import { importLate } from './importLate';

test.each([
  { what: 'Safari asks once more for a script that was lost', failures: 1, reloads: 0 },
  { what: 'Firefox has given it up, so the page is loaded anew', failures: 2, reloads: 1 },
])('$what', async ({ failures, reloads }) => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('fetch', async () => new Response());
  const reload = vi.fn();
  vi.stubGlobal('location', { href: 'http://game/', reload });
  const load = vi.fn(async () => {});
  for (let i = 0; i < failures; i++) load.mockRejectedValueOnce(new TypeError('Importing a module script failed.'));
  void importLate(load);
  await vi.advanceTimersByTimeAsync(2000);
  expect(load).toHaveBeenCalledTimes(2);
  expect(reload).toHaveBeenCalledTimes(reloads);
});

test('a line that dies without a word while the script is asked for again holds nothing up for good', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('location', { href: 'http://game/' });
  const fetchFile = vi.fn(async (_url: string, _options?: RequestInit) => new Response());
  fetchFile.mockImplementationOnce(
    (_url, options) =>
      new Promise((_, fail) => options?.signal?.addEventListener('abort', () => fail(options.signal?.reason))),
  );
  vi.stubGlobal('fetch', fetchFile);
  const load = vi.fn(async () => {});
  load.mockRejectedValueOnce(new TypeError('Importing a module script failed.'));
  void importLate(load);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(load).toHaveBeenCalledTimes(2);
});
