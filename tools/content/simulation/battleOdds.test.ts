import { expect, test } from 'vitest';
import type { Odds } from './cardPlayers';
import { challengeOdds } from './challengeOdds';
import { matchOdds } from './matchOdds';

const average = (odds: readonly Odds[], share: keyof Odds): number =>
  odds.reduce((sum, one) => sum + one[share], 0) / odds.length;

test('with the cards of his age a player wins about two of three matches, and thinking pays in each', () => {
  const odds = matchOdds(300);
  expect(average(odds, 'usual')).toBeGreaterThan(63);
  expect(average(odds, 'usual')).toBeLessThan(72);
  expect(odds.filter(({ usual }) => usual < 55 || usual > 80)).toEqual([]);
  expect(odds.filter(({ hasty, usual, thoughtful }) => thoughtful < hasty + 12 || thoughtful <= usual)).toEqual([]);
});

test('those at the fence lose as often, whatever his age', async () => {
  const odds = await challengeOdds(200);
  expect(average(odds, 'usual')).toBeGreaterThan(60);
  expect(average(odds, 'usual')).toBeLessThan(72);
  expect(odds.filter(({ usual }) => usual < 50 || usual > 90)).toEqual([]);
});
