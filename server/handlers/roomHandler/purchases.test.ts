import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { GuideStep } from '#protocol/enums/GuideStep';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { ResultCode } from '#protocol/ResultCode';
import { buildOf } from '../../state/room';
import { talentState } from '../../state/talents';
import { workState } from '../../state/work';
import { testPlayer } from '../../testing/testPlayer';

const NOT_GRANTED = 400;
const { Coin, Ad, Flower } = PurchaseType;
const rowOf = (build: number, lv = 1) => tables.decorate_type.find((row) => row.build_id === build && row.lv === lv)!;

describe('furniture', () => {
  const COT = 10_001;
  const second = rowOf(COT, 2).cost;

  test.each([
    { name: 'the next level', money: second, lv: 1, cost_type: Coin, code: 200, left: 0 },
    { name: 'one coin short', money: second - 1, lv: 1, cost_type: Coin, code: 3005, left: second - 1 },
    { name: 'a level that is bought already', money: 1e9, lv: 0, cost_type: Coin, code: NOT_GRANTED, left: 1e9 },
    { name: 'two levels at once', money: 1e9, lv: 2, cost_type: Coin, code: NOT_GRANTED, left: 1e9 },
    { name: 'for an advertisement that pays for nothing', money: 5, lv: 1, cost_type: Ad, code: 3005, left: 5 },
  ])('$name', async ({ money, lv, cost_type, code, left }) => {
    const { ask, player } = await testPlayer({ money });
    const cot = buildOf(player, COT)!;
    const { reply } = ask('game.roomHandler.reqAddBuildLv', { build_id: COT, lv, cost_type, cost: 0 });
    expect([reply.code, player.record.money]).toEqual([code, left]);
    expect(cot.lv).toBe(code === 200 ? 2 : 1);
    if (code === 200) expect(reply.result).toEqual({ money: second, build_num: 1 });
  });
});

describe('study items', () => {
  const PHONE = 20_003;
  const { cost } = rowOf(PHONE);

  async function buyer(record: Partial<PlayerRecord>, build: { buy?: number; used?: number } = {}) {
    const made = await testPlayer(record);
    const phone = Object.assign(buildOf(made.player, PHONE)!, build);
    const buy = (price: number, id = PHONE) =>
      made.ask('game.roomHandler.reqBuyLearn', { build_id: id, cost: price, cost_type: Coin }).reply;
    return { ...made, phone, buy };
  }

  test('a new copy can be used from the start and costs half as much again', async () => {
    const { buy, phone, player } = await buyer({ money: 10_000 }, { buy: 1, used: 9 });
    expect(buy(cost * 1.5)).toMatchObject({ code: 200, result: { money: cost * 1.5 } });
    expect(phone).toMatchObject({ buy: 2, used: 0, lv: 1 });
    expect(player.record.money).toBe(10_000 - cost * 1.5);
  });

  test('a talent makes them cheaper', async () => {
    const { buy, player } = await buyer({ money: 10_000 });
    talentState.set(player, [{ sid: SpecialtyId.StudyWisdomMoney, lv: 10, exp: 6500 }]);
    expect(buy(cost).result?.money).toBe(Math.floor(cost * 0.8));
  });

  test.each([
    { name: 'still has uses', build: { buy: 1, used: 2 }, code: NOT_GRANTED },
    { name: 'was bought as often as allowed', build: { buy: 2, used: 9 }, code: NOT_GRANTED },
    { name: 'is too dear', money: cost - 1, code: ResultCode.MoneyNotEnough },
  ])('what $name is not sold', async ({ build = {}, money = 1e6, code }) => {
    const { buy, player } = await buyer({ money }, build);
    expect(buy(cost * 9).code).toBe(code);
    expect(player.record.money).toBe(money);
  });

  test('what needs furniture waits for it', async () => {
    const row = tables.decorate_type.find((one) => one.stage_id === 1 && one.decorate_id > 0)!;
    const needed = tables.decorate_type.get(row.decorate_id)!;
    const { buy, player } = await buyer({ money: 1e9 });
    buildOf(player, needed.build_id)!.lv = needed.lv - 1;
    expect(buy(row.cost, row.build_id).code).toBe(NOT_GRANTED);
    buildOf(player, needed.build_id)!.lv = needed.lv;
    expect(buy(row.cost, row.build_id).code).toBe(200);
  });

  // The first way to earn brings 5 coins a second: an advertisement stands for 1500.
  test.each([
    { name: 'all coins, when the advertisement covers the rest', lacking: 1500, code: 200 },
    { name: 'nothing, when too much is missing', lacking: 1501, code: ResultCode.MoneyNotEnough },
  ])('an advertisement takes $name', async ({ lacking, code }) => {
    const dear = rowOf(20_010).cost;
    const { ask, buy, player, world } = await buyer({ money: dear - lacking });
    ask('game.workHandler.reqWorkData', {});
    Object.assign(workState.of(player).slots[0]!, { lv: 1, time: world.clock.now() });
    expect(buy(dear - lacking, 20_010).code).toBe(code);
    expect(player.record.money).toBe(code === 200 ? 0 : dear - lacking);
  });

  test.each([
    { name: 'nothing during the guide', guide: GuideStep.GuideFreeStudyItem, paid: 0 },
    { name: 'its price afterwards', guide: GuideStep.GuideEnd, paid: cost },
  ])('the first toy phone costs $name', async ({ guide, paid }) => {
    const { buy, phone } = await buyer({ guide, money: 10_000 });
    expect(buy(0).result?.money).toBe(paid);
    phone.used = 9;
    expect(buy(0).result?.money).toBe(cost * 1.5);
  });
});

describe('gifts', () => {
  const gift = tables.gift_type.find((row) => row.stage_id === 1 && row.unlock_exp === 0)!;
  const later = tables.gift_type.find((row) => row.stage_id === 1 && row.unlock_exp > 0)!;
  const price = rowOf(gift.build_id).cost;

  test.each([
    { name: 'raises its attribute by what the table says', flower: price, code: 200 },
    { name: 'is too dear', flower: price - 1, code: ResultCode.MoneyNotEnough },
    { name: 'is sold out', flower: 999, buy: gift.purchase_max, code: NOT_GRANTED },
    { name: 'is for older children', flower: 999, id: later.build_id, code: NOT_GRANTED },
  ])('a gift $name', async ({ flower, buy = 0, id = gift.build_id, code }) => {
    const { ask, player } = await testPlayer({ flower });
    buildOf(player, id)!.buy = buy;
    const body = { build_id: id, cost: 0, cost_type: Flower, type: gift.type, exp: 99_999 };
    expect(ask('game.roomHandler.reqBuyExp', body).reply.code).toBe(code);
    const isBought = code === 200;
    expect([player.record.flower, player.record.wisdom]).toEqual([
      isBought ? flower - price : flower,
      isBought ? gift.exp : 0,
    ]);
  });
});
