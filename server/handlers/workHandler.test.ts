import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { ResultCode } from '#protocol/ResultCode';
import type { WorkSlot } from '#protocol/routes/workHandler';
import { pay } from '../economy/goods';
import { beginSession } from '../state/moments';
import { buildOf } from '../state/room';
import { workState } from '../state/work';
import { testPlayer } from '../testing/testPlayer';

const NOT_GRANTED = 400;

/** A player whose first slots have these levels and were paid just now. */
async function worker(levels: number[], record: Partial<PlayerRecord> = {}) {
  const made = await testPlayer({ money: 0, ...record });
  const { ask, player, world } = made;
  ask('game.workHandler.reqWorkData', {});
  const { slots } = workState.of(player);
  for (const [i, lv] of levels.entries()) Object.assign(slots[i]!, { lv, time: world.clock.now() });
  return {
    ...made,
    sync: () => ask('game.workHandler.reqGetMoney', {}).reply,
    raise: (work_id: number) => ask('game.workHandler.reqAddWorkLv', { work_id }).reply,
    logIn: () =>
      world.run(player, 'login', (context) => {
        beginSession(context);
        return {};
      }),
    waiting: () => ask('game.workHandler.reqWorkData', {}).reply.data!.outlineMoney,
  };
}

describe('income', () => {
  // Slots of the first stage at level 1: 5 coins a second, 18 in 3 seconds, 42 in 6 seconds.
  test.each([
    { name: 'a locked slot brings nothing', levels: [0, 0, 0], seconds: 60, money: 0 },
    { name: 'a period that has only begun is not paid', levels: [0, 1, 0], seconds: 2, money: 0 },
    { name: 'every whole period is paid', levels: [1, 1, 1], seconds: 7, money: 35 + 36 + 42 },
  ])('$name', async ({ levels, seconds, money }) => {
    const { sync, passSeconds } = await worker(levels);
    passSeconds(seconds);
    expect(sync().money).toBe(money);
  });

  test('is the same however often the client asks, and what has begun stays begun', async () => {
    const { sync, passSeconds } = await worker([1, 1, 1]);
    for (let i = 0; i < 60; i++) {
      passSeconds(1.7);
      sync();
    }
    expect(sync().money).toBe(102 * 5 + 34 * 18 + 17 * 42);
  });

  test('an unchanged slot is told unchanged', async () => {
    const { sync, passSeconds } = await worker([0, 1, 0]);
    const before = sync().cur_road_blocks;
    passSeconds(2);
    expect(sync().cur_road_blocks).toEqual(before);
  });

  test('a clock that was set back does not stop it', async () => {
    const { sync, passSeconds } = await worker([1]);
    passSeconds(-3600);
    sync();
    passSeconds(10);
    expect(sync().money).toBe(50);
  });

  test('every purchase may count on the coins that have come in since', async () => {
    const { player, world, passSeconds } = await worker([1]);
    passSeconds(20);
    world.run(player, 'buy', (context) => ({ isPaid: pay(context, 8888, 100) }));
    expect(player.record.money).toBe(0);
  });
});

describe('the time away', () => {
  test.each([
    { name: 'a short one is play like any other', levels: [1], seconds: 170, money: 850, waiting: 0 },
    { name: 'three minutes are paid to everybody', levels: [1], seconds: 600, money: 0, waiting: 5 * 186 },
    { name: 'good work goes on for longer', levels: [30, 30], seconds: 600, money: 0, waiting: 540 * 34 + 180 * 134 },
    { name: 'but not all night', levels: [30, 30], seconds: 8 * 3600, money: 0, waiting: 540 * 34 + 180 * 134 },
  ])('$name', async ({ levels, seconds, money, waiting }) => {
    const { player, passSeconds, ...server } = await worker(levels);
    passSeconds(seconds);
    server.logIn();
    expect(server.waiting()).toBe(waiting);
    expect(player.record.money).toBe(money);
  });

  test('is paid once and within its limit, however often the player comes back', async () => {
    const { passSeconds, logIn, waiting, sync } = await worker([1]);
    passSeconds(150);
    logIn();
    for (let i = 0; i < 5; i++) {
      passSeconds(600);
      logIn();
      logIn();
      expect(waiting()).toBe(5 * 186);
    }
    expect(sync().money).toBe(150 * 5);
  });

  test('a sleeping machine earns no more than a closed game', async () => {
    const { passSeconds, sync, waiting } = await worker([1]);
    passSeconds(8 * 3600);
    expect(sync().money).toBe(0);
    expect(waiting()).toBe(5 * 186);
  });
});

describe('levels', () => {
  test('the first two are free, the next one costs what the table says', async () => {
    const { raise, player } = await worker([], { money: 80 });
    expect(raise(1)).toMatchObject({ code: 200, money: 0, cur_road_blocks: { lv: 1, add: 100 } });
    expect(raise(1)).toMatchObject({ code: 200, money: 0, cur_road_blocks: { lv: 2 } });
    expect(raise(1)).toMatchObject({ code: 200, money: 75, cur_road_blocks: { lv: 3 } });
    expect(raise(1)).toEqual({ code: ResultCode.MoneyNotEnough });
    expect(player.record.money).toBe(5);
  });

  test('a slot that was just unlocked begins now', async () => {
    const { raise, passSeconds, sync } = await worker([]);
    passSeconds(100);
    raise(1);
    expect(sync().money).toBe(0);
  });

  test.each([
    { name: 'another stage’s slot', work_id: 7 },
    { name: 'a slot at its highest level', work_id: 2 },
    { name: 'no slot at all', work_id: Number.NaN },
  ])('$name can not be raised', async ({ work_id }) => {
    const { raise, player } = await worker([1, 30], { money: 1e9 });
    expect(raise(work_id)).toEqual({ code: NOT_GRANTED });
    expect(player.record.money).toBe(1e9);
  });

  test('studying and a level together make work pay more', async () => {
    const { raise, player, sync, passSeconds } = await worker([5], { money: 1e6 });
    const [step] = tables.work_addition.filter((row) => row.work_id === 1);
    buildOf(player, step!.build_id)!.num = step!.train_num;
    expect(Object.values(sync().cur_road_blocks!)[0]).toMatchObject({ add: 100 });
    expect(raise(1)).toMatchObject({ cur_road_blocks: { lv: 6, add: 120 } });
    const { money } = player.record;
    passSeconds(10);
    expect(sync().money).toBe(money + 120);
  });

  test('a new stage begins with its own slots, all locked', async () => {
    const { ask, player, passSeconds, sync } = await worker([1, 1, 1, 1, 1, 1]);
    passSeconds(1);
    ask('game.roomHandler.stageChange', { stage: 2 });
    const slots = Object.values(sync().cur_road_blocks!) as WorkSlot[];
    expect(slots.map(({ work_id, stage, lv }) => [work_id, stage, lv])).toEqual(
      [7, 8, 9, 10, 11, 12].map((id) => [id, 2, 0]),
    );
    expect(player.record.money).toBe(5);
  });
});

describe('the monthly bonus', () => {
  test('stops work and growth when it is due, and is paid once', async () => {
    const { ask, player, passSeconds, sync } = await worker([1, 1], { exp: 30 });
    const change = (double: number) => ask('game.userHandler.changeStopWork', { double }).reply;
    expect(change(60).code).toBe(NOT_GRANTED);
    passSeconds(3);
    expect(change(0)).toMatchObject({ stop_work: 1, last_stop_work: 30, money: 33 });
    passSeconds(100);
    expect(change(0)).toMatchObject({ stop_work: 1, last_stop_work: 30, money: 33 });
    expect(sync().money).toBe(33);
    expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(30);
    expect(change(61).code).toBe(NOT_GRANTED);
    passSeconds(100);
    expect(change(180)).toMatchObject({ stop_work: 0, money: 33 + 180 * 11, add_time: player.record.add_time });
    // The day that it came on begins anew.
    expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(30);
    expect(change(180).code).toBe(NOT_GRANTED);
    expect(change(0).code).toBe(NOT_GRANTED);
    expect(sync().money).toBe(33 + 180 * 11);
    passSeconds(3);
    expect(sync().money).toBe(33 + 180 * 11 + 33);
  });
});
