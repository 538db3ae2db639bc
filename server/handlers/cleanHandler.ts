import type { Handler } from '../handler';
import { trashFindState } from '../state/trashFinds';

export const reqCleanData: Handler<'game.cleanHandler.reqCleanData'> = (_body, { player }) => ({
  data: trashFindState.of(player),
});
