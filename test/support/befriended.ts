import type { FriendRecord } from '#protocol/routes/friendHandler';

/** The part of a player's document that says who his friends are, by their numbers. */
export function befriended(...ids: number[]): { friends: { friends: FriendRecord[]; requests: [] } } {
  const friends = ids.map((friend_id) => ({ friend_id, get_gift: 0, give_gift: 0, see_message: 0 }));
  return { friends: { friends, requests: [] } };
}
