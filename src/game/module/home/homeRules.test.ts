import { expect, test } from 'vitest';
import { MoodState } from '#protocol/enums/MoodState';
import {
  ageSpeed,
  attrLevel,
  canHireForAge,
  daySeconds,
  gradeOf,
  moodState,
  nextAgeSpeed,
  studyEnergy,
  studySpeed,
} from './homeRules';

const levels = [0, 150, 370, 670].map((exp, i) => ({ id: i, type: 1, lv: i + 1, exp }));

test.each([
  { name: 'a newborn', points: 0, lv: 1, curLvExp: 0, maxLvExp: 150, isMaxLv: false },
  { name: 'half a point short of a level', points: 149.5, lv: 1, curLvExp: 149, maxLvExp: 150, isMaxLv: false },
  { name: 'exactly on a level', points: 150, lv: 2, curLvExp: 0, maxLvExp: 220, isMaxLv: false },
  { name: 'far beyond the top level', points: 4670, lv: 4, curLvExp: 4000, maxLvExp: 0, isMaxLv: true },
  { name: 'a negative value counts as none', points: -3, lv: 1, curLvExp: 0, maxLvExp: 150, isMaxLv: false },
])('attribute level: $name', ({ name: _, points, ...expected }) => {
  expect(attrLevel(levels, points)).toEqual(expected);
});

const calm = { teacher: 0, slowDown: 0, partners: 0, mood: 100 };

test.each([
  { name: 'nothing special', influences: calm, percent: 100 },
  { name: 'a teacher', influences: { ...calm, teacher: 100 }, percent: 200 },
  { name: 'a teacher and a bad mood', influences: { ...calm, teacher: 100, mood: 50 }, percent: 100 },
  { name: 'slowed down in a bad mood', influences: { ...calm, slowDown: 60, mood: 50 }, percent: 20 },
  { name: 'everything at once', influences: { teacher: 100, slowDown: 60, partners: 10, mood: 100 }, percent: 150 },
])('study speed: $name', ({ influences, percent }) => {
  expect(studySpeed(influences)).toBe(percent);
});

test('a day of an age without a row takes eight minutes', () => {
  expect(daySeconds([], 7)).toBe(480);
});

test.each([
  { helpLeft: -5, speed: 100, next: 150, canHire: true },
  { helpLeft: 600, speed: 150, next: 225, canHire: true },
  { helpLeft: 601, speed: 225, next: 337, canHire: true },
  { helpLeft: 1200, speed: 225, next: 337, canHire: true },
  { helpLeft: 1201, speed: 337, next: 337, canHire: false },
])('with $helpLeft seconds of help the child ages at $speed percent', ({ helpLeft, speed, next, canHire }) => {
  expect(ageSpeed(helpLeft, 150, 600)).toBe(speed);
  expect(nextAgeSpeed(helpLeft, 150, 600)).toBe(next);
  expect(canHireForAge(helpLeft, 600)).toBe(canHire);
});

test.each([
  { mood: 10, state: MoodState.BAD, energy: 7 },
  { mood: 11, state: MoodState.NORMAL, energy: 5 },
  { mood: 95, state: MoodState.NORMAL, energy: 5 },
  { mood: 96, state: MoodState.GOOD, energy: 3 },
])('at a mood of $mood a study for 5 takes $energy energy', ({ mood, state, energy }) => {
  expect(moodState(mood)).toBe(state);
  expect(studyEnergy(5, state, 50, 50)).toBe(energy);
});

test('a mark rises above each bound, and without a title to compare with it is the lowest', () => {
  const bounds = [20, 40, 80];
  expect([0, 20, 21, 41, 81].map((levels) => gradeOf(levels, 100, bounds))).toEqual([0, 0, 1, 2, 3]);
  expect(gradeOf(5, 0, bounds)).toBe(0);
});
