import { remarks } from '#content/items/families';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { entryOf } from '../state/circle';
import { eachPost } from '../state/events';
import { friendOf, friendsOf } from '../state/friends';
import { later } from '../state/later';
import { isFamily } from './isFamily';

/*
 * Families read what their friends post. Two of three like it sooner or later, and one of them has something to say. If
 * the player speaks himself, somebody who hasn't yet answers him.
 */

const MINUTE = 60;

const readLater = later('readers', (context, { home, nid, speaks }: { home: number; nid: number; speaks: boolean }) => {
  const { player, players, pushTo, seconds } = context;
  const family = players.byId(home);
  if (!family || !friendOf(player, home)) return;
  const entry = entryOf(family, nid);
  if (speaks && !entry.message) {
    Object.assign(entry, { message: remarks[(home + nid) % remarks.length], msg_time: seconds });
    pushTo(player, 'onFriendAddMessage', entry);
  } else if (!speaks && !entry.like_time) {
    entry.like_time = seconds;
    pushTo(player, 'onFriendAddLike', entry);
  }
});

const familiesOf = (context: Context): Player[] => friendsOf(context).filter(({ id }) => isFamily(id));

eachPost((context, nid) => {
  const families = familiesOf(context);
  for (const [place, { id }] of families.entries()) {
    const minutes = 2 + ((id + nid) % 20);
    if ((id + nid) % 3) readLater(context, minutes * MINUTE, { home: id, nid, speaks: false });
    if (place === nid % families.length) readLater(context, (minutes + 1) * MINUTE, { home: id, nid, speaks: true });
  }
});

/** The player has said something to a post. */
export function hearComment(context: Context, nid: number): void {
  const silent = familiesOf(context).find((family) => !entryOf(family, nid).message);
  if (silent) readLater(context, 3 * MINUTE, { home: silent.id, nid, speaks: true });
}
