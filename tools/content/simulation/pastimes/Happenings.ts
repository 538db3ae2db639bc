import { ADVERT_COINS, PLAIN_COINS } from '#game/module/emergency/emergencyRules';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { eventState } from '#server/state/events';
import type { Circumstances, Pastime } from './Pastime';

const SECONDS = { story: 20, match: 90 };
/** Part of the card matches that are won. */
export const WON_MATCHES = 0.67;

/** What comes up at home by chance: a story that ends with coins, or other parents who boast. */
export class Happenings implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client, adverts, chance } = this.world;
    const event = client
      .stateOf(eventState)
      .find(({ completed, completed_time }) => !completed && completed_time > client.now / 1000);
    if (!event) return 0;
    const isStory = event.type === EmergencyType.Coin;
    const double = isStory ? (adverts.watch() ? ADVERT_COINS : PLAIN_COINS) : Number(chance() < WON_MATCHES);
    client.ask('game.eventHandler.reqCompletedEvent', { event_id: event.event_id, type: event.type, double });
    return isStory ? SECONDS.story : SECONDS.match;
  }
}
