import { afterEach, expect, test, vi } from 'vitest';
import { fetchInTime } from './fetchInTime';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** A file that comes in as many parts, each after a pause; then, if it isn't whole, nothing more. */
const slowly = (parts: number, pauseMs: number, isWhole: boolean, signal: AbortSignal) =>
  new Response(
    new ReadableStream({
      async start(body) {
        signal.addEventListener('abort', () => body.error(signal.reason));
        for (let part = 0; part < parts; part++) {
          await new Promise((done) => setTimeout(done, pauseMs));
          body.enqueue(new TextEncoder().encode(String(part)));
        }
        if (isWhole) body.close();
      },
    }),
  );

test('a call that nobody answers fails, also in the middle of a file, and one that goes on may take its time', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', (url: string, { signal }: { signal: AbortSignal }) => {
    if (url !== 'silent') return Promise.resolve(slowly(3, 20_000, url === 'slow', signal));
    return new Promise((_, fail) => signal.addEventListener('abort', () => fail(signal.reason)));
  });
  const failed = ['silent', 'cut'].map((url) => expect(fetchInTime(url)).rejects.toThrow('no answer'));
  const answer = fetchInTime('slow');
  await vi.advanceTimersByTimeAsync(100_000);
  await Promise.all(failed);
  expect(await (await answer).text()).toBe('012');
});
