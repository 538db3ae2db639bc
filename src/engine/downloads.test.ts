import { afterEach, expect, test, vi } from 'vitest';
import { clock } from './Clock';
import { BrokenLine, webDownloader } from './downloads';

afterEach(() => vi.unstubAllGlobals());

const whole = () => new Response('{"a":1}');
const cut = () =>
  new Response(
    new ReadableStream({
      start(body) {
        body.enqueue(new TextEncoder().encode('{"a"'));
        body.error(new TypeError('network error'));
      },
    }),
  );
const fault = (status: number) => () => new Response('', { status });

test.each([
  { line: 'breaks in the middle of it', answers: [cut, whole], outcome: { a: 1 } },
  { line: 'leads to a server that is just being changed', answers: [fault(503), whole], outcome: { a: 1 } },
  { line: 'breaks again and again', answers: [cut, cut, cut], outcome: 'to be asked for later' },
  { line: 'leads to nobody for long', answers: [fault(502), fault(502), fault(502)], outcome: 'to be asked for later' },
  { line: 'is well, but leads to no such file', answers: [fault(404)], outcome: 'missing' },
])('a file whose line $line', async ({ answers, outcome }) => {
  const left = [...answers];
  vi.stubGlobal('fetch', async () => left.shift()!());
  let end: unknown;
  webDownloader.json('file').then(
    (content) => (end = content),
    (error) => (end = error instanceof BrokenLine ? 'to be asked for later' : 'missing'),
  );
  await vi.waitFor(() => {
    clock.tick(2000);
    expect(end).toEqual(outcome);
  });
  expect(left).toEqual([]);
});
