import { expect, test } from 'vitest';
import type { CashTaskEntry } from '#protocol/routes/cashHandler';
import { poolLeft, shownSignStep } from './redBagRules';

test.each([
  {
    name: 'no rest is named yet',
    pool: { remain_prize_pool: ' ', init_prize_pool: '5', withdraw_money: '1.25' },
    left: 375,
  },
  { name: 'more has gone than there was', pool: { remain_prize_pool: '1', withdraw_money: '2' }, left: 0 },
  { name: 'nothing is known', pool: {}, left: 0 },
  { name: 'it is no number', pool: { remain_prize_pool: 'soon' }, left: 0 },
])('of the prize pool $left fen are left where $name', ({ pool, left }) => {
  expect(poolLeft(pool)).toBe(left);
});

test.each([
  { received: [2, 1, 0], hasSigned: true, shown: 1 },
  { received: [1, 1, 0], hasSigned: true, shown: 0 },
  { received: [2, 1, 0], hasSigned: false, shown: 2 },
  { received: [2, 2, 2], hasSigned: true, shown: 2 },
  { received: [2, 2, 2], hasSigned: false, shown: 2 },
])('of the days $received the one at $shown is shown', ({ received, hasSigned, shown }) => {
  const steps = received.map((state, id) => ({ id, received: state }) as CashTaskEntry);
  expect(shownSignStep(steps, hasSigned)?.id).toBe(shown);
});
