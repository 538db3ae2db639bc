import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { drawOuting, paymentFor, shorteningPrice } from './outRules';

const outings = [20, 0, 30].map((chance, id) => ({ ...tables.out_type[0]!, id, chance }));

test.each([
  { roll: 0, id: 0 },
  { roll: 0.39, id: 0 },
  { roll: 0.4, id: 2 },
  { roll: 0.999, id: 2 },
])('a roll of $roll draws outing $id', ({ roll, id }) => {
  expect(drawOuting(outings, roll)?.id).toBe(id);
  expect(drawOuting(outings.slice(1, 2), roll)).toBeUndefined();
});

test.each([
  { timesPaid: 4, price: 8 },
  { timesPaid: 5, price: 12 },
  { timesPaid: 10, price: 16 },
])('after $timesPaid shortenings the next costs $price flowers', ({ timesPaid, price }) => {
  expect(shorteningPrice(timesPaid, { nBaseCount: 8, nAddCount: 4, nUseCount: 5 })).toBe(price);
});

test('of several ways to pay the first counts', () => {
  expect([1 + 2, 2 + 64, 64 + 4, 4 + 8].map(paymentFor)).toEqual([1, 2, 64, undefined]);
});
