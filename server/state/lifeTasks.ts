import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { attrLevel } from '#game/module/home/homeRules';
import { attributeGoals, chainsOf, countGoal, pointsBefore } from '#game/module/life/lifeRules';
import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { MAX_STAGE } from '#protocol/constants';
import type { AttrType } from '#protocol/enums/AttrType';
import { BuildType } from '#protocol/enums/BuildType';
import { LifeTaskType } from '#protocol/enums/LifeTaskType';
import { TaskState } from '#protocol/enums/TaskState';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { LifeTaskRecord } from '#protocol/routes/staskHandler';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { afterRequest } from './moments';
import { playerState } from './playerState';
import { roomOf } from './room';
import { stageAttributesOf } from './stageAttributes';
import { workState } from './work';

type Task = Tables['grow_task'];

// Looked up once, since they are asked for after every request.
const places = Array.from({ length: MAX_STAGE }, (_, index) => chainsOf(tables.grow_task, index + 1));
const levels = new Map(ATTRIBUTES.map((type) => [type, tables.train_type.filter((level) => level.type === type)]));

const isAboutLevels = ({ type }: Task): boolean => type === LifeTaskType.ATTR || type === LifeTaskType.ATTR_ADD;
const goals = new Map(tables.grow_task.filter(isAboutLevels).map((task) => [task.id, attributeGoals(task)]));

/** Ids of the life tasks whose reward was taken. */
export const rewardedLifeTaskState = playerState('rewardedLifeTasks', (): number[] => []);

/** By stage of life: what he did with friends, and the levels of work that he left it with. */
const countState = playerState('lifeTaskCounts', () => ({
  friends: {} as Record<string, number>,
  work: {} as Record<string, number>,
}));

/** The tasks of every stage that the child has reached: in each place all up to the one under way. */
export function lifeTasksOf(context: Context): LifeTaskRecord[] {
  const rewarded = new Set(rewardedLifeTaskState.of(context.player));
  return places.slice(0, context.player.record.stage).flatMap((chains) =>
    chains.flatMap((chain) => {
      const current = chain.findIndex(({ id }) => !rewarded.has(id));
      const begun = current < 0 ? chain : chain.slice(0, current + 1);
      return begun.map((task) => recordOf(context, task, rewarded.has(task.id)));
    }),
  );
}

function recordOf(context: Context, task: Task, isRewarded: boolean): LifeTaskRecord {
  const goal = goals.get(task.id)?.length ?? countGoal(task);
  const num = isRewarded ? goal : Math.min(goal, progressOf(context, task));
  const state = num >= goal ? TaskState.Available : isOver(context, task) ? TaskState.OutTime : TaskState.Process;
  const received = isRewarded ? TaskState.Received : state;
  return { stask_id: task.id, stage: task.stage_id, type: task.type, tagk: 0, tagv: goal, num, received };
}

/** What belongs to a stage can't be made up for later. Only levels are still to be reached. */
const isOver = ({ player }: Context, task: Task): boolean =>
  task.stage_id < player.record.stage && !isAboutLevels(task);

function progressOf(context: Context, task: Task): number {
  const { player } = context;
  const stage = task.stage_id;
  const sum = (type: BuildType, key: 'lv' | 'buy') => total(roomOf(player, stage), type, key);
  switch (task.type) {
    case LifeTaskType.ATTR:
      return goals.get(task.id)!.filter(({ type, lv }) => levelOf(context, type) >= lv).length;
    case LifeTaskType.ATTR_ADD:
      return goals.get(task.id)!.filter(({ type, lv }) => levelsGained(context, type) >= lv).length;
    case LifeTaskType.WORK:
      return stage === player.record.stage ? workLevels(player) : (countState.of(player).work[stage] ?? 0);
    case LifeTaskType.ROOM:
      return sum(BuildType.Bedroom, 'lv');
    case LifeTaskType.BUY_GIFT:
      return sum(BuildType.Gift, 'buy');
    case LifeTaskType.BUY_STUDY:
      return sum(BuildType.Study, 'buy');
    case LifeTaskType.FRIEND_ACTIVE:
      return countState.of(player).friends[stage] ?? 0;
    default:
      throw new Error(`Nothing counts for life tasks of the kind ${LifeTaskType[task.type]}.`);
  }
}

const total = (builds: readonly BuildRecord[], type: BuildType, key: 'lv' | 'buy') =>
  builds.reduce((sum, build) => sum + (build.type === type ? build[key] : 0), 0);

const workLevels = (player: Player) => workState.of(player).slots.reduce((sum, slot) => sum + slot.lv, 0);

const levelOf = (context: Context, type: AttrType): number =>
  levelAt(type, context.player.record[attributeNames[type]!]);

function levelsGained(context: Context, type: AttrType): number {
  const before = stageAttributesOf(context)[context.player.record.stage - 1];
  return levelOf(context, type) - levelAt(type, pointsBefore(before, type));
}

const levelAt = (type: AttrType, points: number): number => attrLevel(levels.get(type) ?? [], points).lv;

/** Tells the life tasks that the player has done something with or for a friend: a present, a word, a like. */
export function countFriendActivity({ player }: Context): void {
  const { friends } = countState.of(player);
  const { stage } = player.record;
  friends[stage] = (friends[stage] ?? 0) + 1;
}

/** As the child leaves a stage, his work there ends: its levels are remembered for the tasks that ask for them. */
export function keepWorkLevels({ player }: Context): void {
  countState.of(player).work[player.record.stage] = workLevels(player);
}

/** What each player's client has been told of the tasks, since it asked for them. */
const told = new WeakMap<Player, Map<number, string>>();

const brief = ({ num, received }: LifeTaskRecord) => `${num}:${received}`;

export function tellAllLifeTasks(context: Context): LifeTaskRecord[] {
  const tasks = lifeTasksOf(context);
  told.set(context.player, new Map(tasks.map((task) => [task.stask_id, brief(task)])));
  return tasks;
}

// Nearly everything that a player does can bring a task further, so each request is looked at afterwards.
afterRequest((context) => {
  const known = told.get(context.player);
  if (!known) return;
  for (const task of lifeTasksOf(context)) {
    if (known.get(task.stask_id) === brief(task)) continue;
    known.set(task.stask_id, brief(task));
    context.push('onStaskData', task);
  }
});
