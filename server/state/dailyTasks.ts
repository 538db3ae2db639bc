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

function drawTasks({ player, tables, chance }: Context): DailyTaskRecord[] {
  const { stage, guide_func } = player.record;
  // Nobody is asked to challenge others before he has been shown where they are.
  const knowsOthers = (guide_func & GuideStep.FuncGuideSocialIcon) > 0;
  let left = tables.daily_task_type.filter(
    (row) => row.stage_id === stage && (knowsOthers || row.task_type !== DailyTaskType.PlayerPkTimes),
  );
  const drawn: DailyTaskRecord[] = [];
  const wanted = tables.config.get(5)?.data1 ?? 0;
  while (drawn.length < wanted && left.length > 0) {
    const row = left[Math.floor(chance() * left.length)]!;
    drawn.push({ type: drawn.length + 1, num: 0, task_id: row.id, received: 0 });
    // Five different things to do make a better day than the same one five times.
    left = left.filter((other) => other.task_type !== row.task_type);
  }
  return drawn;
}
