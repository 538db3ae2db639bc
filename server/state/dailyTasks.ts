import type { DailyTaskType } from '#protocol/enums/DailyTaskType';
import type { DailyTaskRecord } from '#protocol/routes/taskHandler';
import type { Context } from '../handler';
import { eachDay } from './moments';
import { playerState } from './playerState';

/** Today's tasks. */
export const dailyTaskState = playerState('dailyTasks', (): DailyTaskRecord[] => []);

eachDay((context) => dailyTaskState.set(context.player, drawTasks(context)));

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
  const left = tables.daily_task_type.filter((row) => row.stage_id === player.record.stage);
  const drawn: DailyTaskRecord[] = [];
  const wanted = tables.config.get(5)?.data1 ?? 0;
  while (drawn.length < wanted && left.length > 0) {
    const [row] = left.splice(Math.floor(chance() * left.length), 1);
    drawn.push({ type: drawn.length + 1, num: 0, task_id: row!.id, received: 0 });
  }
  return drawn;
}
