import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { isEnrolling, meetsConditions, nextEnrolment, openEnrolment } from './enrolmentRules';

const kindergartens = tables.school_type.filter((school) => school.stage_id === 2);
const [mushrooms] = kindergartens;
const LAST_DAY = 1460;

test.each([
  { day: 809, passed: [], open: null },
  { day: 810, passed: [], open: { school_id: 1, reduceTime: 30, isOverTime: false } },
  { day: 840, passed: [], open: { school_id: 1, reduceTime: 0, isOverTime: false } },
  { day: 841, passed: [], open: null },
  { day: 830, passed: [1], open: null },
  { day: 1455, passed: [], open: { school_id: 1, reduceTime: 5, isOverTime: false } },
  { day: 1455, passed: [1], open: { school_id: 2, reduceTime: 5, isOverTime: false } },
  { day: 1460, passed: [], open: { school_id: 1, reduceTime: 0, isOverTime: true } },
  { day: 1460, passed: [1, 2, 3], open: null },
])('on day $day with $passed passed', ({ day, passed, open }) => {
  const hasPassed = (school: number) => passed.some((id) => id === school);
  expect(openEnrolment(kindergartens, day, LAST_DAY, hasPassed)).toEqual(open);
});

test('on the last day of a stage every school takes pupils, and none names a day after it', () => {
  expect(kindergartens.map((school) => isEnrolling(school, 900, LAST_DAY))).toEqual([false, false, true]);
  expect(kindergartens.every((school) => isEnrolling(school, LAST_DAY, LAST_DAY))).toBe(true);
  expect([900, 1450].map((day) => nextEnrolment(mushrooms!, day))).toEqual([1090, 0]);
});

test('each attribute has to be far enough', () => {
  const wisdomAt = (wisdom: number) => (attribute: number) => (attribute === 2 ? wisdom : 8);
  expect([7, 8].map((wisdom) => meetsConditions(mushrooms!, wisdomAt(wisdom)))).toEqual([false, true]);
  expect(meetsConditions({ ...mushrooms!, condition: '' }, () => 0)).toBe(true);
});
