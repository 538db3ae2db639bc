/*
 * Asks for the odds with 100 plays of every match and holds them to bounds. The averages show how
 * players fare over the whole game, and a range for the single match finds outliers that an
 * average would hide.
 */
import { expect, test } from 'vitest';
import { matchOdds } from './matchOdds';

/** Both sides have next to nothing to say yet, and equal sides have won. */
const isFirstMatch = (id: number) => id <= 103;

test('with the cards of his age a player wins about two of three matches, and thinking pays', () => {
  const odds = matchOdds(100);
  const average = (share: (match: (typeof odds)[number]) => number) =>
    odds.reduce((sum, match) => sum + share(match), 0) / odds.length;
  expect(average(({ usual }) => usual)).toBeGreaterThan(64);
  expect(average(({ usual }) => usual)).toBeLessThan(73);
  // The list is compared with an empty one, so a failure prints the matches outside 50 to 87. Both
  // ends are still allowed.
  expect(odds.filter(({ id, usual }) => !isFirstMatch(id) && (usual < 50 || usual > 87))).toEqual([]);
  expect(average(({ usual, hasty }) => usual - hasty)).toBeGreaterThan(8);
  expect(average(({ thoughtful, usual }) => thoughtful - usual)).toBeGreaterThan(6);
});
