import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { ExchangeRefusal } from '#protocol/ResultCode';
import { hasPost } from '../state/events';
import { arriveInvited } from '../state/invites';
import { petItemState } from '../state/petItems';
import { pieceState } from '../state/photoPieces';
import { giveOutfit, wardrobeState } from '../state/wardrobe';
import { testPlayer } from '../testing/testPlayer';

const DAY = 86_400_000;
const SATURDAY = new Date(2027, 0, 2, 10).getTime();
const STARS_FOR_AN_ADVERT = 1;
const COINS_FOR_A_STAR = 2;
const ENERGY_FOR_TWO_STARS = 3;
const OF_AN_OLDER_CHILD = 9;

async function weekendPlayer(record = {}) {
  const game = await testPlayer({ stage: 1, star: 0, money: 0, ...record });
  // Testers have a weekend every day.
  Object.assign(game.world, { isTester: () => false });
  game.world.clock.set(SATURDAY);
  return game;
}

test('stars buy energy but no coins, on weekends and so often a day', async () => {
  const { ask, player, world } = await weekendPlayer({ energy_num: 5, energy_time: SATURDAY / 1000 });
  const exchange = (id: number) => ask('game.inviteHandler.reqExchange', { id }).reply;
  expect(exchange(ENERGY_FOR_TWO_STARS).code).not.toBe(200);
  expect(exchange(OF_AN_OLDER_CHILD).code).not.toBe(200);
  expect(exchange(STARS_FOR_AN_ADVERT)).toMatchObject({ code: 200, star: 5 });
  expect(exchange(COINS_FOR_A_STAR).code).not.toBe(200);
  expect(exchange(ENERGY_FOR_TWO_STARS)).toMatchObject({ code: 200, star: 3 });
  expect(player.record.energy_num).toBe(55);
  expect(exchange(ENERGY_FOR_TWO_STARS)).toMatchObject({ code: 200, star: 1 });
  expect(exchange(STARS_FOR_AN_ADVERT)).toMatchObject({ star: 6 });
  expect(exchange(ENERGY_FOR_TWO_STARS).code).toBe(ExchangeRefusal.IsFullOfEnergy);
  for (let i = 2; i < 10; i++) exchange(STARS_FOR_AN_ADVERT);
  expect(exchange(STARS_FOR_AN_ADVERT).code).not.toBe(200);
  expect(player.record.star).toBe(46);
  world.clock.set(SATURDAY + 2 * DAY);
  expect(exchange(STARS_FOR_AN_ADVERT).code).not.toBe(200);
});

test.each([3, 4, 5, 6, 7, 8])('in stage %i the cat plays with what the stalls have for it', async (stage) => {
  const { ask, player } = await weekendPlayer({ stage, star: 100 });
  for (const { id } of tables.weekend_exchange) ask('game.inviteHandler.reqExchange', { id });
  for (const toy of Object.values(petItemState.of(player)))
    expect(ask('game.actHandler.reqUseAct', toy).reply.code).toBe(200);
});

test('three new players of one weekend earn an outfit, once', async () => {
  const { ask, player, world } = await weekendPlayer();
  const invite = (name: string, isNew = true) =>
    world.run(world.players.create(name, 0, { name, exp: 7 }), 'login', (context) => {
      arriveInvited(context, player.id, isNew);
      return {};
    });
  const fetch = (id = 1) => ask('game.inviteHandler.reqWeekReward', { id }).reply;
  const hasOutfit = () => wardrobeState.of(player).some(({ clothes_id, own }) => clothes_id === 10006 && own);

  world.clock.set(SATURDAY - DAY);
  invite('on Friday');
  world.clock.set(SATURDAY);
  invite('an old hand', false);
  expect(invite('hua').pushes).toContainEqual(expect.objectContaining({ to: player, route: 'onInviteWeekData' }));
  invite('mei');
  expect(fetch().code).not.toBe(200);
  invite('bao');
  expect(ask('game.inviteHandler.reqInviteData', {}).reply.data2).toHaveLength(3);
  // It may still be fetched during the week, but not for what he has.
  world.clock.set(SATURDAY + 4 * DAY);
  invite('on Wednesday');
  expect(ask('game.inviteHandler.reqInviteData', {}).reply.data2).toHaveLength(3);
  world.run(player, 'present', (context) => giveOutfit(context, 20006) ?? {});
  expect(fetch(2).code).not.toBe(200);
  expect(fetch()).toMatchObject({ code: 200, week_invite: 1 });
  expect(hasOutfit()).toBe(true);
  expect(fetch(2).code).not.toBe(200);

  world.clock.set(SATURDAY + 7 * DAY);
  expect(ask('game.inviteHandler.reqInviteData', {}).reply.data2).toEqual([]);
  expect(player.record.week_invite).toBe(0);
});

test('nine pieces are a photo, one a weekend', async () => {
  const { ask, player, world } = await weekendPlayer();
  const fetch = (id: number) => ask('game.inviteHandler.reqWeekChip', { id }).reply.code;
  const find = (event_id: number, count: number) => {
    const held = Array.from({ length: count }, (_, i) => [i + 1, { event_id, event_chip: i + 1 }]);
    pieceState.of(player).weekend[event_id] = Object.fromEntries(held);
  };
  const [first, second] = tables.weekend_puzzle_activity.map((row) => row.event_friends_id) as [number, number];
  find(first, 8);
  expect(fetch(1)).not.toBe(200);
  find(first, 9);
  find(second, 9);
  expect(fetch(1)).toBe(200);
  expect(hasPost(player, first)).toBe(true);
  expect(fetch(2)).not.toBe(200);
  world.clock.set(SATURDAY + 7 * DAY);
  expect(fetch(1)).not.toBe(200);
  expect(fetch(2)).toBe(200);
});
