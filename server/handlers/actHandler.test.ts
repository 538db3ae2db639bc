import { expect, test } from 'vitest';
import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { ItemType } from '#protocol/enums/ItemType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { ResultCode } from '#protocol/ResultCode';
import { petItemState } from '../state/petItems';
import { sumUpYear } from '../state/years';
import { testPlayer } from '../testing/testPlayer';

type Play = Tables['cat_inter'];

const cat = tables.cat[2]!;
const playNamed = (name: string, stage = 3) =>
  tables.cat_inter.find((play) => play.stage_id === stage && play.inter_name === name)!;
const [food, feathers, ball] = ['喂食', '逗猫棒', '猫球'].map((name) => playNamed(name)) as [Play, Play, Play];

const owner = (record: Partial<PlayerRecord> = {}) =>
  testPlayer({ stage: 3, exp: 1300, money: food.cost, flower: 5, close: 100, mood: 0, ...record });

test.each([
  { name: 'food for coins', play: food, type: 0, left: { money: 0, flower: 5 } },
  { name: 'food for flowers', play: food, type: 1, left: { money: food.cost, flower: 0 } },
  { name: 'feathers after an advert', play: feathers, type: 0, left: { money: food.cost, flower: 5 } },
])('$name: it is played with at once', async ({ play, type, left }) => {
  const { ask, player } = await owner();
  const { reply, pushes } = ask('game.actHandler.reqAddActEx', { act_id: play.id, num: 1, type });
  const gained = { close: 140, mood: 2 };
  expect(reply).toEqual({ code: 200, act_id: play.id, ...left, ...gained });
  expect(player.record).toMatchObject({ ...left, ...gained });
  expect(pushes).toContainEqual(['onAct', { act_id: play.id, act_num: 0, act_use: 1 }]);
});

test.each([
  { name: 'too few coins', record: { money: 1 }, play: food, code: ResultCode.MoneyNotEnough },
  { name: 'too few flowers', record: { flower: 4 }, play: food, type: 1, code: ResultCode.MoneyNotEnough },
  { name: 'a toy that is only given away', record: {}, play: ball },
  { name: 'a toy for another age', record: {}, play: playNamed('逗猫棒', 4) },
  { name: 'several at once', record: {}, play: feathers, num: 2 },
  { name: 'a cat that is away', record: { close: -1 }, play: feathers },
  { name: 'a child without a cat', record: { stage: 2, exp: 800 }, play: feathers },
])('nothing is sold: $name', async ({ record, play, type = 0, num = 1, code }) => {
  const { ask, player } = await owner(record);
  const before = structuredClone(player.record);
  const { reply } = ask('game.actHandler.reqAddActEx', { act_id: play.id, num, type });
  expect(reply.code).toBe(code ?? 400);
  expect(player.record).toMatchObject({ money: before.money, flower: before.flower, mood: before.mood });
});

test('a toy is used up by playing, so many times a day', async () => {
  const { ask, player, passSeconds } = await owner();
  const play = () => ask('game.actHandler.reqUseAct', { act_id: ball.id }).reply;
  expect(play().code).toBe(ResultCode.NumNotEnough);
  petItemState.set(player, { [ball.id]: { act_id: ball.id, act_num: 5, act_use: 0 } });
  expect([play(), play(), play()].map(({ mood }) => mood)).toEqual([2, 4, 6]);
  expect(play().code).toBe(ResultCode.NumNotEnough);
  passSeconds(86_400);
  expect(play().code).toBe(200);
  expect(petItemState.of(player)[ball.id]).toEqual({ act_id: ball.id, act_num: 1, act_use: 1 });
});

test('a toy that was given to him can be played with', async () => {
  const { ask } = await owner();
  ask('game.itemHandler.reqAddItem', { type: ItemType.PetInterAction, id: ball.id, num: 1 });
  const play = () => ask('game.actHandler.reqUseAct', { act_id: ball.id }).reply.code;
  expect([play(), play()]).toEqual([200, ResultCode.NumNotEnough]);
});

test('closeness grows once a minute, however often one asks, up to its maximum', async () => {
  const { ask, passSeconds, player } = await owner();
  const grow = () => ask('game.actHandler.addClose', {}).reply.close;
  expect([grow(), grow()]).toEqual([117, 117]);
  passSeconds(30);
  expect(grow()).toBe(117);
  passSeconds(30);
  expect(grow()).toBe(134);
  player.record.close = cat.max_close - 1;
  passSeconds(60);
  expect(grow()).toBe(cat.max_close);
});

test('a happy cat brings one gift for each time it became happy', async () => {
  const { ask, player, world } = await owner({ mood: cat.repay_mood + 2 });
  const { reply, pushes } = ask('game.actHandler.reqCatReward', {});
  expect(reply).toEqual({ code: 200, mood: 2 });
  expect(pushes).toHaveLength(1);
  expect(ask('game.actHandler.reqCatReward', {}).reply.code).toBe(400);
  expect(world.run(player, 'birthday', sumUpYear).reply).toMatchObject({ cat: 1 });
});

test.each([
  { name: 'for coins', type: 1, money: cat.search_cost, left: 0, code: 200 },
  { name: 'after an advert', type: 0, money: 7, left: 7, code: 200 },
  { name: 'not with too few coins', type: 1, money: 7, left: 7, code: ResultCode.MoneyNotEnough },
])('a cat that ran away is found $name', async ({ type, money, left, code }) => {
  const { ask, player } = await owner({ close: -1, money });
  expect(ask('game.actHandler.addClose', {}).reply.code).toBe(400);
  expect(ask('game.actHandler.reqFindCat', { type }).reply.code).toBe(code);
  expect(player.record).toMatchObject({ money: left, close: code === 200 ? cat.initial_close : -1 });
  // Nobody pays for a cat that is at home.
  if (code === 200) expect(ask('game.actHandler.reqFindCat', { type }).reply.code).toBe(400);
});

test('a cat that nobody visits for days runs away', async () => {
  const { ask, passSeconds, player } = await owner({ close: 0 });
  ask('game.actHandler.reqActData', {});
  expect(player.record.close).toBe(cat.initial_close);
  passSeconds(2 * 86_400);
  ask('game.actHandler.reqActData', {});
  ask('game.actHandler.reqActData', {});
  expect(player.record.close).toBe(0);
  passSeconds(86_400);
  ask('game.actHandler.reqActData', {});
  expect(player.record.close).toBeLessThan(cat.away_close);
});
