/*
 * Lets test players pass birthdays and checks what the summary of each year holds. One day of the
 * child lasts `DAY` seconds, and `reqAddExp` is asked after the time has passed to bring the new
 * day about. A birthday halts the days until `ageUp` is asked, so the order of these calls matters
 * in each test that crosses one. Other tests run `sumUpYear` directly, or leave it to
 * `reqSumData`.
 */
import { expect, test } from 'vitest';
import { ItemType } from '#protocol/enums/ItemType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { give } from '../economy/goods';
import { schoolState } from '../state/schools';
import { talentState } from '../state/talents';
import { sumUpYear } from '../state/years';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

const DAY = 60;

test('a birthday sums up the year, and the next day waits until it has been looked at', async () => {
  const { ask, player, passSeconds } = await testPlayer({ exp: 364, wisdom: 120, money: 1e6 });
  // Two talents of different level are given; the summary is expected to name only the second, as
  // its id, an underscore and level 3.
  talentState
    .of(player)
    .push({ sid: SpecialtyId.EnergyMax, lv: 1, exp: 9 }, { sid: SpecialtyId.OfflineMoney, lv: 3, exp: 99 });
  schoolState.of(player).push({ school_id: 1, num: 1, pass: 1 });
  expect(
    ask('game.roomHandler.reqAddBuildLv', { build_id: 10001, lv: 1, cost: 0, cost_type: PurchaseType.Coin }).reply.code,
  ).toBe(200);
  expect(ask('game.workHandler.reqAddWorkLv', { work_id: 1 }).reply.code).toBe(200);
  passSeconds(DAY);

  const { reply, pushes } = ask('game.userHandler.reqAddExp', {});
  // Day 364 plus one makes 365, the first birthday, which `if_change` 1 announces.
  expect(reply).toMatchObject({ exp: 365, if_change: 1 });
  // The year that has just ended counts as age 0. Build and work are 1 each because each was
  // raised once above.
  const year = {
    uid: player.id,
    age: 0,
    zhi: 120,
    de: 0,
    build: 1,
    work: 1,
    learn: 0,
    genius: `${SpecialtyId.OfflineMoney}_3`,
    school: '',
  };
  expect(pushes).toContainEqual(['onSumData', expect.objectContaining(year)]);

  passSeconds(DAY);
  // A whole day more has gone by, yet the count stays at 365 because the birthday is still open.
  expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(365);
  const birthday = ask('game.userHandler.ageUp', {}).reply;
  expect(birthday).toMatchObject({ code: 200, if_change: 0, add_time: player.record.add_time });
  passSeconds(5);
  // The answer was lost, and the player asks again: the day that has begun goes on.
  expect(ask('game.userHandler.ageUp', {}).reply).toEqual(birthday);
  // A day after the birthday was looked at, the count goes on to 366. The repeated question five
  // seconds in has not started the day anew.
  passSeconds(DAY);
  expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(366);
  expect(ask('game.sumHandler.reqSumData', {}).reply.data).toEqual({ 0: expect.objectContaining(year) });
});

test.each<{ what: string; key: string; act: (game: TestPlayer) => unknown }>([
  {
    what: 'an outing',
    key: 'out_num',
    act: ({ ask, player }) => {
      // An `out_time` of 1 lies long in the past, so the outing can be ended at once.
      Object.assign(player.record, { out_id: 1, out_time: 1 });
      return ask('game.userHandler.reqOutOver', {});
    },
  },
  {
    what: 'a lesson',
    key: 'learn',
    act: ({ ask, player }) => {
      Object.assign(player.record, { learn_id: 20003, learn_exp: 9, learn_time: 0 });
      return ask('game.roomHandler.reqEndLearn', { train_type: 2 });
    },
  },
  {
    what: 'a challenge',
    key: 'pk',
    act: ({ ask }) => {
      // The challenge has to be begun before it can be won, and with the same id.
      ask('game.cardHandler.reqBeginPK', { id: 101 });
      return ask('game.cardHandler.reqWinPK', { bid: 101, type: 0, double: 1 });
    },
  },
  {
    what: 'a new outfit',
    key: 'clothes',
    act: ({ ask, player }) => {
      player.record.chip = 1e6;
      return ask('game.clothesHandler.reqGetClothes', { clothes_id: 10002 });
    },
  },
])('$what is looked back on', async ({ key, act }) => {
  const game = await testPlayer({ exp: 365 });
  act(game);
  // The summary is made directly, without waiting for a birthday. The one deed done before it must
  // appear as 1 under its key.
  expect(game.world.run(game.player, 'birthday', sumUpYear).reply).toMatchObject({ [key]: 1 });
});

test('each year counts for itself; the last one of a stage leaves the step to the next stage open', async () => {
  const { ask, player, passSeconds, world } = await testPlayer({ exp: 364 });
  // `world.run` wants a reply object from its callback, which `?? {}` supplies when `give` returns
  // nothing.
  const receive = (num: number) =>
    world.run(player, 'gift', (context) => give(context, [{ type: ItemType.FLOWER, num }]) ?? {});
  receive(30);
  passSeconds(DAY);
  ask('game.userHandler.reqAddExp', {});
  ask('game.userHandler.ageUp', {});
  receive(4);
  // 729 is 2 * 365 - 1, so the next day is the second birthday.
  player.record.exp = 729;
  passSeconds(DAY);
  expect(ask('game.userHandler.reqAddExp', {}).reply.if_change).toBe(2);
  // On an ordinary birthday `ageUp` sets `if_change` back to 0; here it stays 2, as the change of
  // stage is still to come.
  expect(ask('game.userHandler.ageUp', {}).reply.if_change).toBe(2);
  // The second year shows 4 flowers and not 34, so the count began afresh after the first.
  expect(ask('game.sumHandler.reqSumData', {}).reply.data).toMatchObject({
    0: { flower: 30 },
    1: { flower: 4, age: 1 },
  });
});

test('a child whose birthday came before years were summed up has his summary, too', async () => {
  // The record stands on a birthday for which no year is stored, so asking for the data has to
  // create year 0.
  const { ask } = await testPlayer({ exp: 365, if_change: 1, labour: 7 });
  expect(ask('game.sumHandler.reqSumData', {}).reply.data).toMatchObject({ 0: { age: 0, lao: 7 } });
});
