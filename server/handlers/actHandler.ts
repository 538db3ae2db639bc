import type { Handler } from '../handler';
import { petItemState } from '../state/petItems';

export const reqActData: Handler<'game.actHandler.reqActData'> = (_body, { player }) => ({
  data: petItemState.of(player),
});
