import type { Handler } from '../handler';
import { dailyTaskState } from '../state/dailyTasks';

export const reqTaskData: Handler<'game.taskHandler.reqTaskData'> = (_body, { player }) => ({
  data: dailyTaskState.of(player),
});
