import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { SchoolLevel } from '#protocol/enums/SchoolLevel';
import { byRank, chooseTable, drawMoves, drawRivals, isMoving, knowsAnswer, passesExam } from './examinationRules';

const school = (id: number) => tables.school_type.get(id)!;

test.each([
  { id: 1, score: 10, rank: 5, passes: true },
  { id: 1, score: 10, rank: 6, passes: false },
  { id: 1, score: 0, rank: 1, passes: false },
  { id: 2, score: 60, rank: 4, passes: true },
  { id: 2, score: 60, rank: 5, passes: false },
  { id: 2, score: 50, rank: 1, passes: false },
  { id: 3, score: 80, rank: 2, passes: true },
])('$score marks and place $rank at school $id', ({ id, score, rank, passes }) => {
  expect(passesExam(school(id), score, rank)).toBe(passes);
});

test('each field of rivals is drawn as often as it weighs', () => {
  const draw = (roll: number) => drawRivals(tables.robot_type, SchoolLevel.Secondary, roll)?.id;
  expect([0, 0.049, 0.05, 0.999].map(draw)).toEqual([21, 21, 22, 40]);
  expect(drawRivals([], SchoolLevel.Normal, 0.5)).toBeNull();
});

/** The marks of a rival who is meant to have so many, when all rolls fall alike. */
function marksOf(target: number, roll: number): number {
  let score = 0;
  for (let round = 0; round < 10; round++) if (knowsAnswer(target, score, round, roll)) score += 10;
  return score;
}

test.each([
  { target: 100, marks: 100 },
  { target: 60, marks: 60 },
  { target: 26, marks: 20 },
  { target: 0, marks: 0 },
])('a rival who is meant to have $target marks ends with $marks', ({ target, marks }) => {
  expect([0.01, 0.3, 0.6, 0.99].map((roll) => marksOf(target, roll))).toEqual([marks, marks, marks, marks]);
});

test('with equal marks the player stands before the others, and they in their order', () => {
  const all = [
    { id: 3, score: 60 },
    { id: 2, score: 60 },
    { id: 4, score: 70 },
    { id: 1, score: 60 },
  ];
  expect(byRank(all).map(({ id }) => id)).toEqual([4, 1, 2, 3]);
});

test('a rival ends at the table of his answer, however often he tries others', () => {
  const rolls = [0, 0.34, 0.67, 0.99];
  const last = (isRight: boolean) => rolls.map((roll) => chooseTable(2, { isRight, isLast: true }, () => roll));
  expect(last(true)).toEqual([2, 2, 2, 2]);
  expect(last(false)).toEqual([3, 0, 1, 1]);
  expect(rolls.map((roll) => chooseTable(2, { isRight: false, isLast: false }, () => roll))).toEqual([3, 0, 1, 2]);
});

test('who knows it moves at least once, who doesn’t perhaps never; the less time, the sooner', () => {
  expect([0, 0.5, 0.99].map((roll) => [drawMoves(true, roll), drawMoves(false, roll)])).toEqual([
    [1, 0],
    [2, 1],
    [3, 2],
  ]);
  expect([8, 2, 1, 0].map((seconds) => isMoving(1, seconds, 0.5))).toEqual([false, true, true, false]);
  expect(isMoving(0, 1, 0)).toBe(false);
});
