import type { Tables } from '#content/table';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { TaskState } from '#protocol/enums/TaskState';
import type { MainTaskRecord } from '#protocol/routes/mtaskHandler';
import type { Context } from '../handler';
import { hasPlace } from './friends';
import { playerState } from './playerState';
import { buildOf } from './room';
import { studyItemOf } from './study';
import { workState } from './work';

/** Ids of the main tasks whose reward was taken. */
export const rewardedTaskState = playerState('rewardedTasks', (): number[] => []);

/** How often the player did what nothing else remembers, by kind, since the child's stage began. */
const countState = playerState('mainTaskCounts', (): Partial<Record<MainTaskType, number>> => ({}));

/** The tasks of a new stage ask for what is done in it. */
export const beginMainTasks = ({ player }: Context): void => countState.set(player, {});

type Progress = (context: Context, key: number) => number;

const timesDone =
  (kind: MainTaskType): Progress =>
  ({ player }) =>
    countState.of(player)[kind] ?? 0;

/** How far the player is with each kind of task. */
const progressOf: Record<MainTaskType, Progress> = {
  [MainTaskType.BUY_ROOM]: ({ player }, id) => buildOf(player, id)?.lv ?? 0,
  [MainTaskType.WORK_LV]: ({ player }, id) => workState.of(player).slots.find((slot) => slot.work_id === id)?.lv ?? 0,
  [MainTaskType.BUY_STUDY]: ({ player }, id) => buildOf(player, id)?.buy ?? 0,
  [MainTaskType.USE_STUDY]: (context, id) => {
    const { buy = 0, used = 0 } = buildOf(context.player, id) ?? {};
    const usesOfCopy = studyItemOf(context, id)?.durable ?? 0;
    return Math.max(0, buy - 1) * usesOfCopy + used;
  },
  [MainTaskType.CIRCLE_LIKE]: timesDone(MainTaskType.CIRCLE_LIKE),
  [MainTaskType.CIRCLE_COMMENT]: timesDone(MainTaskType.CIRCLE_COMMENT),
  [MainTaskType.TURNTABLE_TIMES]: timesDone(MainTaskType.TURNTABLE_TIMES),
  [MainTaskType.BUY_GIFT]: ({ player }, id) => buildOf(player, id)?.buy ?? 0,
  [MainTaskType.CHANGE_CLOTHES]: timesDone(MainTaskType.CHANGE_CLOTHES),
  [MainTaskType.PK_TIMES]: timesDone(MainTaskType.PK_TIMES),
  // In a second life the house may be full of friends from the start: then there is nobody left to ask.
  [MainTaskType.SEND_ADD_FRIEND]: (context, key) =>
    hasPlace(context, context.player) ? timesDone(MainTaskType.SEND_ADD_FRIEND)(context, key) : 1,
};

/** The chain of the child's stage. */
export function mainTasksOf(context: Context): MainTaskRecord[] {
  const { player, tables } = context;
  return tables.mainline_task
    .filter((row) => row.stage_id === player.record.stage && row.order > 0)
    .map((row) => taskOf(context, row));
}

/** What the player is asked to do now. */
export function currentTaskKind(context: Context): MainTaskType | undefined {
  return mainTasksOf(context).find(({ received }) => received !== TaskState.Received)?.type;
}

function taskOf(context: Context, { id, stage_id, type, condition, order }: Tables['mainline_task']): MainTaskRecord {
  const [tagk = 0, tagv = 0] = condition.split(':').map(Number);
  const num = Math.min(tagv, progressOf[type](context, tagk));
  const isRewarded = rewardedTaskState.of(context.player).includes(id);
  const received = isRewarded ? TaskState.Received : num >= tagv ? TaskState.Available : TaskState.Process;
  return { task_id: id, stage: stage_id, type, tagk, tagv, num, order, received };
}

/**
 * Tells the chain that the player has come further with something: a piece of furniture, a way to earn, a study item or
 * a gift by its id. Kinds without one are counted here.
 */
export function progressMainTasks(context: Context, kind: MainTaskType, key?: number): void {
  if (key === undefined) {
    const counts = countState.of(context.player);
    counts[kind] = (counts[kind] ?? 0) + 1;
  }
  for (const task of mainTasksOf(context)) {
    const isMeant = task.type === kind && (key === undefined || task.tagk === key);
    if (isMeant && task.received !== TaskState.Received) context.push('onMtaskData', task);
  }
}
