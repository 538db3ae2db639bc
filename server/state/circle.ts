import type { CircleEntry } from '#protocol/routes/friendHandler';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { friendsOf } from './friends';
import { playerState } from './playerState';

/*
 * Families post the same things at the same age, so a post has one number for all of them, and whoever likes it at home
 * likes it at his friends' as well.
 */

/** What the player says to posts, by their numbers. */
const circleState = playerState('circle', (): Record<string, CircleEntry> => ({}));

/** Likes and words that were company for friends already: each once a post, however often it is taken back. */
const companyState = playerState('circleCompany', (): string[] => []);

/** Is this the first like, or the first word, that the player has for a post? */
export function isFirst(player: Player, what: 'like' | 'word', nid: number): boolean {
  const known = companyState.of(player);
  const entry = `${what} ${nid}`;
  return !known.includes(entry) && known.push(entry) > 0;
}

export function entryOf(player: Player, nid: number): CircleEntry {
  const entries = circleState.of(player);
  entries[nid] ??= { nid, uid: player.id, like_time: 0, message: '', msg_time: 0 };
  return entries[nid];
}

/** What the player and his friends say, by post and author. */
export function circleOf(context: Context): Record<string, Record<string, CircleEntry>> {
  const circle: Record<string, Record<string, CircleEntry>> = {};
  for (const author of [context.player, ...friendsOf(context)]) {
    for (const entry of Object.values(circleState.of(author))) {
      circle[entry.nid] ??= {};
      circle[entry.nid]![author.id] = entry;
    }
  }
  return circle;
}
