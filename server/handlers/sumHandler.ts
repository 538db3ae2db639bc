import type { Handler } from '../handler';
import { yearState } from '../state/years';

export const reqSumData: Handler<'game.sumHandler.reqSumData'> = (_body, { player }) => ({
  data: yearState.of(player),
  data2: {},
});
