import type { Handler } from '../handler';
import { chipState, eventState } from '../state/events';
import { settleMatch } from '../state/matches';

export const reqEventData: Handler<'game.eventHandler.reqEventData'> = (_body, { player }) => {
  const { holiday, weekend } = chipState.of(player);
  return { data: eventState.of(player), data2: holiday, data3: weekend };
};

export const reqCompletedEvent: Handler<'game.eventHandler.reqCompletedEvent'> = ({ event_id, double }, context) => {
  const event = eventState.of(context.player).findLast((open) => open.event_id === event_id);
  return settleMatch(context, event, double) ?? { cur_road_blocks: { ...event! } };
};
