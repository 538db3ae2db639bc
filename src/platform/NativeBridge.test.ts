import { expect, test, vi } from 'vitest';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { NativeBridge } from './NativeBridge';
import { NativeEventId } from './NativeEventId';

const answer = (eventId: NativeEventId, cbId: number | undefined, code: number, ext: unknown = '') =>
  NativeBridge.runCallback(JSON.stringify({ eventId, cbId, code, ext }));

test('an answer of the shell reaches the one who waits for it, once', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const watched = vi.fn();
  const id = NativeBridge.regCallback(watched, 5);
  expect(NativeBridge.regCallback(null)).toBe(-1);

  const focused = vi.fn();
  const stop = EventCenter.listen(EventName.Focus, focused);
  // Said unasked and without an id: it must not take the place of the answer to the first call.
  answer(NativeEventId.FOCUS_CHANGE, undefined, 1);
  stop();
  expect(focused).toHaveBeenCalledOnce();

  answer(NativeEventId.REWARD_VIDEO, id, 1);
  answer(NativeEventId.REWARD_VIDEO, id, 1);
  expect(watched.mock.calls).toEqual([[true, 5, '']]);
  expect(() => NativeBridge.runCallback('no JSON')).not.toThrow();
});
