/*
 * Lists the day's tasks, counts a watched advertisement, and pays for single tasks and for the
 * whole day. Progress and the mark of each paid task live in `dailyTaskState`, while the mark for
 * the whole day is `daily_task` in the player's record.
 */
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { ItemType } from '#protocol/enums/ItemType';
import { readRewards } from '#protocol/rewards';
import { give, withIncome } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { countDailyTask, dailyTaskState, dailyTasksOf, isDone } from '../state/dailyTasks';

export const reqTaskData: Handler<'game.taskHandler.reqTaskData'> = (_body, context) => ({
  data: dailyTasksOf(context),
});

export const addAdvTask: Handler<'game.taskHandler.addAdvTask'> = (_body, context) => {
  countDailyTask(context, DailyTaskType.AdTimes);
  return {};
};

export const reqGetDayReward: Handler<'game.taskHandler.reqGetDayReward'> = ({ type }, context) => {
  const task = dailyTaskState.of(context.player).find((one) => one.type === type);
  // Refuses a type that was not given today, a task already paid and one still under way.
  if (!task || task.received || !isDone(context, task)) return refuse();
  task.received = 1;
  give(context, withIncome(context, readRewards(context.tables.daily_task_type.get(task.task_id)!.reward)));
  // A copy is returned, so the answer does not share the stored task.
  return { cur_road_blocks: { ...task } };
};

export const reqGetReward: Handler<'game.taskHandler.reqGetReward'> = (_body, context) => {
  const { player, tables } = context;
  const tasks = dailyTaskState.of(player);
  // `every` is true for an empty list, hence the check of the length: without it a player with no
  // tasks would get the flowers.
  if (player.record.daily_task || tasks.length === 0 || !tasks.every((task) => isDone(context, task))) return refuse();
  player.record.daily_task = 1;
  // The amount comes from the content, and a missing row makes it 0.
  give(context, [{ type: ItemType.FLOWER, num: tables.config.get(5)?.data2 ?? 0 }]);
  return { daily_task: 1 };
};
