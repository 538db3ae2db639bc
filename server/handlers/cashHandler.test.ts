import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { CashTask } from '#protocol/enums/CashTask';
import { ResultCode } from '#protocol/ResultCode';
import { befriend } from '../state/befriend';
import { prizePoolState } from '../state/cash';
import { keeperOf } from '../state/flowerBoard';
import { MINOR, UNKNOWN_AGE } from '../state/playTime';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

const DURING = new Date(2021, 1, 12, 10).getTime();
const firstStep = (kind: CashTask) => tables.cash_task.find(({ event }) => event === kind)!;

async function playerAt(time: number) {
  const game = await testPlayer({ cash: 0 });
  game.world.clock.set(time);
  // This is long before the day on which the player began.
  delete game.player.sections.day;
  return game;
}

test('signing in counts once a day, its cash is taken once and paid out of the common pool', async () => {
  const { ask, player } = await playerAt(DURING);
  const { id, cash } = firstStep(CashTask.Sign);
  expect(ask('game.cashHandler.reqCashReward', { id }).reply.code).toBe(400);
  ask('game.cashHandler.reqCashSign', {});
  ask('game.cashHandler.reqCashSign', {});
  const steps = Object.values(ask('game.cashHandler.reqCashData', {}).reply.data!);
  expect(steps.filter(({ event }) => event === CashTask.Sign).map(({ received }) => received)).toEqual([
    1, 0, 0, 0, 0, 0, 0,
  ]);
  expect(ask('game.cashHandler.reqCashReward', { id }).reply).toMatchObject({ cash, data: { id, received: 2 } });
  expect(ask('game.cashHandler.reqCashReward', { id }).reply.code).toBe(400);
  expect(ask('game.cashHandler.reqCashReward', { id: `${id}` as never }).reply.code).toBe(400);
  expect(ask('game.cashHandler.reqGetCash', {}).reply).toEqual({ code: 200, cash: 0 });
  expect(ask('game.cashHandler.reqGetCash', {}).reply.code).toBe(5508);
  expect(player.record.cash).toBe(0);
});

test.each<{ what: string; kind: CashTask; act: (game: TestPlayer) => { pushes: unknown[] } }>([
  { what: 'a turn of the wheel', kind: CashTask.Wheel, act: ({ ask }) => ask('game.userHandler.beginTurn', {}) },
  {
    what: 'an outing',
    kind: CashTask.Out,
    act: ({ ask, player }) => {
      Object.assign(player.record, { out_id: 1, out_time: 1 });
      return ask('game.userHandler.reqOutOver', {});
    },
  },
  {
    what: 'a gift for a friend',
    kind: CashTask.Gift,
    act: ({ ask, player, world }) => {
      world.run(player, 'meet', (context) => befriend(context, player, context.players.byId(101)!) ?? {});
      return ask('game.friendHandler.giveFriend', { friend_id: 101 });
    },
  },
])('$what fills the red bag, and the player sees it', async ({ kind, act }) => {
  const step = { id: firstStep(kind).id, num: 1 };
  expect(act(await playerAt(DURING)).pushes).toContainEqual(['onCashData', expect.objectContaining(step)]);
});

test.each([UNKNOWN_AGE, MINOR])('minutes played today are told as they pass, also at the age %s', async (canPlay) => {
  const { ask, player, world } = await playerAt(DURING);
  Object.assign(player.record, { canPlay, onLineTime: 3600 });
  world.clock.pass(24 * 3_600_000);
  const play = (time: number) => {
    world.clock.pass(time * 1000);
    return ask('game.userHandler.addOnLineTime', { time }).pushes.filter(([route]) => route === 'onCashData');
  };
  ask('game.userHandler.addOnLineTime', { time: 1 });
  const { id } = firstStep(CashTask.Online);
  expect(play(540)).toEqual([['onCashData', expect.objectContaining({ id, num: 9, received: 0 })]]);
  expect(play(60)).toEqual([['onCashData', expect.objectContaining({ id, num: 10, received: 1 })]]);
});

test('what is counted for one day begins anew on the next', async () => {
  const { ask, player, world } = await playerAt(DURING);
  ask('game.cashHandler.reqCashSign', {});
  player.record.onLineTime += 600;
  const { id, cash } = firstStep(CashTask.Online);
  expect(ask('game.cashHandler.reqCashReward', { id }).reply.cash).toBe(cash);
  const visit = firstStep(CashTask.Sign);
  const takeVisit = () => ask('game.cashHandler.reqCashReward', { id: visit.id }).reply.code;
  expect(takeVisit()).toBe(200);
  world.clock.pass(24 * 3_600_000);
  expect(takeVisit()).toBe(400);
  const steps = Object.values(ask('game.cashHandler.reqCashData', {}).reply.data!);
  expect(steps.find((step) => step.id === id)).toMatchObject({ num: 0, received: 0 });
  expect(steps[0]).toMatchObject({ num: 1, received: 2 });
});

test('nobody is paid more than the common pool holds', async () => {
  const { ask, player, world } = await playerAt(DURING);
  const pool = () => prizePoolState.of(keeperOf(world));
  const withdraw = () => ask('game.cashHandler.reqGetCash', {}).reply.code;
  const full = pool();
  player.record.cash = 500;
  expect(withdraw()).toBe(200);
  expect(pool()).toBe(full - 500);
  player.record.cash = full - 500;
  expect([withdraw(), player.record.cash, pool()]).toEqual([ResultCode.CRASH_FAIL, full - 500, full - 500]);
});

test.each([
  { name: 'before', date: 9 },
  { name: 'after', date: 18 },
])('$name the activity nothing counts, and nothing is paid', async ({ date }) => {
  const { ask, player } = await playerAt(new Date(2021, 1, date, 23).getTime());
  expect(ask('game.cashHandler.reqCashSign', {}).reply).toEqual({ code: 200, cash_sign: 0 });
  player.record.cash_invite = 1;
  expect(ask('game.cashHandler.reqCashReward', { id: firstStep(CashTask.Invite).id }).reply.code).toBe(400);
});
