import { expect, onTestFinished, test } from 'vitest';
import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { ClothesPurchaseType as By } from '#protocol/enums/ClothesPurchaseType';
import { ItemType } from '#protocol/enums/ItemType';
import { outfitOf } from '../state/wardrobe';
import { testPlayer } from '../testing/testPlayer';

const HOUR = 3600;
const [BEAR, STRAWBERRY, DRAGON, STAR, RABBIT] = [10002, 10004, 10005, 10006, 10008] as const;
const priceOf = (id: number) => tables.clothes_type.get(id)!.condition;

/** For this test an outfit is obtained in another way. */
function obtain(id: number, changes: Partial<Tables['clothes_type']>) {
  const row = tables.clothes_type.get(id)!;
  const before = { ...row };
  Object.assign(row, changes);
  onTestFinished(() => void Object.assign(row, before));
}

const STEPS = { clothes_over: 0, clothes_last: 0, clothes_rand_num: 0, clothes_info: 0 };

test.each([
  { name: 'pieces', id: BEAR, key: 'chip' },
  { name: 'coins', id: STRAWBERRY, key: 'money' },
] as const)('an outfit is paid for with $name, once, and brings its points', async ({ id, key }) => {
  const { ask, player } = await testPlayer({ [key]: priceOf(id) - 1 });
  const buy = () => ask('game.clothesHandler.reqGetClothes', { clothes_id: id });
  expect(buy().reply.code).toBe(400);
  player.record[key] = priceOf(id) * 2 + 3;
  const { reply, pushes } = buy();
  expect(reply).toEqual({ code: 200, [key]: priceOf(id) + 3 });
  expect(pushes).toContainEqual(['onClothes', { clothes_id: id, own: 1, num: 0 }]);
  expect(pushes).toContainEqual(['onUserAttr', { 10002: expect.objectContaining({ taste: 40 }) }]);
  expect(player.record.taste).toBe(40);
  expect(buy().reply.code).toBe(400);
  expect(player.record[key]).toBe(priceOf(id) + 3);
});

test('an outfit for advertisements is claimed when all are watched', async () => {
  const { ask } = await testPlayer();
  const watch = () => ask('game.clothesHandler.reqAddNum', { clothes_id: STAR, type: By.ByAd });
  const claim = () => ask('game.clothesHandler.reqGetClothes', { clothes_id: STAR }).reply.code;
  for (let num = 1; num <= priceOf(STAR); num++) {
    expect(claim()).toBe(400);
    expect(watch().pushes).toEqual([['onClothes', { clothes_id: STAR, own: 0, num }]]);
  }
  expect([watch().reply.code, claim(), claim()]).toEqual([400, 200, 400]);
});

test.each([
  { name: 'a sold one', id: BEAR, type: By.ByAd },
  { name: 'one for advertisements, by signing in', id: STAR, type: By.BySign },
  { name: 'a special one that isn’t on offer', id: DRAGON, type: By.Special },
  { name: 'a special one as an ordinary one', id: DRAGON, type: By.ByAd },
  { name: 'one of an activity', id: RABBIT, type: By.ByWeekend },
  { name: 'one for an older child', id: 20006, type: By.ByAd },
  { name: 'one that isn’t', id: 7, type: By.ByAd },
])('no step counts towards $name', async ({ id, type }) => {
  const { ask } = await testPlayer();
  expect(ask('game.clothesHandler.reqAddNum', { clothes_id: id, type }).reply.code).toBe(400);
});

test('one signs in once a day, whatever the outfit', async () => {
  obtain(STAR, { purchase_type: By.BySign, condition: 2 });
  obtain(STRAWBERRY, { purchase_type: By.ByInvite, condition: 2 });
  const { ask, passSeconds } = await testPlayer();
  const sign = (clothes_id: number) => ask('game.clothesHandler.reqAddNum', { clothes_id, type: By.BySign }).reply.code;
  expect([sign(STAR), sign(STAR), sign(STRAWBERRY)]).toEqual([200, 400, 400]);
  passSeconds(24 * HOUR);
  expect([sign(STRAWBERRY), sign(STAR)]).toEqual([200, 400]);
});

test('he wears what he owns and what fits him', async () => {
  const { ask, player } = await testPlayer({ stage: 2 });
  const wear = (clothes_id: number) => ask('game.clothesHandler.reqChangeClothes', { clothes_id }).reply;
  expect([wear(20002).code, wear(10001).code, wear(30001).code]).toEqual([400, 400, 400]);
  outfitOf(player, 20002)!.own = 1;
  expect(wear(20002)).toEqual({ code: 200, clothes_id: 20002 });
  expect(player.record.clothes_id).toBe(20002);
});

test('the first outfit is a present of the guide, once', async () => {
  const { ask, player } = await testPlayer({ guide_func: 0 });
  const take = () => ask('game.clothesHandler.reqGetClothes', { clothes_id: BEAR }).reply.code;
  expect(take()).toBe(400);
  ask('game.userHandler.reqFinishGuide', { guide: 4 });
  expect([take(), take()]).toEqual([200, 400]);
  expect(player.record.chip).toBe(0);
});

test('who follows the game on his host gets an outfit for it, once', async () => {
  const { ask } = await testPlayer({ channel: 'tt' });
  const take = () => ask('game.clothesHandler.reqGetClothes', { clothes_id: STAR }).reply.code;
  expect([take(), take()]).toEqual([200, 400]);
});

test('a special outfit is offered for an hour, and for so long advertisements count', async () => {
  const { ask, player, world, passSeconds } = await testPlayer({ exp: 51 });
  const seconds = () => Math.floor(world.clock.now() / 1000);
  const roll = (id: number = DRAGON) => ask('game.userHandler.randClothes', { id }).reply;
  const watch = () => ask('game.clothesHandler.reqAddNum', { clothes_id: DRAGON, type: By.Special }).reply.code;

  Object.assign(world.dice, { roll: () => 0.5 });
  expect(roll()).toEqual({ code: 200, ...STEPS, clothes_last: seconds() });
  Object.assign(world.dice, { roll: () => 0.49 });
  expect([roll().code, watch()]).toEqual([400, 400]);
  passSeconds(HOUR);
  const over = seconds() + HOUR;
  expect([roll(BEAR).code, roll(20005).code]).toEqual([400, 400]);
  expect(roll()).toEqual({
    code: 200,
    clothes_over: over,
    clothes_last: over,
    clothes_rand_num: 1,
    clothes_info: DRAGON,
  });
  expect(watch()).toBe(200);
  passSeconds(HOUR);
  expect(watch()).toBe(400);
  expect(outfitOf(player, DRAGON)!.num).toBe(1);

  passSeconds(HOUR);
  expect(roll().code).toBe(400);
  passSeconds(24 * HOUR);
  expect(roll().code).toBe(200);
});

test('an outfit can be a reward like any other, and brings its points to a later child, too', async () => {
  const { ask } = await testPlayer();
  const give = () => ask('game.itemHandler.reqAddItem', { type: ItemType.CLOTHES, id: RABBIT, num: 1 });
  const { pushes } = give();
  expect(give().pushes).toEqual(pushes.filter(([route]) => route === 'onUserAttr'));
  expect(pushes).toContainEqual(['onClothes', { clothes_id: RABBIT, own: 1, num: 0 }]);
  const photo = tables.illustration_type.get(tables.clothes_type.get(RABBIT)!.illustration_id)!;
  expect(pushes).toContainEqual(['onEvent', expect.objectContaining({ event_id: photo.event_friends_id })]);
});

test('following a friend’s link helps the friend once', async () => {
  obtain(STAR, { purchase_type: By.ByInvite });
  const { ask, player, world } = await testPlayer();
  const friend = world.players.create('friend', 0);
  const help = (friend_id: number, clothes_id: number = STAR) =>
    ask('game.clothesHandler.reqAddFriendNum', { clothes_id, friend_id });
  expect(help(friend.id).pushes.map(([route]) => route)).toEqual(['onClothes', 'onClothesInv']);
  expect(outfitOf(friend, STAR)!.num).toBe(1);
  const refused = [help(friend.id), help(player.id), help(7), help(friend.id, DRAGON)];
  expect(refused.map(({ reply }) => reply.code)).toEqual([400, 400, 400, 400]);
});
