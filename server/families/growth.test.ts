import { expect, test } from 'vitest';
import { stages } from '#content/economy/stages';
import { families } from '#content/items/families';
import { testPlayer } from '../testing/testPlayer';
import { letFamiliesGrow } from './growth';
import { roomOfFamily } from './roomOfFamily';

test.each([0, 800, 4000, 8394])('a child of %i days finds others of every age up to his', async (exp) => {
  const { world } = await testPlayer({ exp, stage: stages.find(({ lastDay }) => exp < lastDay)!.id });
  letFamiliesGrow(world.players, world.clock.now());
  const children = families.map(({ home }) => world.players.byId(home)!);
  for (const child of children) {
    child.check();
    const { stage, clothes_id } = child.record;
    expect(child.record.exp).toBeLessThan(stages[stage - 1]!.lastDay);
    expect(clothes_id).toBeGreaterThan(0);
    expect(roomOfFamily(child)?.length).toBeGreaterThan(5);
  }
  const ages = children.map(({ record }) => record.exp);
  expect(ages.filter((age) => Math.abs(age - exp) < 160 + exp * 0.25).length).toBeGreaterThan(8);
  expect(Math.min(...ages)).toBeLessThan(300);
  // The first friend of most players isn't a baby for ever.
  expect(Math.abs(ages[0]! - exp)).toBeLessThan(160 + exp * 0.25);
});
