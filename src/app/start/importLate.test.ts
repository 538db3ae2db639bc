import { expect, test, vi } from 'vitest';
import { importLate } from './importLate';

test('where the browser may not name the script that was asked for, the page is loaded anew', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('fetch', async () => new Response());
  const reload = vi.fn();
  vi.stubGlobal('location', { href: 'http://game/', reload });
  void importLate(() => Promise.reject(TypeError('error loading dynamically imported module: http://game/basis.js')));
  await vi.advanceTimersByTimeAsync(2000);
  expect(reload).toHaveBeenCalledOnce();
});
