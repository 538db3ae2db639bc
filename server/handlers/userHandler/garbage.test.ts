import { expect, test } from 'vitest';
import { ItemType } from '#protocol/enums/ItemType';
import { ResultCode } from '#protocol/ResultCode';
import type { TrashFind } from '#protocol/routes/cleanHandler';
import { beginSession } from '#server/state/moments';
import { trashFindState } from '#server/state/trashFinds';
import { testPlayer } from '#server/testing/testPlayer';

const BALL = 101;

test('a piece falls a minute, whatever the client asks, and the floor holds twenty', async () => {
  const { ask, passSeconds, player } = await testPlayer({ exp: 10 });
  const add = () => ask('game.userHandler.reqAddGarbage', {}).reply.garbage_num;
  expect([add(), add()]).toEqual([0, 0]);
  passSeconds(60);
  expect([add(), add()]).toEqual([1, 1]);
  player.record.garbage_num = 20;
  passSeconds(600);
  expect(add()).toBe(20);
});

test('a newborn makes no mess', async () => {
  const { ask, passSeconds } = await testPlayer({ exp: 9 });
  passSeconds(600);
  expect(ask('game.userHandler.reqAddGarbage', {}).reply.garbage_num).toBe(0);
});

test('who comes back finds what has fallen meanwhile, and the child minds only from now on', async () => {
  const { world, player, passSeconds } = await testPlayer({ exp: 40, garbage_num: 3 });
  passSeconds(5 * 60 + 30);
  login();
  expect(player.record.garbage_num).toBe(8);
  passSeconds(24 * 3600);
  login();
  expect(player.record).toMatchObject({ garbage_num: 20, mood_user_laji: Math.floor(world.clock.now() / 1000) });

  function login() {
    world.run(player, 'login', (context) => {
      beginSession(context);
      return {};
    });
  }
});

test('each piece is swept and paid for once', async () => {
  const { ask, player } = await testPlayer({ exp: 10, garbage_num: 1 });
  const first = ask('game.userHandler.reqCleanGarbage', { id: BALL });
  expect(first.reply).toMatchObject({ code: ResultCode.Success, garbage_num: 0 });
  const gained = { ...player.record };
  expect(ask('game.userHandler.reqCleanGarbage', { id: BALL })).toEqual({
    reply: { code: ResultCode.GarbageNotFound },
    pushes: [],
  });
  expect(player.record).toEqual(gained);
});

test.each([
  { name: 'of another stage', id: 201 },
  { name: 'that nobody knows', id: 99999 },
])('garbage $name is refused', async ({ id }) => {
  const { ask, player } = await testPlayer({ garbage_num: 1 });
  expect(ask('game.userHandler.reqCleanGarbage', { id }).reply.code).toBe(ResultCode.CfgNotFound);
  expect(player.record.garbage_num).toBe(1);
});

test('what sweeping brings of an attribute is counted, told once, and ends at the most of the stage', async () => {
  const { ask, player } = await testPlayer({ garbage_num: 1000 });
  let told = 0;
  for (let i = 0; i < 1000; i++) {
    for (const [route, body] of ask('game.userHandler.reqCleanGarbage', { id: BALL }).pushes) {
      if (route === 'onUserAttr') told += (body as { 10002?: { physical: number } })[10002]?.physical ?? 0;
    }
  }
  expect(player.record.garbage_ti).toBe(500);
  expect(player.record.physical).toBe(500);
  expect(told).toBe(500);
});

test('lost things gather in the can until it is full, and all go to the player for flowers', async () => {
  const { ask, player } = await testPlayer({ stage: 3, garbage_num: 1000, flower: 30 });
  for (let i = 0; i < 1000; i++) ask('game.userHandler.reqCleanGarbage', { id: 301 });
  const finds = ask('game.cleanHandler.reqCleanData', {}).reply.data as TrashFind[];
  expect(finds).toHaveLength(3);

  expect(ask('game.cleanHandler.reqCleanReward', { id: finds[1]!.id }).reply.id).toBe(finds[1]!.id);
  expect(ask('game.cleanHandler.reqCleanReward', { id: finds[1]!.id }).reply.code).not.toBe(ResultCode.Success);

  const { reply, pushes } = ask('game.cleanHandler.reqGetReward', { type: 1 });
  expect(reply.flower).toBe(6);
  expect(pushes.map(([route]) => route)).toEqual(['onItemOut', 'onItemOut']);
  expect(ask('game.cleanHandler.reqGetReward', { type: 1 }).reply.code).not.toBe(ResultCode.Success);
  expect(player.record.flower).toBe(6);
});

test('after an advertisement the last find is his at once', async () => {
  const { ask, player } = await testPlayer({ stage: 3 });
  const take = () => ask('game.userHandler.reqGarbageReward', {});
  expect(take().reply.code).not.toBe(ResultCode.Success);
  const [first, last] = [310, 311].map((c_id, index) => ({ id: index + 1, c_type: ItemType.OUT_ITEM, c_id }));
  trashFindState.set(player, [first!, last!]);
  expect(take().pushes).toEqual([['onItemOut', { item_type: 311, item_num: 1 }]]);
  expect(trashFindState.of(player)).toEqual([first]);
});

test('automatic cleaning is paid once, however often it is asked for', async () => {
  const { ask, player, passSeconds } = await testPlayer({ flower: 40 });
  const begin = () => ask('game.userHandler.beginAutoGarbage', { type: 1 }).reply;
  const { auto_clean } = begin();
  expect(auto_clean! - player.record.login_time).toBe(30 * 60);
  expect(begin().code).not.toBe(ResultCode.Success);
  expect(player.record.flower).toBe(25);
  passSeconds(30 * 60);
  expect(begin().flower).toBe(10);
  passSeconds(30 * 60);
  expect(begin().code).not.toBe(ResultCode.Success);
  expect(player.record.flower).toBe(10);
});
