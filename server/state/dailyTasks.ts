import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { DailyTaskRecord } from '#protocol/routes/taskHandler';
import type { Context } from '../handler';
import { eachDay } from './moments';
import { playerState } from './playerState';

/** Today's tasks. */
export const dailyTaskState = playerState('dailyTasks', (): DailyTaskRecord[] => []);

eachDay((context) => dailyTaskState.set(context.player, drawTasks(context)));

export function isDone({ tables }: Context, { task_id, num }: DailyTaskRecord): boolean {
  const row = tables.daily_task_type.get(task_id);
  return row !== undefined && num >= Number(row.task_condition);
}

/** A new life begins without tasks and gets its own at once. */
export function dailyTasksOf(context: Context): DailyTaskRecord[] {
  const { player } = context;
  if (dailyTaskState.of(player).length === 0) dailyTaskState.set(player, drawTasks(context));
  return dailyTaskState.of(player);
}

/** Tells the day's tasks that something they count has happened. What is finished isn't counted on. */
export function countDailyTask({ player, tables, push }: Context, type: DailyTaskType, times = 1): void {
  for (const task of dailyTaskState.of(player)) {
    const row = tables.daily_task_type.get(task.task_id);
    if (row?.task_type !== type || task.num >= Number(row.task_condition)) continue;
    task.num += times;
    push('onTaskData', { ...task });
  }
}

/** A new stage of life brings its own tasks. What has been done today stays done. */
export function renewDailyTasks(context: Context): void {
  const done = dailyTaskState.of(context.player).filter((task) => isDone(context, task));
  dailyTaskState.set(context.player, drawTasks(context, done));
}

/** Nobody is asked for what he hasn't been shown yet. */
const shownBy: Partial<Record<DailyTaskType, number>> = {
  [DailyTaskType.PlayerPkTimes]: GuideStep.FuncGuideSocialIcon,
  [DailyTaskType.TurntableNum]: GuideStep.FuncGuideTurntable,
  [DailyTaskType.OutNum]: GuideStep.FuncGuideOut,
};

function drawTasks({ player, tables, chance }: Context, done: readonly DailyTaskRecord[] = []): DailyTaskRecord[] {
  const { stage, guide_func } = player.record;
  const drawn = done.map((task, index) => ({ ...task, type: index + 1 }));
  const drawnKinds = new Set(drawn.map(({ task_id }) => tables.daily_task_type.get(task_id)?.task_type));
  const wanted = tables.config.get(5)?.data1 ?? 0;
  while (drawn.length < wanted) {
    // Five different things to do make a better day than the same one five times.
    const left = tables.daily_task_type.filter(({ stage_id, task_type }) => {
      const guide = shownBy[task_type] ?? 0;
      return stage_id === stage && !drawnKinds.has(task_type) && (guide_func & guide) === guide;
    });
    const row = left[Math.floor(chance() * left.length)];
    if (!row) break;
    drawn.push({ type: drawn.length + 1, num: 0, task_id: row.id, received: 0 });
    drawnKinds.add(row.task_type);
  }
  return drawn;
}
