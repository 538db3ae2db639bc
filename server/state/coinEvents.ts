import { ADVERT_COINS, isMissed, PLAIN_COINS } from '#game/module/emergency/emergencyRules';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ItemType } from '#protocol/enums/ItemType';
import type { ReplyFields } from '#protocol/routes';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { add } from '../economy/goods';
import { type Context, type Refusal, refuse } from '../handler';
import { eventState } from './events';
import { eachLogin } from './moments';
import { playerState } from './playerState';
import { workIncome } from './work';

/** What the last event has brought, for a client that missed the answer and asks again. */
const lastCoins = playerState('lastCoins', () => ({ event: 0, money: 0 }));

/** Two small jobs once had the numbers of the weekends' photos: doing them opened those in the album. */
const laterNumbers: Record<number, number> = { 529: 531, 530: 532 };

eachLogin(({ player }) => {
  for (const event of eventState.of(player)) {
    const number = event.type === EmergencyType.Coin && laterNumbers[event.event_id];
    if (number) Object.assign(event, { id: number, event_id: number });
  }
});

/** Ends an event with coins for so many seconds of income. */
export function settleCoins(
  context: Context,
  event: EmergencyInfo,
  claimed: number,
): ReplyFields<'game.eventHandler.reqCompletedEvent'> | Refusal {
  const { player, seconds } = context;
  const last = lastCoins.of(player);
  if (!event.completed) {
    const isOffered = claimed === PLAIN_COINS || claimed === ADVERT_COINS;
    if (!isOffered || isMissed(event, seconds)) return refuse();
    const money = Math.floor(claimed * workIncome(context));
    add(context, ItemType.MONEY, money);
    Object.assign(event, { completed: 1, completed_time: seconds });
    Object.assign(last, { event: event.event_id, money });
  }
  return last.event === event.event_id ? { cur_road_blocks: { ...event }, obj: { money: last.money } } : refuse();
}
