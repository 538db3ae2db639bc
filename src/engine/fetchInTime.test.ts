import { afterEach, expect, test, vi } from 'vitest';
import { fetchInTime } from './fetchInTime';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a call that nobody answers fails, and one that is answered may take its time to arrive', async () => {
  vi.useFakeTimers();
  const calls: AbortSignal[] = [];
  vi.stubGlobal('fetch', (url: string, { signal }: { signal: AbortSignal }) => {
    calls.push(signal);
    if (url === 'answered') return Promise.resolve(new Response('late'));
    return new Promise((_, fail) => signal.addEventListener('abort', () => fail(signal.reason)));
  });
  const failed = expect(fetchInTime('silent')).rejects.toThrow('no answer');
  const answer = await fetchInTime('answered');
  await vi.advanceTimersByTimeAsync(60_000);
  await failed;
  expect(calls.map(({ aborted }) => aborted)).toEqual([true, false]);
  expect(await answer.text()).toBe('late');
});
