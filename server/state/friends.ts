import { friendPlaces } from '#game/module/friend/friendRules';
import type { BoardMessage, FriendRecord, FriendRequest } from '#protocol/routes/friendHandler';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { eachDay } from './moments';
import { playerState } from './playerState';

/** Friends and those who would like to be. */
export const friendState = playerState(
  'friends',
  () => ({ friends: [] as FriendRecord[], requests: [] as FriendRequest[] }),
  { kept: true },
);

/** What a player and each of his friends have written to each other, by the friend's number. Both have all of it. */
const boardState = playerState('boards', (): Record<string, BoardMessage[]> => ({}), { kept: true });

/** Older messages are taken down. */
const BOARD_ROOM = 60;

export const friendOf = (player: Player, id: number): FriendRecord | undefined =>
  friendState.of(player).friends.find(({ friend_id }) => friend_id === id);

/** Those who are still there. */
export const friendsOf = ({ player, players }: Context): Player[] =>
  friendState.of(player).friends.flatMap(({ friend_id }) => players.byId(friend_id) ?? []);

export const boardOf = (player: Player, friendId: number): BoardMessage[] => boardState.of(player)[friendId] ?? [];

/** Everybody can be given to once more. */
eachDay(({ player, push }) => {
  for (const friend of friendState.of(player).friends) {
    if (!friend.give_gift) continue;
    friend.give_gift = 0;
    push('onFriend', friend);
  }
});

/** Whether one of them has lost the other, as happened when a server was killed that saved each by himself. */
export function isOneSided(one: Player, other: Player): boolean {
  return Boolean(friendOf(one, other.id)) !== Boolean(friendOf(other, one.id));
}

export function hasPlace({ tables }: Context, player: Player): boolean {
  return friendState.of(player).friends.length < friendPlaces(tables.room_type, player.record.stage);
}

/** Ends it on one side; what both have written goes as well. */
export function forget(player: Player, friendId: number): void {
  const state = friendState.of(player);
  state.friends = state.friends.filter(({ friend_id }) => friend_id !== friendId);
  delete boardState.of(player)[friendId];
}

/** Puts a message on the board between two friends; whoever it is for hears of it. */
export function write(context: Context, writer: Player, reader: Player, text: string): BoardMessage {
  const message = { uid: writer.id, time: context.now, message: text };
  for (const [player, friend] of [
    [writer, reader],
    [reader, writer],
  ] as const) {
    boardState.of(player)[friend.id] = [...boardOf(player, friend.id), message].slice(-BOARD_ROOM);
  }
  const record = friendOf(reader, writer.id);
  if (record) record.see_message = 1;
  context.pushTo(reader, 'onFriendMessage', message);
  return message;
}

/** Leaves a gift for a friend. Gives nothing when he had one today. */
export function leaveGift(context: Context, giver: Player, taker: Player): FriendRecord | undefined {
  const given = friendOf(giver, taker.id);
  const taken = friendOf(taker, giver.id);
  if (!given || !taken || given.give_gift) return undefined;
  given.give_gift = 1;
  taken.get_gift = 1;
  context.pushTo(taker, 'onFriend', taken);
  return given;
}
