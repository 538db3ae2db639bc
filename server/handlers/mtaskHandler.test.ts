import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { TaskState } from '#protocol/enums/TaskState';
import type { MainTaskRecord } from '#protocol/routes/mtaskHandler';
import { addPost } from '../state/events';
import { friendState } from '../state/friends';
import { buildOf } from '../state/room';
import { talentState } from '../state/talents';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

const tasksOf = ({ ask }: TestPlayer): MainTaskRecord[] =>
  Object.values(ask('game.mtaskHandler.reqMtaskData', {}).reply.data!);

const PHONE = 20003;
const POST = 141;

const deeds = [
  {
    name: 'a cot',
    kind: MainTaskType.BUY_ROOM,
    act: ({ ask }: TestPlayer) =>
      ask('game.roomHandler.reqAddBuildLv', { build_id: 10001, lv: 0, cost: 0, cost_type: PurchaseType.Coin }),
  },
  {
    name: 'a better paid smile',
    kind: MainTaskType.WORK_LV,
    act: ({ ask }: TestPlayer) => ask('game.workHandler.reqAddWorkLv', { work_id: 1 }),
  },
  {
    name: 'a toy phone',
    kind: MainTaskType.BUY_STUDY,
    act: ({ ask }: TestPlayer) =>
      ask('game.roomHandler.reqBuyLearn', { build_id: PHONE, cost: 9e9, cost_type: PurchaseType.Coin }),
  },
  {
    name: 'a study with it',
    kind: MainTaskType.USE_STUDY,
    act: ({ ask, player }: TestPlayer) => {
      Object.assign(buildOf(player, PHONE)!, { buy: 1, lv: 1 });
      return ask('game.roomHandler.reqBeginLearn', { build_id: PHONE, learn_exp: 0 });
    },
  },
  {
    name: 'a present',
    kind: MainTaskType.BUY_GIFT,
    act: ({ ask }: TestPlayer) =>
      ask('game.roomHandler.reqBuyExp', { build_id: 30001, type: 2, exp: 40, cost: 0, cost_type: PurchaseType.Coin }),
  },
  {
    name: 'a change of clothes',
    kind: MainTaskType.CHANGE_CLOTHES,
    act: ({ ask }: TestPlayer) => ask('game.clothesHandler.reqChangeClothes', { clothes_id: 10001 }),
  },
  {
    name: 'a turn of the wheel',
    kind: MainTaskType.TURNTABLE_TIMES,
    act: ({ ask }: TestPlayer) => ask('game.userHandler.beginTurn', {}),
  },
  {
    name: 'a family that was asked to be friends',
    kind: MainTaskType.SEND_ADD_FRIEND,
    act: ({ ask }: TestPlayer) => ask('game.friendHandler.addFriend', { friend_id: 101 }),
  },
  {
    name: 'a like',
    kind: MainTaskType.CIRCLE_LIKE,
    act: ({ ask }: TestPlayer) => ask('game.friendHandler.addEventLike', { nid: POST, like: 1 }),
  },
  {
    name: 'a comment',
    kind: MainTaskType.CIRCLE_COMMENT,
    act: ({ ask }: TestPlayer) => ask('game.friendHandler.addEventMsg', { nid: POST, type: 0, message: '真像他爸！' }),
  },
  {
    name: 'a match with a neighbour',
    kind: MainTaskType.PK_TIMES,
    act: ({ ask }: TestPlayer) => {
      ask('game.cardHandler.reqBeginPK', { id: 101 });
      return ask('game.cardHandler.reqWinPK', { bid: 101, type: 0, double: 1 });
    },
  },
];

test.each(deeds)('$name counts for the chain at once', async ({ kind, act }) => {
  const player = await testPlayer({ money: 1e6 });
  buildOf(player.player, 10001)!.lv = 0;
  player.world.run(player.player, 'post', (context) => ({ post: addPost(context, POST) }));
  const before = tasksOf(player);
  const { reply, pushes } = act(player);
  expect(reply.code).toBe(200);
  const told = pushes.filter(([route]) => route === 'onMtaskData').map(([, task]) => task as MainTaskRecord);
  expect(told.length).toBeGreaterThan(0);
  for (const task of told) {
    expect(task.type).toBe(kind);
    expect(task.num).toBe(before.find(({ task_id }) => task_id === task.task_id)!.num + 1);
  }
  expect(tasksOf(player)).toEqual(expect.arrayContaining(told));
});

test('whoever begins a second life with a house full of friends needs to ask nobody else', async () => {
  const player = await testPlayer();
  const askForFriends = () => tasksOf(player).find(({ type }) => type === MainTaskType.SEND_ADD_FRIEND)?.received;
  const friends = Array.from({ length: 20 }, (_, i) => ({
    friend_id: i + 1,
    get_gift: 0,
    give_gift: 0,
    see_message: 0,
  }));
  friendState.of(player.player).friends.push(...friends.slice(1));
  expect(askForFriends()).toBe(TaskState.Process);
  friendState.of(player.player).friends.push(friends[0]!);
  expect(askForFriends()).toBe(TaskState.Available);
});

test('for every kind of task there is a deed that counts', () => {
  const counted = deeds.map(({ kind }) => kind);
  const others = tables.mainline_task.filter(({ type }) => !counted.includes(type));
  expect(new Set(others.map(({ type }) => MainTaskType[type]))).toEqual(new Set());
});

describe('a reward', () => {
  const claim = ({ ask }: TestPlayer, task_id: number) => ask('game.mtaskHandler.reqGetReward', { task_id });

  test('is paid once, and more of it with a talent for it', async () => {
    const player = await testPlayer({ money: 0 });
    Object.assign(buildOf(player.player, 10001)!, { lv: 1 });
    const row = tables.specialty_train.find(({ specialty_id }) => specialty_id === SpecialtyId.MainTaskMoney)!;
    talentState.set(player.player, [{ sid: row.specialty_id, lv: row.lv, exp: 0 }]);
    const coins = Math.floor(300 * (1 + row.train_data / 100));
    const { reply, pushes } = claim(player, 1);
    expect(reply.cur_road_blocks).toMatchObject({ task_id: 1, order: 1, received: TaskState.Received });
    expect(pushes).toEqual([['onUserAttr', { 10001: coins }]]);
    expect(claim(player, 1).reply.code).not.toBe(200);
    expect(player.player.record.money).toBe(coins);
  });

  test('has to be earned first, in the stage that the child is in', async () => {
    const player = await testPlayer({ stage: 1 });
    const [unfinished] = tasksOf(player).filter(({ received }) => received === TaskState.Process);
    expect(claim(player, unfinished!.task_id).reply.code).not.toBe(200);
    expect(claim(player, 1001).reply.code).not.toBe(200);
  });
});
