import { hasCollectorsCard } from '#game/module/cz/czRules';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ItemType } from '#protocol/enums/ItemType';
import { pay } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { settleCoins } from '../state/coinEvents';
import { addPost, eventOf, eventState, hasPost } from '../state/events';
import { settleMatch } from '../state/matches';
import { pieceState } from '../state/photoPieces';
import '../state/happenings';

export const reqEventData: Handler<'game.eventHandler.reqEventData'> = (_body, { player }) => {
  const { holiday, weekend } = pieceState.of(player);
  return { data: eventState.of(player), data2: holiday, data3: weekend };
};

export const reqCompletedEvent: Handler<'game.eventHandler.reqCompletedEvent'> = ({ event_id, double }, context) => {
  const event = eventOf(context.player, event_id);
  if (event?.type === EmergencyType.Coin) return settleCoins(context, event, double);
  return settleMatch(context, event, double);
};

/** A photo that an outing of an earlier stage could have brought. */
export const buyEvent: Handler<'game.eventHandler.buyEvent'> = ({ illustration_id }, context) => {
  const { player, seconds, tables } = context;
  const { record } = player;
  const photo = tables.illustration_type.get(illustration_id);
  const outing = tables.out_type.find((row) => row.illustration_id === illustration_id);
  if (!photo || !outing || outing.stage_id >= record.stage || hasPost(player, photo.event_friends_id)) return refuse();
  if (!hasCollectorsCard(record, seconds)) return refuse();
  if (!pay(context, ItemType.FLOWER, photo.flo_cost)) return refuse();
  return { flower: record.flower, data: addPost(context, photo.event_friends_id)! };
};
