import { expect, test } from 'vitest';
import { pointsPerTick, studySecondsLeft, studyTickMs } from './studyRules';

test('20 points in a minute go over in 61 ticks', () => {
  const item = { add_exp: 20 };
  expect(pointsPerTick(item, 60)).toBe(0.33);
  expect(studySecondsLeft(item, 60, 10)).toBe(30);
  expect(Math.ceil(item.add_exp / pointsPerTick(item, 60))).toBe(61);
});

test('a study with hardly any points a second still ends', () => {
  expect(pointsPerTick({ add_exp: 1 }, 3600)).toBe(0.01);
});

test.each([
  [100, 1000],
  [200, 500],
  [40, 2500],
  [337, 297],
])('at %i percent a tick takes %i ms', (speed, ms) => {
  expect(studyTickMs(speed)).toBe(ms);
});
