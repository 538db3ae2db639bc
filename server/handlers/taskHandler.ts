import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import type { Handler } from '../handler';
import { countDailyTask, dailyTaskState } from '../state/dailyTasks';

export const reqTaskData: Handler<'game.taskHandler.reqTaskData'> = (_body, { player }) => ({
  data: dailyTaskState.of(player),
});

export const addAdvTask: Handler<'game.taskHandler.addAdvTask'> = (_body, context) => {
  countDailyTask(context, DailyTaskType.AdTimes);
  return {};
};
