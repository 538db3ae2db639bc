import { expect, test } from 'vitest';
import type { Tables } from '#content/table';
import { bonusPercent, incomePerSecond, payout, slotsOfStage, totalIncome } from './workingRules';

const row = (work_id: number, make_coin_num: number, need_time: number) =>
  ({ work_id, stage_id: 1, lv: 1, make_coin_num, need_time }) as Tables['work_type'];

test.each([
  { coins: 5, period: 1000, percent: 100, paid: 5, perSecond: 5 },
  { coins: 18, period: 3000, percent: 100, paid: 18, perSecond: 6 },
  { coins: 7, period: 3000, percent: 120, paid: 8, perSecond: 2 },
])('$coins coins in $period ms at $percent percent', ({ coins, period, percent, paid, perSecond }) => {
  expect(payout(row(1, coins, period), percent)).toBe(paid);
  expect(incomePerSecond(row(1, coins, period), percent)).toBe(perSecond);
});

test('slots that the server does not know are locked and begin now', () => {
  const rows = [row(1, 5, 1000), row(1, 6, 1000), row(2, 18, 3000)];
  const known = [
    { work_id: 1, stage: 1, lv: 4, time: 900, add: 120 },
    { work_id: 99, stage: 9, lv: 9, time: 1, add: 100 },
  ];
  expect(slotsOfStage(rows, known, 1000)).toEqual([known[0], { work_id: 2, stage: 1, lv: 0, time: 1000, add: 100 }]);
});

test.each([
  { name: 'nothing unlocked: what the first slot would bring', levels: [0, 0], total: 5 },
  { name: 'one slot', levels: [1, 0], total: 5 },
  { name: 'each slot is rounded down by itself', levels: [1, 1], total: 11 },
])('$name', ({ levels, total }) => {
  const rows = [row(1, 5, 1000), row(2, 20, 3000)];
  const slots = levels.map((lv, i) => ({ work_id: i + 1, stage: 1, lv, time: 0, add: 100 }));
  expect(totalIncome(rows, slots)).toBe(total);
  expect(totalIncome([], [])).toBe(1);
});

test.each([
  { level: 5, uses: 9, percent: 100 },
  { level: 6, uses: 2, percent: 100 },
  { level: 6, uses: 3, percent: 120 },
  { level: 11, uses: 9, percent: 150 },
])('level $level and $uses uses of each item: $percent percent', ({ level, uses, percent }) => {
  const steps = [
    { work_lv: 6, build_id: 1, train_num: 3, addition: 1.2 },
    { work_lv: 11, build_id: 2, train_num: 4, addition: 1.25 },
  ] as Tables['work_addition'][];
  expect(bonusPercent(steps, level, () => uses)).toBe(percent);
});
