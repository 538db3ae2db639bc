import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { paymentFor } from '#game/module/out/outRules';
import { SECONDS_PER_DAY } from '#protocol/constants';
import { ItemType } from '#protocol/enums/ItemType';
import { testPlayer } from '../../testing/testPlayer';

/** Draws until there are flowers to be won: their amount is easy to see. */
async function turnToFlowers() {
  const game = await testPlayer({ flower: 0, turn_num: 0 });
  const { turn_data } = game.ask('game.userHandler.reqTurnData', {}).reply;
  const prizes = Object.values(turn_data ?? []);
  expect(prizes).toHaveLength(8);
  for (;;) {
    game.player.record.turn_num = 0;
    const { id } = game.ask('game.userHandler.beginTurn', {}).reply;
    const prize = prizes.find((one) => one.id === id)!;
    if (prize.type === ItemType.FLOWER) return { ...game, id: id!, num: prize.num, before: game.player.record.flower };
  }
}

test('a prize is paid once, when the wheel has stopped', async () => {
  const { ask, player, id, num, before } = await turnToFlowers();
  expect(player.record).toMatchObject({ turn_num: 1, flower: before });
  expect(ask('game.userHandler.endTurn', { id: id + 1 }).reply.code).not.toBe(200);
  expect(ask('game.userHandler.endTurn', { id }).pushes).toContainEqual(['onUserAttr', { 10003: num }]);
  expect(ask('game.userHandler.endTurn', { id }).reply.code).not.toBe(200);
  expect(player.record.flower).toBe(before + num);
});

test('a prize that was never fetched is paid before the next wheel is shown', async () => {
  const { ask, player, num, before } = await turnToFlowers();
  ask('game.userHandler.reqTurnData', {});
  expect(player.record.flower).toBe(before + num);
});

test.each([
  { child: 'a rested child', energy_num: 100, isWon: false },
  { child: 'a tired one', energy_num: 10, isWon: true },
])('energy is won by $child: $isWon', async ({ energy_num, isWon }) => {
  const { ask, player } = await testPlayer({ energy_num });
  const prizes = Object.values(ask('game.userHandler.reqTurnData', {}).reply.turn_data!);
  const won = Array.from({ length: 80 }, () => {
    Object.assign(player.record, { turn_num: 0, energy_num });
    const { id } = ask('game.userHandler.beginTurn', {}).reply;
    return prizes.find((prize) => prize.id === id)!.type;
  });
  expect(won.includes(ItemType.ENERGY)).toBe(isWon);
});

test('whoever opens the wheel again finds the same prizes until tomorrow', async () => {
  const { ask, world } = await testPlayer({ stage: 3 });
  const open = () => JSON.stringify(ask('game.userHandler.reqTurnData', {}).reply.turn_data);
  const wheelsSeen = () => new Set(Array.from({ length: 10 }, open)).size;
  expect(wheelsSeen()).toBe(1);
  const today = open();
  const later = Array.from({ length: 3 }, () => {
    world.clock.pass(SECONDS_PER_DAY * 1000);
    return open();
  });
  expect(later.some((wheel) => wheel !== today)).toBe(true);
});

test.each([
  { day: 'Friday', date: 1, range: 1 },
  { day: 'Saturday', date: 2, range: 2 },
])('on a $day the wheel has the prizes of such days', async ({ date, range }) => {
  const { ask, world } = await testPlayer();
  world.clock.set(new Date(2027, 0, date, 10).getTime());
  const ids = Object.values(ask('game.userHandler.reqTurnData', {}).reply.turn_data!).map(({ id }) => id);
  const prizes = tables.turntable.filter((row) => row.stage_id === 1 && row.range === range);
  expect(ids).toEqual(prizes.map(({ id }) => id));
});

test.each([3, 4, 5, 6, 7, 8])('in stage %i the wheel has for an outing what no shop sells', async (stage) => {
  const { ask, world } = await testPlayer({ stage });
  for (let week = 0; week < 10; week++) {
    world.clock.set(new Date(2027, 0, 2 + 7 * week, 10).getTime());
    const prizes = Object.values(ask('game.userHandler.reqTurnData', {}).reply.turn_data!);
    const { item_id } = prizes.find(({ type }) => type === ItemType.OUT_ITEM)!;
    expect(paymentFor(tables.out_item.get(item_id)!.cost_type)).toBeUndefined();
  }
});

test("nobody turns the weekend's wheel all week by never opening another", async () => {
  const { ask, world } = await testPlayer();
  const turnOn = (date: number) => {
    world.clock.set(new Date(2027, 0, date, 10).getTime());
    const { id } = ask('game.userHandler.beginTurn', {}).reply;
    return tables.turntable.get(id!)!.range;
  };
  // The wheel that somebody has before him at midnight still turns.
  expect([3, 4, 5, 6].map(turnOn)).toEqual([2, 2, 1, 1]);
});

test('after ten turns there is none today', async () => {
  const { ask } = await testPlayer({ turn_num: 10 });
  expect(ask('game.userHandler.beginTurn', {}).reply.code).toBe(5003);
});
