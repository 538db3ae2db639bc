import { expect, test } from 'vitest';
import type { Tables } from '#content/table';
import { ClothesPurchaseType as By } from '#protocol/enums/ClothesPurchaseType';
import { canGetClothes, drawSpecialOffer } from './clothesRules';

const nothing = { chips: 0, coins: 0, steps: 0 };

test.each([
  { name: 'chips enough', purchase_type: By.ByChip, condition: 30, has: { chips: 30 }, can: true },
  { name: 'a chip short', purchase_type: By.ByChip, condition: 30, has: { chips: 29 }, can: false },
  {
    name: 'a price of 16 digits',
    purchase_type: By.ByMoney,
    condition: 8880000000000000,
    has: { coins: 8880000000000000 },
    can: true,
  },
  {
    name: 'a coin short of 16 digits',
    purchase_type: By.ByMoney,
    condition: 8880000000000000,
    has: { coins: 8879999999999999 },
    can: false,
  },
  { name: 'all advertisements watched', purchase_type: By.ByAd, condition: 3, has: { steps: 3 }, can: true },
  { name: 'an outfit of an activity', purchase_type: By.ByWeekend, condition: 0, has: {}, can: false },
  { name: 'what the child wears anyway', purchase_type: By.ByDefault, condition: 0, has: {}, can: false },
])('an outfit can be had: $name, $can', ({ purchase_type, condition, has, can }) => {
  const row = { purchase_type, condition } as Tables['clothes_type'];
  expect(canGetClothes(row, { ...nothing, ...has })).toBe(can);
});

test('the middle one of three special outfits is offered half of the time', () => {
  const draws = [0, 0.24, 0.25, 0.5, 0.74, 0.75, 0.99].map((random) => drawSpecialOffer(['a', 'b', 'c'], random));
  expect(draws.join('')).toBe('aabbbcc');
  expect(drawSpecialOffer([], 0.5)).toBeUndefined();
});
