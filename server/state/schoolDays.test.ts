import { expect, test } from 'vitest';
import { ItemType } from '#protocol/enums/ItemType';
import { testPlayer } from '../testing/testPlayer';
import { endingState } from './ending';
import { beginSession } from './moments';

const HOUR = 3600;
const TOP_KINDERGARTEN = 3;
const attributes = [ItemType.DE, ItemType.ZHI, ItemType.TI, ItemType.MEI, ItemType.LAO];

test.each([
  { name: 'a night', school: TOP_KINDERGARTEN, hours: 9, points: 18 },
  { name: 'two days', school: TOP_KINDERGARTEN, hours: 48, points: 27 },
  { name: 'a short break', school: TOP_KINDERGARTEN, hours: 3.9, points: 0 },
  { name: 'a child without a school', school: 0, hours: 8, points: 0 },
  { name: 'a graduate with a job', school: TOP_KINDERGARTEN, job: 1, hours: 8, points: 0 },
])('what school brings while nobody plays: $name', async ({ school, job = 0, hours, points }) => {
  const { player, world, passSeconds, ask } = await testPlayer({ school, stage: 3, exp: 1500, wisdom: 100 });
  endingState.set(player, { job, wife: 0 });
  const logIn = () => world.run(player, 'login', (context) => beginSession(context) ?? {});
  logIn();
  passSeconds(hours * HOUR);
  logIn();
  expect(player.record.wisdom).toBe(100 + points);
  expect(player.record.off_exp).toEqual(points ? Object.fromEntries(attributes.map((type) => [type, points])) : {});
  ask('game.finalHandler.reqFinalData', {});
  logIn();
  expect([player.record.wisdom, player.record.off_exp]).toEqual([100 + points, {}]);
});

test('whoever loses the line on the way home is told at the next login, with what has come since', async () => {
  const { player, world, passSeconds } = await testPlayer({ school: TOP_KINDERGARTEN, stage: 3, exp: 1500 });
  const logIn = () => world.run(player, 'login', (context) => beginSession(context) ?? {});
  logIn();
  for (const [hours, points] of [
    [9, 18],
    [0, 18],
    [5, 27],
  ] as const) {
    passSeconds(hours * HOUR);
    logIn();
    expect(player.record.off_exp[ItemType.TI]).toBe(points);
  }
});
