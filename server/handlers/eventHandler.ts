import type { Handler } from '../handler';
import { chipState, eventState } from '../state/events';

export const reqEventData: Handler<'game.eventHandler.reqEventData'> = (_body, { player }) => {
  const { holiday, weekend } = chipState.of(player);
  return { data: eventState.of(player), data2: holiday, data3: weekend };
};
