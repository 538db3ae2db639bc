import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { FragmentGetType } from '#protocol/enums/FragmentGetType';
import { ItemType } from '#protocol/enums/ItemType';
import { ResultCode } from '#protocol/ResultCode';
import { hasPost } from '../state/events';
import { findHolidayPiece, puzzleState } from '../state/puzzles';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';
import { dayOf } from '../world/ServerClock';

const FIRST_DAY = new Date(2021, 1, 11, 12).getTime();
const PHOTO = 1;

async function holiday() {
  const game = await testPlayer({ flower: 0 });
  game.world.clock.set(FIRST_DAY);
  game.ask('game.activityHandler.reqActivityData', {});
  const pieces = puzzleState.of(game.player).pieces[PHOTO];
  const compose = (fragment: number) => game.ask('game.activityHandler.reqCompose', { pid: PHOTO, fragment });
  return { ...game, pieces, compose };
}

test('nine pieces make a photo, and the photo brings its gift once', async () => {
  const { ask, player, pieces, compose } = await holiday();
  const { illustration_id } = tables.puzzle_activity.get(PHOTO)!;
  const photoPost = tables.illustration_type.get(illustration_id)!.event_friends_id;
  expect(compose(1).reply.code).not.toBe(200);
  for (const piece of Object.values(pieces)) piece.num = 1;
  for (let place = 1; place < 9; place++) expect(compose(place).reply.code).toBe(200);
  const claim = () => ask('game.activityHandler.reqReward', { pid: PHOTO, channel: 9 });
  expect(claim().reply.code).toBe(400);
  expect(compose(9).pushes).toContainEqual(['onActivity', { pid: PHOTO, complete: 1, reward: 0, sub: 0 }]);
  const { reply, pushes } = claim();
  expect(pushes).toContainEqual(['onActivity', { pid: PHOTO, complete: 1, reward: 1, sub: 0 }]);
  expect(pushes.filter(([route]) => route === 'onCard')).toMatchObject([['onCard', { num: 2 }]]);
  expect(reply).toEqual({ code: 200, type: ItemType.LSF, num: 100 });
  expect(claim().reply.code).toBe(400);
  expect(player.record).toMatchObject({ flower: 80, lsf_num: 100 });
  expect(hasPost(player, photoPost)).toBe(true);
});

test('a piece that was offered goes to one friend, and only while the giver has it', async () => {
  const { ask, world, player, pieces } = await holiday();
  pieces[3].num = 2;
  const friend = world.players.create('friend', Math.floor(FIRST_DAY / 1000));
  const fetch = () =>
    world.answer(friend, 'game.activityHandler.getGive', { pid: PHOTO, fragment: 3, other: player.id }).reply as {
      code: number;
    };
  expect(fetch().code).not.toBe(200);
  ask('game.activityHandler.readyGive', { pid: PHOTO, fragment: 3 });
  expect(fetch().code).toBe(200);
  expect(fetch().code).not.toBe(200);
  expect(pieces[3].num).toBe(1);
  expect(puzzleState.of(friend).pieces[PHOTO][3].num).toBe(1);
});

test('who is asked for a piece gives one that he has, to somebody else', async () => {
  const { ask, world, player, pieces } = await holiday();
  const friend = world.players.create('friend', Math.floor(FIRST_DAY / 1000));
  const give = (other: number) => ask('game.activityHandler.otherAsk', { pid: PHOTO, fragment: 3, other }).reply.code;
  expect(give(friend.id)).toBe(400);
  pieces[3].num = 1;
  expect([player.id, 77, friend.id, friend.id].map(give)).toEqual([400, 400, 200, 400]);
  expect([pieces[3].num, puzzleState.of(friend).pieces[PHOTO][3].num]).toEqual([0, 1]);
});

test('films bring five pieces a day, of photos whose day has come', async () => {
  const { ask, passSeconds, pieces } = await holiday();
  const watch = (pid: number) => ask('game.activityHandler.getFragment', { pid, fragment: 4 }).reply.code;
  expect([2, 1, 1, 1, 1, 1, 1].map(watch)).toEqual([400, 200, 200, 200, 200, 200, 400]);
  passSeconds(86_400);
  expect([watch(2), pieces[4].num]).toEqual([200, 5]);
  const { pushes } = ask('game.activityHandler.getFragment', { pid: 1, fragment: 4 });
  expect(pushes).toEqual([
    ['onNewYear', { data: { pid: 1, fragment: 4, num: 6, compose: 0 }, type: FragmentGetType.Ad }],
  ]);
});

test('a photo whose day is still to come can be looked forward to once', async () => {
  const { ask } = await holiday();
  const remind = () => ask('game.activityHandler.reqSub', { pid: 2 });
  expect(remind().pushes).toEqual([['onActivity', { pid: 2, complete: 0, reward: 0, sub: 1 }]]);
  expect(remind().reply.code).toBe(ResultCode.HasSubscribe);
});

const find = ({ world, player }: TestPlayer) =>
  world.run(player, 'find', (context) => {
    findHolidayPiece(context);
    return {};
  });

test('ten pieces are found in a day, for one photo after the other', async () => {
  const game = await holiday();
  const { pieces } = puzzleState.of(game.player);
  const found = (pid: number) => Object.values(pieces[pid]).reduce((sum, { num }) => sum + num, 0);
  game.world.clock.pass(2 * 24 * 3_600_000);
  find(game);
  expect([found(1), found(2)]).toEqual([1, 0]);
  for (const piece of Object.values(pieces[1])) piece.compose = 1;
  for (let i = 0; i < 14; i++) find(game);
  expect([found(1), found(2) + found(3)]).toEqual([1, 9]);
});

test.each(tables.activity_time)('on $name, who plays every day finds all photos without friends', async (row) => {
  const game = await testPlayer();
  for (let day = row.start_time; day <= row.end_time; day = nextDay(day)) {
    game.world.clock.set(dateOf(day).getTime());
    for (let i = 0; i < 9; i++) find(game);
  }
  const { pieces } = puzzleState.of(game.player);
  const photos = tables.puzzle_activity.filter(({ activity_id }) => activity_id === row.id);
  const isFound = ({ id }: { id: number }) => Object.values(pieces[id]).every(({ num }) => num > 0);
  expect(photos.filter(isFound)).toHaveLength(photos.length);
});

const dateOf = (day: number) => new Date(Math.floor(day / 10_000), (Math.floor(day / 100) % 100) - 1, day % 100, 12);

function nextDay(day: number): number {
  const date = dateOf(day);
  date.setDate(date.getDate() + 1);
  return Number(dayOf(date));
}

test('next year, a photo whose gift was fetched can be put together anew', async () => {
  const game = await holiday();
  const { ask, world, player } = game;
  const photo = () => ask('game.activityHandler.reqActivityData', {}).reply.data?.[PHOTO];
  Object.assign(puzzleState.of(player).photos[PHOTO], { complete: 1, reward: 1 });
  for (const piece of Object.values(game.pieces)) piece.compose = 1;
  world.clock.pass(24 * 3_600_000);
  expect(photo()).toMatchObject({ complete: 1, reward: 1 });
  // The next New Year's Eve.
  world.clock.set(new Date(2022, 0, 31, 12).getTime());
  expect(photo()).toMatchObject({ complete: 0, reward: 0 });
  find(game);
  expect(Object.values(puzzleState.of(player).pieces[PHOTO]).filter(({ num }) => num)).toHaveLength(1);
});

test('before its day a photo takes no piece', async () => {
  const { ask, player } = await holiday();
  puzzleState.of(player).pieces[2][1].num = 1;
  expect(ask('game.activityHandler.reqCompose', { pid: 2, fragment: 1 }).reply.code).not.toBe(200);
});

test('a piece that was offered and then used is nobody else’s, also when another one comes', async () => {
  const { ask, world, player, pieces, compose } = await holiday();
  pieces[3].num = 1;
  ask('game.activityHandler.readyGive', { pid: PHOTO, fragment: 3 });
  compose(3);
  pieces[3].num = 1;
  const friend = world.players.create('friend', Math.floor(FIRST_DAY / 1000));
  const { reply } = world.answer(friend, 'game.activityHandler.getGive', { pid: PHOTO, fragment: 3, other: player.id });
  expect(reply).toEqual({ code: 400 });
});

test.each(['__proto__', 'constructor', -1, 99])('there is no photo %s', async (pid) => {
  const { ask } = await holiday();
  const photo = { pid: pid as number, fragment: 1 };
  expect(ask('game.activityHandler.reqSub', photo).reply.code).toBe(400);
  expect(ask('game.activityHandler.readyGive', photo).reply.code).toBe(400);
  expect(Object.keys(Object.prototype)).toEqual([]);
});
