import type { Handler } from '../handler';
import { lifeTaskState } from '../state/lifeTasks';

export const reqStaskData: Handler<'game.staskHandler.reqStaskData'> = (_body, { player }) => ({
  data: lifeTaskState.of(player),
});
