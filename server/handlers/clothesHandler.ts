import type { Tables } from '#content/table';
import { canGetClothes } from '#game/module/clothes/clothesRules';
import { FOLLOW_REWARD_CLOTHES_ID } from '#protocol/constants';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { ItemType } from '#protocol/enums/ItemType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { pay } from '../economy/goods';
import { type Context, type Handler, refuse } from '../handler';
import { faceOf } from '../player/faceOf';
import { progressMainTasks } from '../state/mainTasks';
import { freeClothesState, giveOutfit, helperState, outfitOf, wardrobeState } from '../state/wardrobe';

const { ByAd, ByChip, ByInvite, ByMoney, BySign, Special } = ClothesPurchaseType;
/** From here come the players of the host where the game can be followed. Only the host knows who does. */
const FOLLOWING_CHANNEL = 'tt';

export const reqClothesData: Handler<'game.clothesHandler.reqClothesData'> = (_body, { player }) => ({
  clothes_id: player.record.clothes_id,
  data: {
    ...Object.fromEntries(wardrobeState.of(player).map((outfit) => [outfit.clothes_id, outfit])),
    friend: helperState.of(player),
  },
});

/** The record of an outfit that the player may still work for. */
function wantedOutfit({ player, tables }: Context, id: number) {
  const row = tables.clothes_type.get(id);
  const outfit = row && row.stage_id <= player.record.stage ? outfitOf(player, id) : undefined;
  return row && outfit && !outfit.own ? { row, outfit } : undefined;
}

export const reqAddNum: Handler<'game.clothesHandler.reqAddNum'> = ({ clothes_id, type }, context) => {
  const wanted = wantedOutfit(context, clothes_id);
  if (!wanted || wanted.outfit.num >= wanted.row.condition || !takeStep(context, wanted.row, type)) return refuse();
  const { outfit } = wanted;
  outfit.num++;
  context.push('onClothes', { clothes_id, own: outfit.own, num: outfit.num });
  return {};
};

/** Whether a step of this kind counts for the outfit now. */
function takeStep({ player: { record }, seconds }: Context, row: Tables['clothes_type'], type: number): boolean {
  switch (type) {
    case ByAd:
      return row.purchase_type === ByAd;
    case BySign: {
      // Where the host has no invitations, signing in takes their place.
      const isSigned = row.purchase_type === BySign || row.purchase_type === ByInvite;
      if (!isSigned || record.clothes_sign) return false;
      record.clothes_sign = 1;
      return true;
    }
    case Special:
      return row.id === record.clothes_info && seconds < record.clothes_over;
    default:
      return false;
  }
}

export const reqGetClothes: Handler<'game.clothesHandler.reqGetClothes'> = ({ clothes_id }, context) => {
  const wanted = wantedOutfit(context, clothes_id);
  if (!wanted) return refuse();
  const { row, outfit } = wanted;
  if (!takeFree(context, clothes_id) && !payFor(context, row, outfit.num)) return refuse();
  giveOutfit(context, clothes_id);
  const { chip, money } = context.player.record;
  const photo = context.tables.illustration_type.get(row.illustration_id);
  return {
    ...(row.purchase_type === ByChip && { chip }),
    ...(row.purchase_type === ByMoney && { money }),
    ...(photo && { event: photo.event_friends_id }),
  };
};

function takeFree({ player }: Context, id: number): boolean {
  if (id === FOLLOW_REWARD_CLOTHES_ID && player.record.channel === FOLLOWING_CHANNEL) return true;
  const free = freeClothesState.of(player);
  if (!free.includes(id)) return false;
  free.splice(free.indexOf(id), 1);
  return true;
}

function payFor(context: Context, row: Tables['clothes_type'], steps: number): boolean {
  if (row.purchase_type === ByChip) return pay(context, ItemType.ClothingChip, row.condition);
  if (row.purchase_type === ByMoney) return pay(context, ItemType.MONEY, row.condition);
  return canGetClothes(row, { chips: 0, coins: 0, steps });
}

/** He can only wear what fits him. */
export const reqChangeClothes: Handler<'game.clothesHandler.reqChangeClothes'> = ({ clothes_id }, context) => {
  const { player } = context;
  const outfit = wardrobeState.of(player).find((known) => known.clothes_id === clothes_id);
  if (!outfit?.own || outfit.stage !== player.record.stage) return refuse();
  player.record.clothes_id = clothes_id;
  progressMainTasks(context, MainTaskType.CHANGE_CLOTHES);
  return { clothes_id };
};

/** The player followed a friend's link: one step for the friend towards the outfit, but only one from each helper. */
export const reqAddFriendNum: Handler<'game.clothesHandler.reqAddFriendNum'> = ({ clothes_id, friend_id }, context) => {
  const { player, players, pushTo, tables } = context;
  const friend = players.byId(friend_id);
  const isForFriends = tables.clothes_type.get(clothes_id)?.purchase_type === ByInvite;
  const outfit = friend && friend !== player && isForFriends && outfitOf(friend, clothes_id);
  if (!outfit) return refuse();
  const allHelpers = helperState.of(friend);
  allHelpers[clothes_id] ??= {};
  const helpers = allHelpers[clothes_id];
  if (helpers[player.id]) return refuse();
  helpers[player.id] = { clothes_id, friend_id: player.id, friend_face: faceOf(player.record) };
  outfit.num++;
  pushTo(friend, 'onClothes', { clothes_id, own: outfit.own, num: outfit.num });
  pushTo(friend, 'onClothesInv', helpers[player.id]!);
  return {};
};
