import { type Handler, refuse } from '../handler';
import { helperState, outfitOf, wardrobeState } from '../state/wardrobe';

export const reqClothesData: Handler<'game.clothesHandler.reqClothesData'> = (_body, { player }) => ({
  clothes_id: player.record.clothes_id,
  data: {
    ...Object.fromEntries(wardrobeState.of(player).map((outfit) => [outfit.clothes_id, outfit])),
    friend: helperState.of(player),
  },
});

/** The player followed a friend's link: one step for the friend towards the outfit, but only one from each helper. */
export const reqAddFriendNum: Handler<'game.clothesHandler.reqAddFriendNum'> = ({ clothes_id, friend_id }, context) => {
  const { player, players, pushTo } = context;
  const friend = players.byId(friend_id);
  const outfit = friend && friend !== player && outfitOf(friend, clothes_id);
  if (!outfit) return refuse();
  const allHelpers = helperState.of(friend);
  allHelpers[clothes_id] ??= {};
  const helpers = allHelpers[clothes_id];
  if (helpers[player.id]) return refuse();
  helpers[player.id] = { clothes_id, friend_id: player.id, friend_face: player.record.face };
  outfit.num++;
  pushTo(friend, 'onClothes', { clothes_id, own: outfit.own, num: outfit.num });
  pushTo(friend, 'onClothesInv', helpers[player.id]!);
  return {};
};
