/*
 * Exchanges a whole weekend photo for an advertisement, provided that `week_chip` isn't set and
 * the post that belongs to the photo isn't among his events.
 */
import { tables } from '#content/tables';
import { eventState } from '#server/state/events';
import { isWhole, pieceState } from '#server/state/photoPieces';
import { type Circumstances, isAtTheFair, type Pastime } from './Pastime';

const SECONDS = 10;

/** The photo whose pieces the child has brought home from his outings at weekends. */
export class WeekendPhoto implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client, adverts } = this.world;
    if (!isAtTheFair(client) || client.record.week_chip) return 0;
    const { weekend } = client.stateOf(pieceState);
    // Without this a photo whose post he already has would be chosen again.
    const posts = client.stateOf(eventState).map(({ event_id }) => event_id);
    const whole = tables.weekend_puzzle_activity.find(
      ({ event_friends_id: post }) => isWhole(weekend, post) && !posts.includes(post),
    );
    // The photo is looked for first, so no advertisement is wasted when none is whole.
    if (!whole || !adverts.watch()) return 0;
    client.ask('game.inviteHandler.reqWeekChip', { id: whole.id });
    return SECONDS;
  }
}
