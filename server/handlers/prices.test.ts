import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { EnergyState } from '#protocol/enums/EnergyState';
import { ItemType } from '#protocol/enums/ItemType';
import { PaidWith } from '#protocol/enums/PaidWith';
import { trashFindState } from '../state/trashFinds';
import { workState } from '../state/work';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

const type = PaidWith.Flowers;
const letter = tables.notice.find((row) => row.type === 1)!;
const photo = tables.illustration_type.get(tables.out_type.find(({ stage_id }) => stage_id === 1)!.illustration_id)!;

/** Something that costs flowers, in a game where nothing but the flowers could be missing. */
test.each<{ what: string; price: number; buy: (game: TestPlayer) => { reply: { code: number } } }>([
  { what: 'the time robot', price: 10, buy: ({ ask }) => ask('game.userHandler.addAgeBuff', { type }) },
  {
    what: 'three times the coins of his time away',
    price: 10,
    buy: ({ ask }) => ask('game.workHandler.reqGetOutMoney', { double: 3, type }),
  },
  {
    what: 'a short rest',
    price: 12,
    buy: ({ ask }) => ask('game.userHandler.sysEnergyState', { state: EnergyState.QukickRecover, type }),
  },
  { what: 'a teacher', price: 20, buy: ({ ask }) => ask('game.roomHandler.reqSetLearnBuff', { type }) },
  { what: 'a tidy floor', price: 15, buy: ({ ask }) => ask('game.userHandler.beginAutoGarbage', { type }) },
  { what: 'what lies in the can', price: 24, buy: ({ ask }) => ask('game.cleanHandler.reqGetReward', { type }) },
  { what: 'another name', price: 200, buy: ({ ask }) => ask('game.userHandler.changeName', { name: '小树' }) },
  {
    what: 'an hour less outside',
    price: 8,
    buy: ({ ask, player }) => {
      Object.assign(player.record, { out_id: 1, out_time: 9e9 });
      return ask('game.userHandler.reqOutSub', { type });
    },
  },
  { what: 'inspiration', price: 50, buy: ({ ask }) => ask('game.shopHandler.getShop', { id: 2 }) },
  { what: 'a cheer', price: 20, buy: ({ ask }) => ask('match.matchHandler.addNotice', { id: letter.id }) },
  {
    what: 'a photo of an earlier stage',
    price: photo.flo_cost,
    buy: ({ ask, player }) => {
      Object.assign(player.record, { stage: 2, monthcard: 2e9, monthcard_type: 1 });
      return ask('game.eventHandler.buyEvent', { illustration_id: photo.id });
    },
  },
])('$what costs $price flowers, and nobody gets it for less', async ({ price, buy }) => {
  const outcome = async (flower: number) => {
    const game = await testPlayer({ flower, energy_num: 5 });
    game.ask('game.workHandler.reqWorkData', {});
    workState.of(game.player).coinsWaiting = 50;
    trashFindState.set(game.player, [{ id: 1, c_type: ItemType.OUT_ITEM, c_id: 1 }]);
    return [buy(game).reply.code === 200, game.player.record.flower];
  };
  expect(await outcome(price - 1)).toEqual([false, price - 1]);
  expect(await outcome(price)).toEqual([true, 0]);
});
