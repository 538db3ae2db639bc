/*
 * Plays the life-task routes through a test player and checks which tasks are listed, announced,
 * paid and refused. The helpers pick their rows from the real `grow_task` table, so ids and
 * rewards follow the content instead of being written out here. Tests set the player's record,
 * buildings or work slots directly and then ask a route, since the server works out a task's state
 * from those. Where a push is expected, the list is asked for beforehand, so that what comes later
 * stems from the change.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { BuildType } from '#protocol/enums/BuildType';
import { ItemType } from '#protocol/enums/ItemType';
import { LifeTaskType } from '#protocol/enums/LifeTaskType';
import { TaskState } from '#protocol/enums/TaskState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { LifeTaskRecord } from '#protocol/routes/staskHandler';
import { countFriendActivity, keepWorkLevels } from '../state/lifeTasks';
import { buildOf } from '../state/room';
import { workState } from '../state/work';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

const REWARD = 'game.staskHandler.reqGetReward';

/**
 * The reply holds the tasks in an object, so only its values are taken, in the order of its keys.
 */
const tasksOf = ({ ask }: TestPlayer): LifeTaskRecord[] =>
  Object.values(ask('game.staskHandler.reqStaskData', {}).reply.data!);
/**
 * The `!` relies on every task the server names having a row in `grow_task`.
 */
const places = (tasks: LifeTaskRecord[]) => tasks.map((task) => tables.grow_task.get(task.stask_id)!.number);
/**
 * Without a third argument the plain reward is claimed, which is what `double` 1 stands for.
 */
const claim = ({ ask }: TestPlayer, task_id: number, double = 1) => ask(REWARD, { task_id, double });

/** The tasks of a stage's place. */
const chain = (stage: number, type: LifeTaskType, way = 1) =>
  tables.grow_task.filter((row) => row.stage_id === stage && row.type === type && row.way === way);
/**
 * The order of rows in the table is taken as the order of the chain, so the second row is the task
 * that follows the first.
 */
const [firstLevels, secondLevels] = chain(1, LifeTaskType.ATTR);
/**
 * Way 2 is the chain whose rewards are refused without `pass_check`.
 */
const [passLevels] = chain(1, LifeTaskType.ATTR, 2);
/** Enough for every level that the first stage asks for. */
const able = { wisdom: 1e5, physical: 1e5, taste: 1e5 };

test('every place begins with its first task, in each stage that he has reached', async () => {
  const tasks = tasksOf(await testPlayer({ stage: 2, exp: 800 }));
  // Sixteen places are expected in ascending order, 1 to 16; a task that came twice or a place
  // left out would break the comparison.
  expect(places(tasks)).toEqual(Array.from({ length: 16 }, (_, index) => index + 1));
});

test.each([
  {
    kind: LifeTaskType.ROOM,
    // The task looks at several buildings, so each one of type 1 in the first stage is raised, not
    // just one.
    act: ({ player }: TestPlayer) => {
      for (const row of tables.decorate_type.filter(({ stage_id, type }) => stage_id === 1 && type === 1))
        buildOf(player, row.build_id)!.lv = 5;
    },
  },
  {
    kind: LifeTaskType.BUY_GIFT,
    act: ({ player }: TestPlayer) => {
      const gift = tables.decorate_type.find((row) => row.stage_id === 1 && row.type === BuildType.Gift)!;
      buildOf(player, gift.build_id)!.buy = 3;
    },
  },
  {
    kind: LifeTaskType.WORK,
    // The work data is asked for first because the next line takes the first slot as present.
    act: ({ player, ask }: TestPlayer) => {
      ask('game.workHandler.reqWorkData', {});
      workState.of(player).slots[0]!.lv = 20;
    },
  },
  { kind: LifeTaskType.ATTR, act: ({ player }: TestPlayer) => Object.assign(player.record, able) },
])('what he has reached is told with the next answer: kind $kind', async ({ kind, act }) => {
  const game = await testPlayer();
  // Lowered before the first listing, so that this building cannot already fulfil a task when the
  // list is told.
  buildOf(game.player, 10001)!.lv = 0;
  // The first listing tells the state before the act. Without it, the later pushes could contain
  // tasks that the act has nothing to do with.
  tasksOf(game);
  act(game);
  // This route has nothing to do with life tasks; it shows that news of them travels with whatever
  // is asked next.
  const { pushes } = game.ask('game.workHandler.reqGetMoney', {});
  // Pushes are pairs of route and payload, so the route filters and the payload is kept.
  const told = pushes.filter(([route]) => route === 'onStaskData').map(([, task]) => task as LifeTaskRecord);
  const [task] = chain(1, kind);
  expect(told).toContainEqual(expect.objectContaining({ stask_id: task!.id, received: TaskState.Available }));
  // `every` is true for an empty list as well, so this line means something only because the one
  // before has found a task.
  expect(told.every(({ type }) => type === kind)).toBe(true);
  // Nothing has changed since, so the same task must not be told a second time.
  const again = game.ask('game.workHandler.reqGetMoney', {}).pushes;
  expect(again.filter(([route]) => route === 'onStaskData')).toEqual([]);
});

test('a reward comes once, twice as much for a film, and the next task follows', async () => {
  // Flowers and money start at 0, so that what the record shows afterwards is what the claim has
  // brought.
  const game = await testPlayer({ ...able, flower: 0, money: 0 });
  tasksOf(game);
  const { reply, pushes } = claim(game, firstLevels!.id, 2);
  expect(reply.cur_road_blocks).toMatchObject({ stask_id: firstLevels!.id, received: TaskState.Received });
  // Rewards are parted by `_` and their numbers by `:`, and the third number of each is the
  // amount. A text such as `1:0:5_2:0:60` would yield 5 and 60.
  const [[, , flowers], [, , seconds]] = firstLevels!.reward.split('_').map((part) => part.split(':').map(Number)) as [
    number[],
    number[],
  ];
  expect(game.player.record).toMatchObject({ flower: 2 * flowers! });
  // The second amount is turned into money by way of the income, so only a lower bound is checked
  // here, while the flowers must match exactly.
  expect(game.player.record.money).toBeGreaterThanOrEqual(2 * seconds!);
  expect(pushes).toContainEqual(['onStaskData', expect.objectContaining({ stask_id: secondLevels!.id })]);

  // The record is changed in place, so a deep copy is needed to compare with later.
  const after = structuredClone(game.player.record);
  expect(claim(game, firstLevels!.id, 2).reply.code).not.toBe(200);
  expect(game.player.record).toEqual(after);
});

test.each<{ name: string; task: number; double?: number; record?: Partial<PlayerRecord> }>([
  { name: 'that is not done', task: firstLevels!.id, record: { wisdom: 0 } },
  { name: 'that follows one under way', task: secondLevels!.id },
  { name: 'for more than it offers', task: firstLevels!.id, double: 50 },
  { name: 'for less than nothing', task: firstLevels!.id, double: -1 },
  { name: 'that wants the pass', task: passLevels!.id },
  { name: 'of a stage to come', task: chain(2, LifeTaskType.ATTR)[0]!.id },
  { name: 'that there is none of', task: 99_999 },
])('a task $name brings nothing', async ({ task, double, record }) => {
  // `record` is spread last and so wins over `able`: the first case sets wisdom back to 0 while
  // the others stay able to finish their tasks.
  const game = await testPlayer({ ...able, ...record });
  const before = structuredClone(game.player.record);
  // Just the refusal matters here, not its code. The unchanged record below proves that nothing
  // was paid before the refusal.
  expect(claim(game, task, double).reply.code).not.toBe(200);
  expect(game.player.record).toEqual(before);
});

test('with the pass he gets an outfit, and a box is opened as it comes', async () => {
  const game = await testPlayer({ ...able, pass_check: 1, chip: 0 });
  // The second number of an outfit's reward is the id of the outfit.
  const outfit = Number(passLevels!.reward.split(':')[1]);
  expect(claim(game, passLevels!.id).pushes).toContainEqual([
    'onClothes',
    expect.objectContaining({ clothes_id: outfit, own: 1 }),
  ]);
  const [box] = chain(1, LifeTaskType.ROOM, 2);
  // Guards the choice of row: should the content put another reward here, the test fails at this
  // line and not at the chips.
  expect(box!.reward).toContain(String(ItemType.BOX));
  for (const row of tables.decorate_type.filter(({ stage_id, type }) => stage_id === 1 && type === 1))
    buildOf(game.player, row.build_id)!.lv = 5;
  expect(claim(game, box!.id).reply.code).toBe(200);
  // Chips began at 0, so any at all show that the contents of the box were handed out with the
  // claim.
  expect(game.player.record.chip).toBeGreaterThan(0);
});

test('what a stage has left undone is too late, but for levels', async () => {
  const tasks = tasksOf(await testPlayer({ stage: 2, exp: 800 })).filter(({ stage }) => stage === 1);
  // Each task is reduced to whether it asks for attributes and to its state.
  const states = tasks.map(({ type, received }) => [type === LifeTaskType.ATTR, received]);
  // Arrays in a set are compared by identity, so each pair is turned into text first, as in
  // `true,` followed by the state. Attribute tasks of the old stage stay under way; the rest have
  // run out.
  expect(new Set(states.map(String))).toEqual(new Set([`true,${TaskState.Process}`, `false,${TaskState.OutTime}`]));
});

test('what he did in a stage still counts when he has left it', async () => {
  const game = await testPlayer({ stage: 2, exp: 800 });
  game.ask('game.workHandler.reqWorkData', {});
  workState.of(game.player).slots[0]!.lv = 50;
  // Both functions need a context, which `world.run` supplies outside of a route.
  game.world.run(game.player, 'work and friends', (context) => {
    for (let times = 0; times < 3; times++) countFriendActivity(context);
    // The levels have to be kept while the record still says stage 2; after the change below they
    // would no longer be noted for that stage.
    keepWorkLevels(context);
    return {};
  });
  game.player.record.stage = 3;
  game.ask('game.workHandler.reqWorkData', {});
  const done = tasksOf(game).filter(({ stage, received }) => stage === 2 && received === TaskState.Available);
  expect(new Set(done.map(({ type }) => type))).toEqual(new Set([LifeTaskType.WORK, LifeTaskType.FRIEND_ACTIVE]));
  // The second task can be claimed only once the first is rewarded, so the two claims must come in
  // this order.
  const [first, second] = chain(2, LifeTaskType.WORK);
  expect(claim(game, first!.id).reply.code).toBe(200);
  expect(claim(game, second!.id).reply.code).toBe(200);
});
