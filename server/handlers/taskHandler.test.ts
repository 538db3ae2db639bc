/*
 * Checks which daily tasks are given, which deeds count for them and how they are paid.
 * `playerWithTasks` draws the day's tasks and sets their progress by hand, so the tests of rewards
 * need not do the deeds. The table `deeds` ties each kind of task to an action and serves two
 * tests: one that each action counts, and one that no kind in the content lacks an action.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { EnergyState } from '#protocol/enums/EnergyState';
import { PaidWith } from '#protocol/enums/PaidWith';
import { dailyTaskState } from '../state/dailyTasks';
import { workIncome } from '../state/work';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

/** Begins the day with its own tasks, then makes the first of them as far done as given. */
async function playerWithTasks(...done: number[]): Promise<TestPlayer> {
  const solo = await testPlayer();
  // The tasks must be asked for first; until then the state may hold nothing whose progress could
  // be set.
  solo.ask('game.taskHandler.reqTaskData', {});
  dailyTaskState.of(solo.player).forEach((task, i) => {
    // The condition is stored as text and has to become a number before it is multiplied.
    const target = Number(tables.daily_task_type.get(task.task_id)!.task_condition);
    // `done` holds shares of the target, and a missing share counts as 0. Rounding down keeps 0.9
    // below any target: 10 gives 9, and 1 gives 0.
    task.num = Math.floor(target * (done[i] ?? 0));
  });
  return solo;
}

test('a day brings five different things to do, each of which can be done', async () => {
  const { player } = await playerWithTasks();
  const kinds = dailyTaskState.of(player).map(({ task_id }) => tables.daily_task_type.get(task_id)!.task_type);
  // A set drops duplicates, so a size of 5 means that no two tasks are of the same kind.
  expect(new Set(kinds).size).toBe(5);
});

test('nobody is asked for what he hasn’t been shown yet', async () => {
  const { ask, passSeconds } = await testPlayer({ guide_func: 0 });
  // Twelve days give twelve draws, as a single one might miss the unwanted kinds by luck.
  for (let day = 0; day < 12; day++) {
    const tasks = Object.values(ask('game.taskHandler.reqTaskData', {}).reply.data!);
    const kinds = tasks.map(({ task_id }) => tables.daily_task_type.get(task_id)!.task_type);
    const { PlayerPkTimes, TurntableNum, OutNum } = DailyTaskType;
    // Number and unwanted kinds are compared together, so an empty list of tasks cannot pass for a
    // good one.
    expect([kinds.length, kinds.filter((kind) => [PlayerPkTimes, TurntableNum, OutNum].includes(kind))]).toEqual([
      5,
      [],
    ]);
    passSeconds(86_400);
  }
});

test('a new life has tasks that a newborn can do, on its first day too', async () => {
  const { ask } = await testPlayer({ exp: 3000, stage: 4 });
  // Draws tasks for the old life first. The restart must replace them, though the day is still the
  // same.
  ask('game.taskHandler.reqTaskData', {});
  expect(ask('game.userHandler.restart', {}).reply.code).toBe(200);
  const tasks = Object.values(ask('game.taskHandler.reqTaskData', {}).reply.data!);
  // All five rows belong to stage 1, and none to stage 4, where the old life stood.
  expect(tasks.map(({ task_id }) => tables.daily_task_type.get(task_id)!.stage_id)).toEqual([1, 1, 1, 1, 1]);
});

/**
 * Each `act` returns the answer to its last question, since that is the one whose pushes must hold
 * the progress.
 */
const deeds: { name: string; kind: DailyTaskType; act: (solo: TestPlayer) => { pushes: unknown[] } }[] = [
  {
    name: 'a swept floor',
    kind: DailyTaskType.CleanCount,
    act: ({ ask }) => ask('game.userHandler.reqCleanGarbage', { id: 101 }),
  },
  {
    name: 'an advertisement',
    kind: DailyTaskType.AdTimes,
    act: ({ ask }) => ask('game.taskHandler.addAdvTask', {}),
  },
  {
    name: 'a short rest',
    kind: DailyTaskType.RecoverEnergy,
    act: ({ ask }) =>
      ask('game.userHandler.sysEnergyState', { state: EnergyState.QukickRecover, type: PaidWith.Nothing }),
  },
  {
    name: 'a turn of the wheel',
    kind: DailyTaskType.TurntableNum,
    act: ({ ask }) => ask('game.userHandler.beginTurn', {}),
  },
  {
    name: 'an outing',
    kind: DailyTaskType.OutNum,
    act: ({ ask, player }) => {
      // The outing is already over by its `out_time`, so it can be ended without waiting.
      Object.assign(player.record, { out_id: 1, out_time: 1 });
      return ask('game.userHandler.reqOutOver', {});
    },
  },
  {
    name: 'a challenge',
    kind: DailyTaskType.PlayerPkTimes,
    act: ({ ask }) => {
      ask('game.cardHandler.reqBeginPK', { id: 101 });
      return ask('game.cardHandler.reqWinPK', { bid: 101, type: 0, double: 1 });
    },
  },
  {
    name: 'a teacher who comes in time',
    kind: DailyTaskType.StudyRateTime,
    act: ({ ask, player, world }) => {
      // The lesson begins at this very moment, which is what makes the teacher come in time.
      Object.assign(player.record, { learn_id: 20003, learn_exp: 9, learn_time: world.clock.now() });
      return ask('game.roomHandler.reqSetLearnBuff', { type: PaidWith.Nothing });
    },
  },
  {
    name: 'what work has brought',
    kind: DailyTaskType.GetMoney,
    act: ({ ask, passSeconds }) => {
      // The job has to be raised before the minute passes, or the minute may bring nothing to
      // collect.
      ask('game.workHandler.reqAddWorkLv', { work_id: 1 });
      passSeconds(60);
      return ask('game.workHandler.reqGetMoney', {});
    },
  },
];

test.each(deeds)('$name counts for the task that asks for it, and the player sees it', async ({ kind, act }) => {
  const solo = await playerWithTasks();
  // Prepares what the deeds need: money for the job, something to sweep, and energy low enough for
  // a rest to make sense.
  Object.assign(solo.player.record, { money: 1e6, garbage_num: 1, energy_num: 5 });
  const row = tables.daily_task_type.findLast(({ task_type, stage_id }) => task_type === kind && stage_id === 1)!;
  // Puts this one task in place of those drawn, so that the test does not depend on whether the
  // draw contained its kind.
  dailyTaskState.set(solo.player, [{ type: 1, task_id: row.id, num: 0, received: 0 }]);
  // For money the progress is the amount earned, which depends on the income; each other deed
  // counts as exactly 1.
  const num = kind === DailyTaskType.GetMoney ? expect.any(Number) : 1;
  expect(act(solo).pushes).toContainEqual(['onTaskData', { type: 1, task_id: row.id, num, received: 0 }]);
});

test('for every kind of task there is a deed that counts', () => {
  const counted = deeds.map(({ kind }) => kind);
  const others = tables.daily_task_type.filter(({ task_type }) => !counted.includes(task_type));
  // Descriptions are compared with an empty set instead of a number, so a failure names the kinds
  // that have no deed.
  expect(new Set(others.map(({ desc }) => desc))).toEqual(new Set());
});

// Five tasks are given a day, so type 6 belongs to none of them.
test.each([
  { name: 'a finished task', done: 1, type: 1, isPaid: true },
  { name: 'an unfinished one', done: 0.9, type: 1, isPaid: false },
  { name: 'one that nobody gave', done: 1, type: 6, isPaid: false },
])('$name: paid once or never', async ({ done, type, isPaid }) => {
  const { ask, player, world } = await playerWithTasks(done);
  const { reply, pushes } = ask('game.taskHandler.reqGetDayReward', { type });
  // The result is compared with `isPaid` so that one body serves paid and refused cases alike.
  expect(reply.code === 200).toBe(isPaid);
  if (isPaid) {
    // In these rewards the second number is a span of seconds, paid as that many seconds of
    // income.
    const [, seconds] = tables.daily_task_type.get(reply.cur_road_blocks!.task_id)!.reward.split(':').map(Number);
    // The income can only be worked out with a context, so the check itself runs inside
    // `world.run`.
    world.run(player, 'income', (context) => {
      expect(pushes).toContainEqual(['onUserAttr', { 10001: Math.floor(seconds! * workIncome(context)) }]);
      return {};
    });
  }
  const { money } = player.record;
  // Asked again in each case: the paid task must not pay twice, and the others must still be
  // refused.
  expect(ask('game.taskHandler.reqGetDayReward', { type }).reply.code).not.toBe(200);
  expect(player.record.money).toBe(money);
});

test.each([
  { name: 'all tasks done', done: [1, 1, 1, 1, 1], flowers: 20 },
  { name: 'one missing', done: [1, 1, 1, 1, 0], flowers: 0 },
])('$name: $flowers flowers, once a day', async ({ done, flowers }) => {
  const { ask, player, passSeconds } = await playerWithTasks(...done);
  const before = player.record.flower;
  // The first answer is left unchecked because it differs between the cases; the count of flowers
  // below covers it.
  ask('game.taskHandler.reqGetReward', {});
  expect(ask('game.taskHandler.reqGetReward', {}).reply.code).not.toBe(200);
  expect(player.record.flower).toBe(before + flowers);
  passSeconds(24 * 3600);
  // The new day has cleared `daily_task`, so this refusal comes from the new tasks, which are
  // still undone.
  expect(ask('game.taskHandler.reqGetReward', {}).reply.code).not.toBe(200);
  expect(player.record.daily_task).toBe(0);
});

test('a day without tasks brings no flowers', async () => {
  const { ask, player } = await playerWithTasks();
  // With no tasks, `every` would call them all done, so the handler needs its own check for an
  // empty list.
  dailyTaskState.set(player, []);
  expect(ask('game.taskHandler.reqGetReward', {}).reply.code).not.toBe(200);
});
