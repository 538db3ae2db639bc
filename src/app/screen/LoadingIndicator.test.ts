import { beforeEach, expect, test } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { clock, engineHooks, stage } from '#engine';
import { resetEngine } from '#engine/testing';
import { LoadingIndicator } from './LoadingIndicator';

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
  engineHooks.report = () => {}; // there are no pictures here
});

test.each([
  { name: 'gives way after 8 seconds', short: true, ms: 8000 },
  { name: 'waits 30 seconds for a purchase', short: false, ms: 30_000 },
])('$name, however often it is asked for', ({ short, ms }) => {
  const indicator = LoadingIndicator.getInstance();
  indicator.showLoading(short);
  clock.tick(ms - 1);
  indicator.showLoading(short);
  expect(indicator.isShow).toBe(true);
  clock.tick(1);
  expect(indicator.isShow).toBe(false);
  expect(stage.root.children).toHaveLength(0);
});

test('an answer that comes after the player was set free again lets nobody else go early', () => {
  const indicator = LoadingIndicator.getInstance();
  const late = indicator.hold();
  clock.tick(8000);
  const [first, second] = [indicator.hold(), indicator.hold()];
  late();
  first();
  first();
  expect(indicator.isShow).toBe(true);
  second();
  expect(indicator.isShow).toBe(false);
});
