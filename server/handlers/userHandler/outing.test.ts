import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { ItemType } from '#protocol/enums/ItemType';
import { PaidWith } from '#protocol/enums/PaidWith';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { outItemState } from '../../state/outItems';
import { testPlayer } from '../../testing/testPlayer';

const NOT_GRANTED = 400;
const HOUR = 3600;
const outing = (stage: number, minutes: number) =>
  tables.out_type.find(({ stage_id, time }) => stage_id === stage && time === minutes)!;
const points = (text: string) => Number(text.split(':').at(-1));
const ATHOME = { out_id: 0, out_time: 0, out_item: 0, out_adv: 0 };

/** A child who has just left for so many minutes. */
async function outside(minutes: number, record: Partial<PlayerRecord> = {}) {
  const game = await testPlayer(record);
  const trip = outing(record.stage ?? 1, minutes);
  const go = (id = trip.id, itemId = 0, isGuide = false) =>
    game.ask('game.userHandler.reqOut', { id, itemId, isGuide });
  const start = Math.floor(game.world.clock.now() / 1000);
  return { ...game, trip, go, start, left: go().reply };
}

describe('an outing', () => {
  test('takes its time, whoever watches, and pays once', async () => {
    const { ask, player, passSeconds, start, left, trip, go } = await outside(60, { mood_user: 20, mood_user_time: 1 });
    expect(left).toMatchObject({ code: 200, out_id: trip.id, out_time: start + HOUR, mood_user_time: start });
    expect(go(outing(1, 240).id).reply).toEqual(left);
    passSeconds(HOUR - 5);
    expect(ask('game.userHandler.reqOutOver', {}).reply.code).toBe(NOT_GRANTED);
    passSeconds(5);

    const { wisdom, physical, taste, money } = player.record;
    const { reply, pushes } = ask('game.userHandler.reqOutOver', {});
    const photo = tables.illustration_type.get(trip.illustration_id)!;
    expect(reply).toEqual({ code: 200, event: photo.event_friends_id, ...ATHOME });
    expect(pushes.map(([route]) => route)).toContain('onUserAttr');
    const { record } = player;
    expect(record.wisdom + record.physical + record.taste - wisdom - physical - taste).toBe(points(trip.reward2));
    expect(record.money).toBeGreaterThan(money);
    expect(record.mood_user).toBe(45);

    const again = ask('game.userHandler.reqOutOver', {});
    expect(again.reply).toEqual({ ...reply, event: 0 });
    expect(again.pushes).toEqual([]);
  });

  test.each([
    { name: 'of another stage', id: outing(2, 60).id },
    { name: 'that does not exist', id: 9999 },
    { name: 'during a study', record: { learn_id: 20003, learn_exp: 9 } },
    { name: 'with something that is not there', itemId: 301 },
    { name: 'with a text in place of a thing', itemId: '' as never },
    { name: 'of the guide, a second time', id: 1, isGuide: true },
    { name: 'of hours in the seconds of the guide', id: outing(1, 240).id, isGuide: true, record: { guide_func: 0 } },
  ])('$name is refused', async ({ id = outing(1, 60).id, itemId = 0, isGuide = false, record }) => {
    const { ask, player } = await testPlayer(record);
    expect(ask('game.userHandler.reqOut', { id, itemId, isGuide }).reply.code).toBe(NOT_GRANTED);
    expect(player.record.out_id).toBe(0);
  });

  test('of the guide is over in five seconds', async () => {
    const { ask, passSeconds } = await testPlayer({ guide_func: 0 });
    expect(ask('game.userHandler.reqOut', { id: 1, itemId: 0, isGuide: true }).reply.code).toBe(200);
    passSeconds(5);
    expect(ask('game.userHandler.reqOutOver', {}).reply.code).toBe(200);
    expect(ask('game.userHandler.reqOut', { id: 1, itemId: 0, isGuide: true }).reply.code).toBe(NOT_GRANTED);
  });

  test.each([
    { stage: 1, luck: 0.74, hasPhoto: true },
    { stage: 1, luck: 0.75, hasPhoto: false },
    { stage: 3, luck: 0.49, hasPhoto: true },
    { stage: 3, luck: 0.5, hasPhoto: false },
  ])('in stage $stage brings its photo with a throw of $luck: $hasPhoto', async ({ stage, luck, hasPhoto }) => {
    const { ask, player, world } = await testPlayer({ stage });
    Object.assign(world.dice, { roll: () => luck });
    Object.assign(player.record, { out_id: outing(stage, 120).id, out_time: 1 });
    expect((ask('game.userHandler.reqOutOver', {}).reply.event ?? 0) > 0).toBe(hasPhoto);
  });

  test('that is broken off brings nothing, unless it is over anyway', async () => {
    const { ask, player, passSeconds, go } = await outside(60);
    const { money } = player.record;
    const recalled = ask('game.userHandler.forceOutOver', {});
    expect(recalled.reply).toEqual({ code: 200, ...ATHOME });
    expect(recalled.pushes).toEqual([]);
    expect(player.record.money).toBe(money);

    go();
    passSeconds(HOUR);
    expect(ask('game.userHandler.forceOutOver', {}).reply.code).toBe(NOT_GRANTED);
    expect(player.record.out_id).toBeGreaterThan(0);
  });

  test('brings more with something to play with, which is used up', async () => {
    const { ask, player, passSeconds, go, trip } = await outside(60, { stage: 3 });
    ask('game.userHandler.forceOutOver', {});
    const item = tables.out_item.find(({ stage_id, bonus }) => stage_id === 3 && bonus === 100)!;
    outItemState.set(player, [{ item_type: item.id, item_num: 1 }]);
    const { reply, pushes } = go(trip.id, item.id);
    expect(reply.out_item).toBe(item.id);
    expect(pushes).toEqual([['onItemOut', { item_type: item.id, item_num: 0 }]]);
    passSeconds(HOUR);
    const sum = () => {
      const { morality, wisdom, physical, taste, labour } = player.record;
      return morality + wisdom + physical + taste + labour;
    };
    const before = sum();
    ask('game.userHandler.reqOutOver', {});
    expect(sum() - before).toBe(2 * points(trip.reward2));
    expect(go(trip.id, item.id).reply.code).toBe(NOT_GRANTED);
  });
});

describe('a shorter outing', () => {
  test('costs an advertisement or flowers, counts for the mood and is possible only so often', async () => {
    const { ask, start, player } = await outside(120, { flower: 20, mood_user: 10, out_count: 4 });
    const shorten = (type: number) => ask('game.userHandler.reqOutSub', { type }).reply;
    expect(shorten(PaidWith.Flowers)).toEqual({
      ...{ code: 200, flower: 12, out_time: start + HOUR, out_adv: 1, mood_user: 35, out_count: 5 },
    });
    expect(shorten(2).code).toBe(NOT_GRANTED);
    expect(shorten(PaidWith.Nothing)).toMatchObject({ flower: 12, out_time: start, out_adv: 2, mood_user: 60 });
    expect(shorten(PaidWith.Nothing).code).toBe(NOT_GRANTED);
    expect(player.record.out_time).toBe(start);
  });

  test('needs enough flowers, more after every fifth time', async () => {
    const { ask, player } = await outside(120, { flower: 11, out_count: 5 });
    expect(ask('game.userHandler.reqOutSub', { type: PaidWith.Flowers }).reply.code).toBe(NOT_GRANTED);
    expect(player.record).toMatchObject({ flower: 11, out_adv: 0, out_count: 5 });
  });

  test('costs as little as at first on the next day', async () => {
    const { ask, player, passSeconds, go } = await outside(120, { flower: 8, out_count: 50 });
    passSeconds(24 * HOUR);
    ask('game.userHandler.reqOutOver', {});
    go();
    expect(ask('game.userHandler.reqOutSub', { type: PaidWith.Flowers }).reply).toMatchObject({ out_count: 1 });
    expect(player.record.flower).toBe(0);
  });
});

describe('something to take along', () => {
  const ofStage = tables.out_item.filter(({ stage_id }) => stage_id === 3);
  const forFlowers = ofStage.find(({ cost_type }) => cost_type === 64)!;
  const forCoins = ofStage.find(({ cost_type }) => cost_type === 2)!;
  const found = ofStage.find(({ cost_type }) => cost_type === 12)!;
  const { cost } = forCoins;

  test.each([
    { name: 'for flowers', item: forFlowers, flower: forFlowers.cost, offers: 0, left: [0, 0] },
    { name: 'for coins', item: forCoins, money: cost + 5, offers: cost, left: [5, 0] },
    {
      name: 'for an advert and most of its price',
      item: forCoins,
      money: cost * 0.6,
      offers: cost * 0.6,
      left: [0, 0],
    },
    { name: 'not for less than that', item: forCoins, money: cost * 0.59, offers: cost * 0.59 },
    { name: 'for its price, whatever is offered', item: forCoins, money: cost, offers: 1, left: [0, 0] },
    { name: 'not when it can only be found', item: found, money: cost, offers: 0 },
  ])('is sold $name', async ({ item, money = 0, flower = 0, offers, left }) => {
    const { ask, player } = await testPlayer({ stage: 3, money, flower });
    const order = { id: item.id, num: 1, money: offers, type: 0 };
    const { reply, pushes } = ask('game.itemHandler.changeOutItem', order);
    if (left) {
      expect(reply).toEqual({ code: 200, money: left[0], flower: left[1] });
      expect(pushes).toEqual([['onItemOut', { item_type: item.id, item_num: 1 }]]);
    } else {
      expect(reply.code).toBe(NOT_GRANTED);
      expect(player.record).toMatchObject({ money, flower });
    }
  });

  test('can be given as a reward', async () => {
    const { ask } = await testPlayer();
    const { pushes } = ask('game.itemHandler.reqAddItem', { type: ItemType.OUT_ITEM, id: found.id, num: 2 });
    expect(pushes).toEqual([['onItemOut', { item_type: found.id, item_num: 2 }]]);
  });
});
