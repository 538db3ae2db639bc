import { describe, expect, test } from 'vitest';
import { families } from '#content/items/families';
import { tables } from '#content/tables';
import { CardKind } from '#protocol/enums/CardKind';
import { LifeTaskType } from '#protocol/enums/LifeTaskType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { FriendRefusal, ResultCode } from '#protocol/ResultCode';
import type { Body, Reply, Route } from '#protocol/routes';
import { NOT_GRANTED } from '../../handler';
import type { Player } from '../../player/Player';
import { befriend } from '../../state/befriend';
import { cardState } from '../../state/cards';
import { friendState } from '../../state/friends';
import { sumUpYear } from '../../state/years';
import { testPlayer } from '../../testing/testPlayer';

const { FRIEND_NULL, FRIEND_MAX, FRIEND_MAX_OTHER, FRIEND_ADD_SAME, FRIEND_SAME, FRIEND_GET_MAX, FRIEND_NO_MESSAGE } =
  ResultCode;

/** Two who may be friends already; each asks as his client would. */
async function neighbours(areFriends = true, record: Partial<PlayerRecord> = {}) {
  const game = await testPlayer({ name: '小明家' });
  const { world, player } = game;
  const friend = world.players.create('friend', 0, { name: '小华家', ...record });
  const asks =
    (who: Player) =>
    <R extends Route>(route: R, body: Body<R>) => {
      const { reply, early, pushes } = world.answer(who, route, body);
      const heard = [...early, ...pushes].filter(({ to }) => to !== who).map((push) => [push.route, push.body]);
      return { reply: reply as Reply<R>, heard };
    };
  asks(friend)('game.friendHandler.reqFriendData', {}); // his day has begun
  if (areFriends)
    world.run(player, 'meet', (context) => {
      befriend(context, player, friend);
      return {};
    });
  return { ...game, friend, me: asks(player), him: asks(friend), him_id: { friend_id: friend.id } };
}

const friendsOf = (player: Player) => friendState.of(player).friends.map(({ friend_id }) => friend_id);

describe('becoming friends', () => {
  test('one asks, the other agrees, and both see each other’s home but not what lets in or is owned', async () => {
    const { me, him, player, friend, him_id } = await neighbours(false);
    expect(me('game.friendHandler.findUser', him_id).reply.data).toMatchObject({ name: '小华家', accept_friend: 1 });
    const asked = me('game.friendHandler.addFriend', him_id);
    expect(asked.heard).toMatchObject([['onFriendAsk', { friend_id: player.id, name: '小明家' }]]);
    expect(me('game.friendHandler.addFriend', him_id).reply.code).toBe(FRIEND_ADD_SAME);

    const agreed = him('game.friendHandler.agreeFriend', { friend_id: player.id });
    expect(agreed.heard).toMatchObject([['onAddFriend', { friend: him_id, message: { user: { name: '小华家' } } }]]);
    expect([friendsOf(player), friendsOf(friend)]).toEqual([[friend.id], [player.id]]);
    expect(him('game.friendHandler.reqFriendData', {}).reply).toMatchObject({ ask: [], friend: [{ give_gift: 0 }] });

    const told = JSON.stringify([agreed, me('game.friendHandler.reqFriendRoom', {})]);
    for (const secret of ['"account"', '"money"', '"flower"', '"cash"']) expect(told).not.toContain(secret);
  });

  test('who has no picture of his own looks the same to others everywhere, and not like the next one', async () => {
    const { me, him, player, friend, him_id } = await neighbours();
    const seen = () => me('game.friendHandler.findUser', him_id).reply.data?.face;
    const face = seen();
    expect(face).toMatch(/^swfhead\/profile\d\d\.jpg$/);
    expect(me('game.friendHandler.reqFriendRoom', {}).reply.data).toMatchObject([{ user: { face } }]);
    const opponents = Object.values(me('match.matchHandler.reqPK', { exp: 0 }).reply.list?.list ?? {});
    expect(opponents).toContainEqual(expect.objectContaining({ id: friend.id, face }));
    expect(him('game.friendHandler.findUser', { friend_id: player.id }).reply.data?.face).not.toBe(face);
    friend.record.face = 'https://host/hua.jpg';
    expect(seen()).toBe(friend.record.face);
  });

  test('a friend is seen with what his child learns with, until that is learned', async () => {
    const { me, friend, world } = await neighbours();
    const { build_id, add_exp, time } = tables.decorate_train_type.find(({ stage_id }) => stage_id === 1)!;
    Object.assign(friend.record, { learn_id: build_id, learn_exp: add_exp, learn_time: world.clock.now() });
    const seen = () => Object.values(me('game.friendHandler.reqFriendRoom', {}).reply.data!)[0]?.user.learn_id;
    expect(seen()).toBe(build_id);
    world.clock.pass((time + 1) * 1000);
    expect(seen()).toBe(0);
  });

  test.each(['who has lost the other', 'who was lost'])('%s finds him again by asking', async (asker) => {
    const { me, him, player, friend, him_id } = await neighbours();
    friendState.of(player).friends = [];
    if (asker === 'who was lost') him('game.friendHandler.addFriend', { friend_id: player.id });
    else me('game.friendHandler.addFriend', him_id);
    expect([friendsOf(player), friendsOf(friend)]).toEqual([[friend.id], [player.id]]);
  });

  test('nobody becomes a friend of someone who hasn’t asked, or who was turned away', async () => {
    const { me, him, player, him_id } = await neighbours(false);
    expect(me('game.friendHandler.agreeFriend', him_id).reply.code).toBe(FRIEND_NULL);
    him('game.friendHandler.addFriend', { friend_id: player.id });
    me('game.friendHandler.refFriend', him_id);
    expect(me('game.friendHandler.agreeFriend', him_id).reply.code).toBe(FRIEND_NULL);
    expect(friendsOf(player)).toEqual([]);
  });

  const crowd = Array.from({ length: 20 }, (_, i) => ({
    friend_id: 9000 + i,
    get_gift: 0,
    give_gift: 0,
    see_message: 0,
  }));

  test.each([
    { name: 'himself', id: 'own', code: FRIEND_NULL },
    { name: 'nobody', id: 0, code: FRIEND_NULL },
    { name: 'someone who takes no requests', record: { accept_friend: 0 }, code: FriendRefusal.TakesNoRequests },
    { name: 'someone without a place', full: 'his', code: FRIEND_MAX_OTHER },
    { name: 'someone when there is no place', full: 'mine', code: FRIEND_MAX },
  ])('one can’t ask $name', async ({ id, record, full, code }) => {
    const { me, player, friend } = await neighbours(false, record);
    if (full) friendState.of(full === 'his' ? friend : player).friends.push(...crowd);
    const friend_id = id === 'own' ? player.id : (id ?? friend.id);
    expect(me('game.friendHandler.addFriend', { friend_id: friend_id as number }).reply.code).toBe(code);
    expect(friendState.of(friend).requests).toEqual([]);
  });

  test('only so many wait at a door, the last ones who came', async () => {
    const { world, friend, him_id } = await neighbours(false);
    const strangers = Array.from({ length: 80 }, (_, i) => world.players.create(`stranger ${i}`, 0));
    for (const one of strangers) world.answer(one, 'game.friendHandler.addFriend', him_id);
    const waiting = friendState.of(friend).requests.map(({ friend_id }) => friend_id);
    expect(waiting).toEqual(strangers.slice(-50).map(({ id }) => id));
  });

  test('whoever has asked twice over, or has no place left meanwhile, is no friend twice or too many', async () => {
    const { me, him, player, friend, him_id } = await neighbours(false);
    him('game.friendHandler.addFriend', { friend_id: player.id });
    const agree = () => me('game.friendHandler.agreeFriend', him_id).reply.code;
    friendState.of(player).friends = [...crowd];
    expect(agree()).toBe(FRIEND_MAX);
    friendState.of(player).friends = [];
    friendState.of(friend).friends = [...crowd];
    expect(agree()).toBe(FRIEND_MAX_OTHER);
    friendState.of(friend).friends = [];
    expect([agree(), agree()]).toEqual([200, 200]);
    expect(me('game.friendHandler.addFriend', him_id).reply.code).toBe(FRIEND_ADD_SAME);
    expect([friendsOf(player), friendsOf(friend)]).toEqual([[friend.id], [player.id]]);
  });

  test('it ends for both, and for one whose friend is gone', async () => {
    const { me, player, friend, him_id } = await neighbours();
    expect(me('game.friendHandler.delFriend', him_id).heard).toEqual([['onFriendDel', player.id]]);
    expect([friendsOf(player), friendsOf(friend)]).toEqual([[], []]);
    expect(me('game.friendHandler.delFriend', him_id)).toEqual({ reply: { code: 200 }, heard: [] });

    friendState.of(player).friends.push(crowd[0]!);
    expect(me('game.friendHandler.reqFriendRoom', {}).reply).toMatchObject({ code: 200, data: [] });
    expect(me('game.friendHandler.giveFriend', { friend_id: 0 }).reply.code).toBe(FRIEND_SAME);
    expect(me('game.friendHandler.delFriend', { friend_id: 9000 }).reply.code).toBe(200);
  });
});

describe('gifts', () => {
  test('one a day, five friend coins each, which buy something', async () => {
    const { me, him, player, friend, him_id, world } = await neighbours();
    expect(me('game.friendHandler.giveFriend', { friend_id: 0 })).toMatchObject({
      reply: { data: [{ ...him_id, give_gift: 1 }] },
      heard: [['onFriend', { friend_id: player.id, get_gift: 1 }]],
    });
    expect(me('game.friendHandler.giveFriend', him_id).reply.code).toBe(FRIEND_SAME);
    const get = () => him('game.friendHandler.getFriend', { friend_id: player.id }).reply;
    expect(get()).toMatchObject({ data: [{ get_gift: 0 }], friend_coin: 5, friend_coin_limit: 5 });
    expect(get().code).toBe(FriendRefusal.NothingWaits);

    world.clock.pass(24 * 3600_000);
    expect(me('game.friendHandler.giveFriend', him_id).reply.code).toBe(200);
    expect(get()).toMatchObject({ friend_coin: 10, friend_coin_limit: 5 });
    const yearOf = (who: Player) => world.run(who, 'birthday', sumUpYear).reply;
    expect(yearOf(player)).toMatchObject({ give_num: 2, get_num: 0 });
    expect(yearOf(friend)).toMatchObject({ give_num: 0, get_num: 2 });

    const buy = (shop_id: number) => him('game.shopHandler.buyFriendShop', { shop_id }).reply;
    expect([buy(1).code, buy(99).code]).toEqual([FriendRefusal.TooFewCoins, NOT_GRANTED]);
    expect(buy(2)).toEqual({ code: 200, friend_coin: 4 });
    expect(cardState.of(friend).filter(({ type }) => type === CardKind.Feature)).toHaveLength(1);
    expect(friend.record.friend_coin).toBe(4);
  });

  test('go to the friend who is meant, and keep both company', async () => {
    const { me, player, him_id, world } = await neighbours();
    player.record.stage = 2;
    world.run(player, 'meet', (context) => befriend(context, player, context.players.byId(101)!) ?? {});
    const company = () =>
      Object.values(me('game.staskHandler.reqStaskData', {}).reply.data!).find(
        ({ type }) => type === LifeTaskType.FRIEND_ACTIVE,
      )?.num;
    me('game.friendHandler.giveFriend', him_id);
    expect(friendState.of(player).friends.map(({ give_gift }) => give_gift)).toEqual([1, 0]);
    expect(company()).toBe(1);
    me('game.friendHandler.talkFriend', { ...him_id, message: '周末来玩吗？' });
    expect(company()).toBe(2);
    expect(me('game.friendHandler.giveFriend', { friend_id: 102 }).reply.code).toBe(FRIEND_NULL);
  });

  test('what is too much for today waits', async () => {
    const { me, him, friend, him_id, player } = await neighbours();
    me('game.friendHandler.giveFriend', him_id);
    friend.record.friend_coin_limit = 20;
    expect(him('game.friendHandler.getFriend', { friend_id: 0 }).reply.code).toBe(FRIEND_GET_MAX);
    expect(friendState.of(friend).friends[0]).toMatchObject({ friend_id: player.id, get_gift: 1 });
  });
});

describe('the board', () => {
  test('holds what both have written, until they part', async () => {
    const { me, him, player, him_id } = await neighbours();
    const talk = me('game.friendHandler.talkFriend', { ...him_id, message: '周末来玩吗？' });
    expect(talk.heard).toEqual([['onFriendMessage', talk.reply.data]]);
    const home = () => Object.values(him('game.friendHandler.reqFriendRoom', {}).reply.data!)[0];
    expect(home()?.message).toEqual([{ uid: player.id, time: expect.any(Number), message: '周末来玩吗？' }]);
    const isUnread = () => Object.values(him('game.friendHandler.reqFriendData', {}).reply.friend!)[0]?.see_message;
    expect(isUnread()).toBe(1);
    him('game.friendHandler.readFriend', { friend_id: player.id });
    expect(isUnread()).toBe(0);
  });

  test.each([
    { name: 'nothing', message: '' },
    { name: 'a novel', message: '啊'.repeat(41) },
    { name: 'markup', message: '<img src=x>' },
    { name: 'a bad word', message: '你这个笨蛋' },
    { name: 'a number', message: 12345 as unknown as string },
    {
      name: 'anything to who wants none',
      message: '周末来玩吗',
      record: { accept_message: 0 },
      code: FRIEND_NO_MESSAGE,
    },
  ])('takes not $name', async ({ message, record, code = NOT_GRANTED }) => {
    const { me, him_id } = await neighbours(true, record);
    expect(me('game.friendHandler.talkFriend', { ...him_id, message })).toMatchObject({ reply: { code }, heard: [] });
  });

  test('is only for friends', async () => {
    const { me, him_id } = await neighbours(false);
    const message = '周末来玩吗';
    expect(me('game.friendHandler.talkFriend', { ...him_id, message }).reply.code).toBe(FRIEND_NULL);
  });
});

test('who wants neither requests nor notes is left in peace', async () => {
  const { me, him, him_id } = await neighbours();
  const choose = (sign: number, message: number) => him('game.friendHandler.setFriend', { sign, message }).reply;
  expect([choose(2, 0).code, choose(0, -1).code]).toEqual([NOT_GRANTED, NOT_GRANTED]);
  expect(choose(0, 0)).toEqual({ code: 200, accept_friend: 0, accept_message: 0 });
  const note = { ...him_id, message: '周末来玩吗？' };
  expect(me('game.friendHandler.talkFriend', note).reply.code).toBe(FRIEND_NO_MESSAGE);
  me('game.friendHandler.delFriend', him_id);
  expect(me('game.friendHandler.addFriend', him_id).reply.code).toBe(FriendRefusal.TakesNoRequests);
});

test('the line on the door is checked again', async () => {
  const { me, player } = await neighbours();
  const hang = (signature: string) => me('game.friendHandler.setSignature', { signature }).reply.code;
  expect([hang('来玩，带上你家猫！'), hang('<b>门</b>'), hang('滚开滚开')]).toEqual([200, NOT_GRANTED, NOT_GRANTED]);
  expect(player.record.signature).toBe('来玩，带上你家猫！');
});

test('whoever lives near is named, the nearest in age first, and no more of him than others may know', async () => {
  const { me, friend, player, world } = await neighbours(false, { exp: 61 });
  player.record.exp = 60;
  const nameless = world.players.create('nameless', 0, { exp: 60 });
  const near = Object.values(me('match.matchHandler.reqPK', { exp: 0 }).reply.list!.list);
  expect(near.length).toBeGreaterThan(6);
  expect(near.map(({ id }) => id)).toContain(friend.id);
  expect(near.map(({ id }) => id)).not.toContain(player.id);
  expect(near.map(({ id }) => id)).not.toContain(nameless.id);
  const distances = near.map(({ exp }) => Math.abs(exp - 60));
  expect(distances).toEqual(distances.toSorted((a, b) => a - b));
  expect(near[0]).not.toHaveProperty('account');
});

test('other players are near whatever their children’s age, so that they find each other', async () => {
  const { me, friend } = await neighbours(false, { exp: 8000 });
  const near = Object.values(me('match.matchHandler.reqPK', { exp: 0 }).reply.list!.list);
  expect(near.at(-1)?.id).toBe(friend.id);
  expect(near.length).toBeLessThan(families.length);
});

describe('a family', () => {
  const [{ home, message }] = families as [(typeof families)[0]];

  test('opens its door after a while, introduces itself and answers once', async () => {
    const { me, player, passSeconds } = await neighbours(false);
    const { reply } = me('game.friendHandler.addFriend', { friend_id: home });
    expect(reply.code).toBe(200);
    const look = () => Object.values(me('game.friendHandler.reqFriendRoom', {}).reply.data!)[0];
    expect(look()).toBeUndefined();
    passSeconds(100);
    expect(look()).toMatchObject({ user: { id: home, stage: 1 }, message: [] });
    passSeconds(600);
    expect(look()?.message).toMatchObject([{ uid: home, message }]);
    for (const message of ['你好你好', '在家吗在家吗'])
      me('game.friendHandler.talkFriend', { friend_id: home, message });
    passSeconds(3600);
    const writers = Object.values(look()!.message).map(({ uid }) => uid);
    expect(writers).toEqual([home, player.id, player.id, home]);
  });

  test('stays outside when there is no place left, and writes to nobody who wants no notes', async () => {
    const { me, player, passSeconds } = await neighbours(false);
    const { friends } = friendState.of(player);
    me('game.friendHandler.addFriend', { friend_id: home });
    const others = Array.from({ length: 20 }, (_, i) => 9000 + i);
    for (const friend_id of others) friends.push({ friend_id, get_gift: 0, give_gift: 0, see_message: 0 });
    passSeconds(100);
    me('game.friendHandler.reqFriendData', {});
    expect(friendsOf(player)).toEqual(others);

    friends.length = 0;
    player.record.accept_message = 0;
    me('game.friendHandler.addFriend', { friend_id: home });
    passSeconds(100);
    me('game.friendHandler.reqFriendData', {});
    passSeconds(600);
    const [family] = Object.values(me('game.friendHandler.reqFriendRoom', {}).reply.data!);
    expect(family).toMatchObject({ user: { id: home }, message: [] });
  });

  test('is friendly, but not every day and never twice', async () => {
    const { me, player, passSeconds } = await neighbours(false);
    const heard = { requests: 0, gifts: 0, notes: 0 };
    me('game.friendHandler.addFriend', { friend_id: home });
    for (let day = 0; day < 12; day++) {
      for (let hours = 0; hours < 24; hours += 3) {
        me('game.friendHandler.reqFriendData', {});
        passSeconds(3 * 3600);
      }
      const { requests, friends } = friendState.of(player);
      heard.requests = Math.max(heard.requests, requests.length);
      heard.gifts += friends.filter(({ get_gift }) => get_gift).length;
      for (const friend of friends) friend.get_gift = 0;
    }
    expect(heard.requests).toBe(1);
    expect(heard.gifts).toBeGreaterThan(0);
    expect(heard.gifts).toBeLessThan(6);
  });

  test('can’t be played by anybody', async () => {
    const { world } = await neighbours(false);
    expect(world.players.byId(home)?.record.account).toBe('');
  });
});
