import { expect, test } from 'vitest';
import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { ClothesPurchaseType as By } from '#protocol/enums/ClothesPurchaseType';
import { canGetClothes, drawSpecialOffer, isOfferDue, wardrobeList } from './clothesRules';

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

test.each([
  { name: 'what is watched for first, special ones not at all', owned: [], offer: 0, first: [10006, 10001, 10002] },
  { name: 'the offer before all', owned: [], offer: 10005, first: [10005, 10006, 10001] },
  { name: 'an offer of another stage not', owned: [], offer: 20005, first: [10006, 10001, 10002] },
  { name: 'an offer that is owned in its place', owned: [10005], offer: 10005, first: [10006, 10001, 10002] },
])('the wardrobe lists $name', ({ owned, offer, first }) => {
  const list = wardrobeList(
    tables.clothes_type,
    1,
    (id) => owned.includes(id as never),
    tables.clothes_type.get(offer),
  );
  const ids = list.map((row) => row.id);
  expect(ids.slice(0, 3)).toEqual(first);
  expect(ids.filter((id) => id === 10005)).toHaveLength(offer === 10005 ? 1 : 0);
});

test.each([
  { name: 'a day too young', exp: 50, isDue: false },
  { name: 'while one is on offer', clothes_over: 1001, isDue: false },
  { name: 'during the rest', clothes_last: 401, isDue: false },
  { name: 'after the last one of the day', clothes_rand_num: 1, isDue: false },
  { name: 'when the rest is over', clothes_last: 400, isDue: true },
])('a special outfit is offered $name: $isDue', ({ isDue, name: _name, ...times }) => {
  const record = { exp: 51, clothes_over: 0, clothes_last: 0, clothes_rand_num: 0, ...times };
  expect(isOfferDue(record, { day: 50, restSeconds: 600, perDay: 1 }, 1000)).toBe(isDue);
});
