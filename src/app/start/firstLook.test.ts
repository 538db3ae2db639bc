import { beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { ScreenId } from '#app/screen/ScreenId';
import { clock } from '#engine';
import { resetEngine } from '#engine/testing';
import { loadTheRestAtHome } from './firstLook';

beforeEach(() => {
  Singleton.resetAll();
  resetEngine();
});

async function wait(seconds: number): Promise<void> {
  for (let i = 0; i < seconds; i++) {
    clock.tick(1000);
    await new Promise((done) => setImmediate(done));
  }
}

test('on a slow line, nothing that can wait keeps the first screens waiting that the player opens', async () => {
  const loads: (() => void)[] = [];
  vi.spyOn(ResourceLoader.getInstance(), 'load').mockImplementation((_file, done) => void loads.push(done!));
  let arrive = () => {};
  const fetchLaterParts = vi.fn(() => new Promise<void>((done) => (arrive = done)));
  loadTheRestAtHome(fetchLaterParts);
  EventCenter.event(EventName.OPENEND, [ScreenId.Home]);
  await wait(60);
  expect([fetchLaterParts.mock.calls.length, loads.length]).toEqual([1, 0]);
  arrive();
  await wait(60);
  expect(loads).toHaveLength(1);
  loads[0]();
  await wait(60);
  expect(loads).toHaveLength(2);
});
