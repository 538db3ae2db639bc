/*
 * Checks the step into the next stage by sending the request to a test player and reading what
 * comes back. `grownUp` makes a player for whom the step is due: last day reached, furniture at
 * level 5, schools passed. A test then spoils one condition or adds something to keep, asks, and
 * looks at the reply, the pushes, the record or the answers of later requests. Furniture, schools,
 * jobs, cat toys and finds live in state objects outside the record, so they must be set after the
 * player is made and before the step.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { BuildType } from '#protocol/enums/BuildType';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { ItemType } from '#protocol/enums/ItemType';
import { LifeTaskType } from '#protocol/enums/LifeTaskType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { admitted } from '#test/support/lastDay';
import { dailyTaskState } from '../../state/dailyTasks';
import { petItemState } from '../../state/petItems';
import { buildOf, roomOf } from '../../state/room';
import { schoolState } from '../../state/schools';
import { trashFindState } from '../../state/trashFinds';
import { workState } from '../../state/work';
import { testPlayer } from '../../testing/testPlayer';

const STAGE_UP = 'game.roomHandler.reqStageUp';
/**
 * The first row of the table for stage 2, which the step is expected to put into the first slot.
 */
const firstJob = tables.work_type.find((row) => row.stage_id === 2)!;

/** Somebody on the last day of a stage, whose furniture has this level. */
async function grownUp(
  stage: number,
  record: Partial<PlayerRecord> = {},
  { level = 5, hasTestPanel = false, schools = admitted(stage) } = {},
) {
  const exp = lastDayOfStage(tables.age_type, stage);
  // The given record is spread last, so a case can take back the exp or the change that makes the
  // step due.
  const game = await testPlayer({ stage, exp, if_change: GrowthChange.NextStage, ...record }, hasTestPanel);
  const furniture = tables.decorate_type.filter((row) => row.stage_id === stage && row.type === BuildType.Bedroom);
  // These are the rows that `isRoomComplete` looks at, so level 4 is enough to make the room
  // unfinished.
  for (const { build_id } of furniture) buildOf(game.player, build_id)!.lv = level;
  schoolState.set(game.player, schools);
  return game;
}

// Apart from the two granted rows, a row breaks a condition of the handler. 'Only a year is over'
// fails in `isDue`, since its change is 1 and not `NextStage`; stage 8 fails there because the
// step needs a stage below `MAX_STAGE`.
test.each([
  { name: 'all is done', stage: 1, isGranted: true },
  { name: 'the last day has not come', stage: 1, record: { if_change: 0, exp: 729 }, isGranted: false },
  { name: 'only a year is over', stage: 2, record: { if_change: 1, exp: 1095 }, isGranted: false },
  { name: 'furniture can still be improved', stage: 1, room: { level: 4 }, isGranted: false },
  { name: 'the tester leaves an unfinished room', stage: 1, room: { level: 4, hasTestPanel: true }, isGranted: true },
  { name: 'no school has admitted him', stage: 2, room: { schools: [] }, isGranted: false },
  { name: 'only a school for older children has', stage: 2, room: { schools: admitted(3) }, isGranted: false },
  { name: 'the child is out', stage: 2, record: { out_id: 1 }, isGranted: false },
  { name: 'the child is at a class', stage: 2, record: { bk_id: 1 }, isGranted: false },
  { name: 'there is no further stage', stage: 8, isGranted: false },
])('$name: granted $isGranted', async ({ stage, record, room, isGranted }) => {
  // Rows without `record` or `room` pass undefined here, which makes the defaults of `grownUp`
  // apply.
  const { ask, player } = await grownUp(stage, record, room);
  // The handler writes into the record in place, so without a deep copy both sides of the
  // comparison would be the same object and a refusal that changed something would go unnoticed.
  const before = structuredClone(player.record);
  const { reply } = ask(STAGE_UP, {});
  expect(reply.code === 200).toBe(isGranted);
  // The exp runs on across stages; it isn't counted from zero again. A refusal must leave the
  // whole record as it was.
  if (isGranted) expect(player.record).toMatchObject({ stage: stage + 1, exp: before.exp, if_change: 0 });
  else expect(player.record).toEqual(before);
});

test('he keeps what he has, and the new room begins with what everybody has', async () => {
  // The last three values are above zero on purpose, so that the zeros expected below can only
  // come from the reset.
  const own = { money: 777, flower: 12, wisdom: 400, close: 30, garbage_zhi: 8, cat_mei: 5, garbage_num: 9 };
  const { ask, player } = await grownUp(1, own);
  const { reply } = ask(STAGE_UP, {});
  // No time passes before the request, so paying the jobs adds nothing and 777 coins stay exactly
  // 777.
  expect(reply).toMatchObject({ stage: 2, money: 777, close: 30, garbage_zhi: 0, cat_mei: 0, garbage_num: 0 });
  expect(player.record).toMatchObject({ flower: 12, wisdom: 400, clothes_id: 20_001, garbage_num: 0 });
  expect(roomOf(player).every((build) => build.stage === 2)).toBe(true);
  const furniture = roomOf(player).filter((build) => build.type === BuildType.Bedroom);
  expect(furniture.every((build) => build.lv < 5)).toBe(true);
  // Nobody has asked for the work data, so the step itself must have put the new job into the
  // slot.
  expect(workState.of(player).slots[0]).toMatchObject({ stage: 2, work_id: firstJob.work_id });
});

test('what he knew, how hard he worked and how the family looked is remembered, and the cat comes along', async () => {
  const { ask, player } = await grownUp(2, { wisdom: 400, close: 0 });
  // The next line writes into the first slot, so the jobs are asked for beforehand.
  ask('game.workHandler.reqWorkData', {});
  // This 7 must come back below as `num` of the work task of stage 2. The handler keeps the levels
  // before it raises the stage and pays the new jobs.
  workState.of(player).slots[0]!.lv = 7;
  const { reply, pushes } = ask(STAGE_UP, {});
  expect(reply.close).toBeGreaterThan(0);
  // A push is a pair of route and body; what remains are the event numbers of the posts.
  const posts = pushes.filter(([route]) => route === 'onEvent').map(([, post]) => (post as EmergencyInfo).event_id);
  // The search is for the words "a cat" in the text, so the number in the handler must belong to a
  // post that tells of it.
  expect(posts.map((id) => tables.circle_of_friends.get(id)!.text).join()).toMatch(/一只猫/);
  // The attributes are filed under 2, the stage he left, which is why they are kept before the
  // stage is raised.
  expect(ask('game.attrHandler.reqAttrData', {}).reply.data).toMatchObject({ 2: { zhi: 400, zhi_b: 0 } });
  const tasks = Object.values(ask('game.staskHandler.reqStaskData', {}).reply.data!);
  expect(tasks.find(({ stage, type }) => stage === 2 && type === LifeTaskType.WORK)?.num).toBe(7);
});

test('what he has won for the cat is still there to play with', async () => {
  const { ask, player } = await grownUp(3);
  // One play has a different id in each stage. The stage is read at the moment of the call, so the
  // same name leads to the new id after the step.
  const numberOf = (name: string) =>
    tables.cat_inter.find((play) => play.inter_name === name && play.stage_id === player.record.stage)!.id;
  const left = (name: string) => ask('game.actHandler.reqActData', {}).reply.data![numberOf(name)]?.act_num ?? 0;
  // Stored under the id of stage 3. The 5 found below under the id of stage 4 shows that the
  // number moved along.
  petItemState.set(player, { [numberOf('梳毛')]: { act_id: numberOf('梳毛'), act_num: 5, act_use: 2 } });
  ask(STAGE_UP, {});
  expect([left('梳毛'), left('猫球')]).toEqual([5, 0]);
});

test('nobody is asked to pay for things from the old can, which he has outgrown', async () => {
  const { ask, player } = await grownUp(3);
  const kite = tables.out_item.find(({ stage_id }) => stage_id === 3)!;
  // One find from stage 3 lies in the can; the step must empty it.
  trashFindState.set(player, [{ id: 1, c_type: ItemType.OUT_ITEM, c_id: kite.id }]);
  ask(STAGE_UP, {});
  expect(Object.values(ask('game.cleanHandler.reqCleanData', {}).reply.data!)).toEqual([]);
});

test('the tasks of the new stage ask for what is done in it', async () => {
  const { ask, player } = await grownUp(1);
  // The outfit follows the current stage: 10001 before the step and 20001 after it.
  const actions = () => {
    ask('game.userHandler.beginTurn', {});
    ask('game.clothesHandler.reqChangeClothes', { clothes_id: player.record.stage * 10_000 + 1 });
  };
  const kinds = [MainTaskType.TURNTABLE_TIMES, MainTaskType.CHANGE_CLOTHES];
  const counts = () => {
    const tasks = Object.values(ask('game.mtaskHandler.reqMtaskData', {}).reply.data!);
    // Should the list hold several tasks of a kind, the last one counts.
    return kinds.map((kind) => tasks.findLast(({ type }) => type === kind)?.num);
  };
  actions();
  expect(counts()).toEqual([1, 1]);
  ask(STAGE_UP, {});
  // The old counts of 1 must not be carried into the new tasks.
  expect(counts()).toEqual([0, 0]);
  actions();
  expect(counts()).toEqual([1, 1]);
});

test('the day’s tasks are those of the new stage, beside what has been done already', async () => {
  const { ask, player } = await grownUp(1);
  ask('game.taskHandler.reqTaskData', {});
  const [done] = dailyTaskState.of(player);
  // Far more than a task could ask for, so this one counts as done and has to survive the renewal.
  done!.num = 1e9;
  ask(STAGE_UP, {});
  const tasks = Object.values(ask('game.taskHandler.reqTaskData', {}).reply.data!);
  const rows = tasks.map(({ task_id }) => tables.daily_task_type.get(task_id)!);
  // The finished task of stage 1 stays in front, and the four others are replaced by tasks of
  // stage 2.
  expect(rows.map(({ stage_id }) => stage_id)).toEqual([1, 2, 2, 2, 2]);
  // Five different task types among five tasks: the new ones don't repeat the type of the one that
  // was kept.
  expect([tasks[0]!.task_id, new Set(rows.map(({ task_type }) => task_type)).size]).toEqual([done!.task_id, 5]);
  expect(tasks.map(({ type }) => type)).toEqual([1, 2, 3, 4, 5]);
  // The kept task stands at place 1, and its reward can still be fetched after the step.
  expect(ask('game.taskHandler.reqGetDayReward', { type: 1 }).reply.code).toBe(200);
});

test('what the jobs have earned until now is paid', async () => {
  const { ask, player, passSeconds } = await grownUp(1, { money: 0 });
  ask('game.workHandler.reqWorkData', {});
  workState.of(player).slots[0]!.lv = 10;
  passSeconds(60);
  // He starts with no coins, so anything above zero is the pay for that minute. It has to be
  // settled before the old jobs give way.
  expect(ask(STAGE_UP, {}).reply.money).toBeGreaterThan(0);
});

test('a second request, sent because the first reply was lost, takes no second step', async () => {
  const { ask, player } = await grownUp(1);
  ask(STAGE_UP, {});
  // The first step has set `if_change` back to `None`, so `isDue` refuses the second.
  expect(ask(STAGE_UP, {}).reply.code).not.toBe(200);
  expect(player.record.stage).toBe(2);
});

test('of the schools that have admitted him he goes to the best', async () => {
  const { ask, player } = await grownUp(2);
  // Replaces the schools given by `grownUp`. School 3 has the most attempts but no pass, so the
  // choice is between 1 and 2.
  schoolState.set(player, [
    { school_id: 2, num: 1, pass: 1 },
    { school_id: 1, num: 2, pass: 1 },
    { school_id: 3, num: 4, pass: 0 },
  ]);
  expect(ask(STAGE_UP, {}).reply.school).toBe(2);
});
