import type { Handler } from '../handler';
import { puzzleState } from '../state/puzzles';

export const reqActivityData: Handler<'game.activityHandler.reqActivityData'> = (_body, { player }) => ({
  data: puzzleState.of(player),
});
