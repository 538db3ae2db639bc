import { expect, test } from 'vitest';
import type { Tables } from '#content/table';
import { incomePerSecond, payout, slotsOfStage } from './workingRules';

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
