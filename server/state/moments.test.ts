import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { CardKind } from '#protocol/enums/CardKind';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { ShopType } from '#protocol/enums/ShopType';
import { testPlayer } from '../testing/testPlayer';
import { beginSession } from './moments';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

test('a day comes once, however often the clock steps over midnight and back', async () => {
  const { ask, player, world } = await testPlayer();
  const midnight = new Date(2026, 5, 2).getTime();
  const left = [1, -1, 1, -1, 1].map((minutes) => {
    player.record.turn_num = 3;
    world.clock.set(midnight + minutes * MINUTE);
    ask('game.workHandler.reqGetMoney', {});
    return player.record.turn_num;
  });
  expect(left).toEqual([0, 3, 3, 3, 3]);
});

test('over midnight and back cash is paid out once, and the wheel stays as it was laid out', async () => {
  const { ask, player, world } = await testPlayer();
  const midnight = new Date(2026, 5, 2).getTime();
  const wheels = new Set<string>();
  const paid = [1, -1, 1, -1].filter((minutes) => {
    player.record.red_rmb_num = 30;
    world.clock.set(midnight + minutes * MINUTE);
    wheels.add(JSON.stringify(ask('game.userHandler.reqTurnData', {}).reply.turn_data));
    return ask('game.redpackHandler.reqRMB', {}).reply.code === 200;
  });
  expect([paid, wheels.size]).toEqual([[1], 1]);
});

test('a weekend is rewarded once, also when the clock was weeks ahead', async () => {
  const { ask, player, world } = await testPlayer();
  const rewardedAfter = (days: number) => {
    world.clock.pass(days * DAY);
    ask('game.workHandler.reqGetMoney', {});
    return player.record.week_invite;
  };
  rewardedAfter(21);
  player.record.week_invite = 1;
  // Back in the week of the first of June, its Friday, and the Saturday after that.
  expect([rewardedAfter(-21), rewardedAfter(4), rewardedAfter(1)]).toEqual([1, 1, 0]);
});

test.each([
  { name: 'hours', ahead: 8 * 60 * MINUTE },
  { name: 'a day', ahead: DAY },
  { name: 'a year', ahead: 365 * DAY },
])('a clock that was $name ahead keeps nothing waiting once it is right', async ({ ahead }) => {
  const { ask, player, world } = await testPlayer({ stage: 5, exp: 4500, money: 1e9 });
  const course = tables.specialty_type.find(({ stage_id }) => stage_id <= 5)!;
  const trip = tables.out_type.find(({ stage_id, time }) => stage_id === 5 && time === 60)!;
  const logIn = () => world.run(player, 'login', (context) => beginSession(context) ?? {});

  world.clock.pass(ahead);
  logIn();
  ask('game.userHandler.reqAddExp', {});
  ask('game.speHandler.addSpeLearn', { pos: 1, sid: course.id, fid: '' });
  expect(ask('game.speHandler.beginSpeLearn', {}).reply.code).toBe(200);
  expect(ask('game.userHandler.reqOut', { id: trip.id, itemId: 0, isGuide: false }).reply.code).toBe(200);
  world.clock.pass(-ahead);
  logIn();

  const { exp } = player.record;
  const heard = new Set<string>();
  for (let minute = 0; minute < 60; minute++) {
    world.clock.pass(MINUTE);
    for (const [route] of ask('game.userHandler.reqAddExp', {}).pushes) heard.add(route);
  }
  expect(player.record.exp).toBeGreaterThan(exp);
  expect(heard).toContain('onEvent');
  expect(ask('game.userHandler.reqOutOver', {}).reply.code).toBe(200);
  expect(ask('game.speHandler.endSpeLearn', {}).reply.code).toBe(200);
  world.clock.pass(2 * DAY);
  expect(ask('game.userHandler.reqSign', {}).reply.code).toBe(200);
});

type Ask = Awaited<ReturnType<typeof testPlayer>>['ask'];
const trick = tables.card_type.find(({ type }) => type === CardKind.Feature)!;
const gift = tables.shop_type.find(({ shop_id }) => shop_id === ShopType.Free)!;
const outfit = tables.clothes_type.find(
  ({ purchase_type, stage_id }) => purchase_type === ClothesPurchaseType.Special && stage_id === 3,
)!;

test.each<{ name: string; take: (ask: Ask) => unknown }>([
  { name: 'the cat', take: (ask) => ask('game.actHandler.addClose', {}).reply.close },
  { name: 'a present of the shop', take: (ask) => ask('game.shopHandler.getShop', { id: gift.id }).reply.data?.num },
  { name: 'a shared trick', take: (ask) => ask('game.userHandler.shareReward', { id: trick.id }).reply.share_num },
  { name: 'the time robot', take: (ask) => ask('game.userHandler.addAgeBuff', { type: 0 }).reply.age_buff_time },
  {
    name: 'the sweeping robot',
    take: (ask) => ask('game.userHandler.beginAutoGarbage', { type: 0 }).reply.auto_clean,
  },
  {
    name: 'a teacher',
    take: (ask) => ask('game.roomHandler.reqSetLearnBuff', { type: 1 }).reply.result?.learn_buff,
  },
  { name: 'an offer', take: (ask) => ask('game.userHandler.randClothes', { id: outfit.id }).reply.clothes_last },
])('$name comes again an hour or two after a clock was a year ahead', async ({ take }) => {
  const { ask, world } = await testPlayer({ stage: 3, exp: 1300, close: 100 });
  world.clock.pass(365 * DAY);
  const first = take(ask);
  world.clock.pass(-365 * DAY);
  ask('game.workHandler.reqGetMoney', {});
  world.clock.pass(140 * MINUTE);
  const second = take(ask);
  expect([first, second]).toEqual([expect.any(Number), expect.any(Number)]);
  expect(second).not.toBe(first);
});
