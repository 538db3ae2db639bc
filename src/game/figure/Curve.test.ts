import { expect, test } from 'vitest';
import { Curve, textAt } from './Curve';
import type { Key } from './rig';

const jump: Key<number>[] = [
  [0, 0],
  [400, 40],
  [600, -100],
  [1000, -100],
];

test.each([
  { name: 'meets its keys', at: 600, value: -100 },
  { name: 'rests between equal keys', at: 800, value: -100 },
  { name: 'flows from the last key back into the first', at: 1200, value: 0 },
  { name: 'starts again after the end', at: 1600, value: 40 },
  { name: 'can be asked about the time before the start', at: -800, value: 40 },
])('a looping curve $name', ({ at, value }) => {
  expect(new Curve(jump, 1200, true).at(at)).toBeCloseTo(value);
});

test('a curve never shoots past its keys', () => {
  const curve = new Curve(jump, 1200, true);
  const values = Array.from({ length: 240 }, (_, i) => curve.at(i * 5));
  expect(Math.max(...values)).toBeLessThan(40 + 1e-9);
  expect(Math.min(...values)).toBeGreaterThan(-100 - 1e-9);
});

test('a curve that plays once holds its last value', () => {
  expect(new Curve(jump, 1200, false).at(5000)).toBe(-100);
});

test.each([
  { ease: 'even', half: 5 },
  { ease: 'in', half: 2.5 },
  { ease: 'out', half: 7.5 },
  { ease: 'hold', half: 0 },
] as const)('half way with ease "$ease" the value is $half', ({ ease, half }) => {
  const keys: Key<number>[] = [
    [0, 0, ease],
    [100, 10],
  ];
  expect(new Curve(keys, 100, false).at(50)).toBeCloseTo(half);
});

test('a text lasts until the next one; a round begins with the last', () => {
  const moods: Key<string>[] = [
    [100, 'joy'],
    [500, 'calm'],
  ];
  expect([0, 100, 499, 500].map((time) => textAt(moods, time))).toEqual(['calm', 'joy', 'joy', 'calm']);
});
