import { expect, test } from 'vitest';
import { attrLevel, daySeconds, studySpeed } from './homeRules';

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
