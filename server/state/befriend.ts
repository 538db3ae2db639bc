import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { FriendDetail, SeenRecord } from '#protocol/routes/friendHandler';
import { roomOfFamily } from '../families/roomOfFamily';
import type { Context } from '../handler';
import { faceOf } from '../player/faceOf';
import type { Player } from '../player/Player';
import { boardOf, friendOf, friendState } from './friends';
import { roomOf } from './room';
import { learnsWith } from './study';

/** Makes friends of two players and tells both. Who has the other as a friend already keeps him as he is. */
export function befriend(context: Context, one: Player, other: Player): void {
  const sides = [
    [one, other],
    [other, one],
  ] as const;
  const missing = sides.filter(([player, friend]) => !friendOf(player, friend.id));
  for (const [player, friend] of sides) {
    const state = friendState.of(player);
    state.requests = state.requests.filter(({ friend_id }) => friend_id !== friend.id);
  }
  for (const [player, friend] of missing) {
    friendState.of(player).friends.push({ friend_id: friend.id, get_gift: 0, give_gift: 0, see_message: 0 });
  }
  for (const [player, friend] of missing) {
    context.pushTo(player, 'onAddFriend', {
      friend: friendOf(player, friend.id)!,
      message: detailOf(context.as(player), friend),
    });
  }
}

/** What the asking player sees of a friend and of his home. */
export function detailOf(context: Context, friend: Player): FriendDetail {
  const room = roomOfFamily(friend) ?? roomOf(friend);
  return {
    user: { ...seen(friend.record), learn_id: learnsWith(context.as(friend)) },
    room: room.map(({ build_id, lv, buy, used }) => ({ build_id, lv, buy, used })),
    message: boardOf(context.player, friend.id),
  };
}

/** Nobody else learns a player's account, which lets in whoever knows it, or what he owns. */
function seen(record: PlayerRecord): Omit<SeenRecord, 'learn_id'> {
  const { id, name, son_name, sex, signature, login_time, accept_message } = record;
  const { stage, exp, school, clothes_id, garbage_num, close, mood } = record;
  const { morality, wisdom, physical, taste, labour } = record;
  return {
    ...{ id, name, son_name, face: faceOf(record), sex, signature, login_time, accept_message },
    ...{ stage, exp, school, clothes_id, garbage_num, close, mood },
    ...{ morality, wisdom, physical, taste, labour },
  };
}
