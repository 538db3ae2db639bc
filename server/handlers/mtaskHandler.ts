import type { Handler } from '../handler';
import { mainTaskState } from '../state/mainTasks';

export const reqMtaskData: Handler<'game.mtaskHandler.reqMtaskData'> = (_body, { player }) => ({
  data: mainTaskState.of(player),
});
