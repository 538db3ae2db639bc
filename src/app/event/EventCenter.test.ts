import { beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { EventCenter } from './EventCenter';
import { BannerEventName, EventName } from './EventName';

beforeEach(() => Singleton.resetAll());

test.each([
  { name: 'a list becomes separate arguments', data: ['story', 3], heard: ['story', 3] },
  { name: 'any other value is one argument', data: 'story', heard: ['story'] },
  { name: 'a flag is one, too', data: false, heard: [false] },
  { name: 'no data adds nothing', data: undefined, heard: [] },
])('$name', ({ data, heard }) => {
  const listener = vi.fn();
  EventCenter.getInstance().on(EventName.TRACK, null, listener, ['own']);
  EventCenter.event(EventName.TRACK, data as [string]);
  expect(listener).toHaveBeenCalledWith('own', ...heard);
});

test('a listener may stop listening, and let others start or stop, while the event runs', () => {
  const bus = EventCenter.getInstance();
  const heard: string[] = [];
  const last = () => heard.push('last');
  bus.once(EventName.Focus, null, () => heard.push('once'));
  bus.on(EventName.Focus, null, () => {
    heard.push('first');
    bus.off(EventName.Focus, null, last);
    bus.on(EventName.Focus, heard, () => heard.push('new'));
  });
  bus.on(EventName.Focus, null, last);
  bus.event(EventName.Focus);
  expect(heard).toEqual(['once', 'first']);
  bus.event(EventName.Focus);
  expect(heard).toEqual(['once', 'first', 'first', 'new']);
});

test('names keep their numbers, so a new one comes last', () => {
  expect(EventName.Resize).toBe(85);
  expect(EventName.CloseUIEND).toBe(103);
  expect(EventName.UPDATE_CZ_FIRST_PACK).toBe(288);
  expect(BannerEventName.HIDE_BANNER).toBe(10002);
});
