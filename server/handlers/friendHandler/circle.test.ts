import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { LifeTaskType } from '#protocol/enums/LifeTaskType';
import { addPost } from '../../state/events';
import { friendState } from '../../state/friends';
import { testPlayer } from '../../testing/testPlayer';

const NOT_GRANTED = 400;
const NID = 141;
const OTHER = 142;
const asFriend = (friend_id: number) => ({ friend_id, get_gift: 0, give_gift: 0, see_message: 0 });

/** Two friends, of whom one has posted something. */
async function withPost() {
  const game = await testPlayer();
  const { player, world, ask } = game;
  const friend = world.players.create('friend', 1, { name: '隔壁' });
  friendState.of(player).friends.push(asFriend(friend.id));
  friendState.of(friend).friends.push(asFriend(player.id));
  world.run(player, 'test', (context) => {
    addPost(context, NID);
    return {};
  });
  const write = (message: string, nid = NID, type = 0) => ask('game.friendHandler.addEventMsg', { nid, type, message });
  const like = (value: number, nid = NID) => ask('game.friendHandler.addEventLike', { nid, like: value });
  return { ...game, friend, write, like };
}

type Circle = Awaited<ReturnType<typeof withPost>>;

test('friends see what is liked and said, until it is taken back', async () => {
  const { world, player, friend, write, like } = await withPost();
  const seenByFriend = () => {
    const { reply } = world.answer(friend, 'game.friendHandler.reqFriendRoom', {});
    return (reply as { circle: Record<string, Record<string, object>> }).circle[NID]?.[player.id];
  };
  const now = Math.floor(world.clock.now() / 1000);
  expect(like(1).reply).toMatchObject({ code: 200, data: { nid: NID, uid: player.id, like_time: now } });
  expect(write('真像他爸！').reply.data).toMatchObject({ message: '真像他爸！', msg_time: now });
  expect(seenByFriend()).toMatchObject({ like_time: now, message: '真像他爸！' });
  like(0);
  expect(write('', NID, 1).reply.data).toMatchObject({ message: '', msg_time: 0 });
  expect(seenByFriend()).toMatchObject({ like_time: 0, message: '' });
});

test.each([
  { what: 'a like', route: 'onFriendAddLike', say: ({ like }: Circle) => like(1) },
  { what: 'a word', route: 'onFriendAddMessage', say: ({ write }: Circle) => write('真像他爸！') },
  { what: 'a word that is taken back', route: 'onFriendDelMessage', say: ({ write }: Circle) => write('', NID, 1) },
])('friends who play hear of $what at once', async ({ route, say }) => {
  const circle = await withPost();
  const body = expect.objectContaining({ nid: NID, uid: circle.player.id });
  expect(say(circle).pushes).toContainEqual([route, body]);
});

test('a like and a word are company for friends, each once', async () => {
  const { player, ask, write, like } = await withPost();
  player.record.stage = 2;
  const company = () =>
    Object.values(ask('game.staskHandler.reqStaskData', {}).reply.data!).find(
      ({ type }) => type === LifeTaskType.FRIEND_ACTIVE,
    )?.num;
  for (const say of [() => like(1), () => like(0), () => like(1), () => write('真像他爸！')]) say();
  write('', NID, 1);
  write('也像他妈！');
  expect(company()).toBe(2);
  friendState.of(player).friends = [];
  like(0);
  like(1);
  expect(company()).toBe(2);
});

test('families next door like what is posted, and one of them answers', async () => {
  const { player, world, passSeconds, ask, write } = await withPost();
  for (const home of [101, 102, 103, 201]) friendState.of(player).friends.push(asFriend(home));
  world.run(player, 'test', (context) => {
    addPost(context, OTHER);
    return {};
  });
  const said = () => Object.values(ask('game.friendHandler.reqFriendRoom', {}).reply.circle?.[OTHER] ?? {});
  expect(said()).toEqual([]);
  passSeconds(30 * 60);
  expect(said().filter(({ like_time }) => like_time).length).toBeGreaterThan(1);
  expect(said().filter(({ message }) => message).length).toBe(1);
  write('谢谢大家！', OTHER);
  passSeconds(5 * 60);
  expect(said().filter(({ message }) => message).length).toBe(3);
});

describe('nothing is written', () => {
  test.each([
    { name: 'without words', message: '' },
    { name: 'of ten thousand letters', message: '好'.repeat(10_000) },
    { name: 'with markup', message: '<b>好看</b>' },
    { name: 'with a bad word', message: '你这个笨蛋' },
    { name: 'under a post that is not there', message: '好看', nid: 846 },
    { name: 'under a match', message: '好看', nid: 101 },
  ])('$name', async ({ message, nid }) => {
    const { write, player } = await withPost();
    const before = structuredClone(player.sections);
    expect(write(message, nid).reply.code).toBe(NOT_GRANTED);
    expect(player.sections).toEqual(before);
  });
});

test('only posts can be liked, and only once', async () => {
  const { like } = await withPost();
  for (const [value, nid] of [
    [1, 846],
    [2, NID],
    [-1, NID],
  ] as const)
    expect(like(value, nid).reply.code).toBe(NOT_GRANTED);
});

test('every post has a text, and every photo a picture', () => {
  for (const row of tables.event_condition.filter(({ type }) => type === 3)) {
    const post = tables.circle_of_friends.get(row.event_type_id);
    expect(post?.text, `event ${row.id}`).toBeTruthy();
    if (row.id > 1000) expect(post?.image).toBeTruthy();
  }
});
