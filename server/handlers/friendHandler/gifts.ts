import { giftRules } from '#game/module/friend/friendRules';
import { raised } from '#game/module/specialty/talentRules';
import { CashTask } from '#protocol/enums/CashTask';
import { ItemType } from '#protocol/enums/ItemType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { FriendRefusal, ResultCode } from '#protocol/ResultCode';
import type { FriendRecord } from '#protocol/routes/friendHandler';
import { add } from '../../economy/goods';
import { hearGift } from '../../families/neighbours';
import { type Context, type Handler, refuse } from '../../handler';
import { countForCash } from '../../state/cash';
import { friendOf, friendState, leaveGift } from '../../state/friends';
import { countFriendActivity } from '../../state/lifeTasks';
import { talentOf } from '../../state/talents';
import { countForYear } from '../../state/years';

/** The friends that a request is about; 0 stands for all of them. */
function friendsMeant({ player }: Context, id: number): FriendRecord[] {
  if (id === 0) return friendState.of(player).friends;
  const friend = friendOf(player, id);
  return friend ? [friend] : [];
}

export const giveFriend: Handler<'game.friendHandler.giveFriend'> = ({ friend_id }, context) => {
  const friends = friendsMeant(context, friend_id);
  if (friends.length === 0) return refuse(ResultCode.FRIEND_NULL);
  const data = friends.flatMap((friend) => {
    const taker = context.players.byId(friend.friend_id);
    if (!taker || !leaveGift(context, context.player, taker)) return [];
    countFriendActivity(context);
    countForYear(context.player, 'give_num');
    countForCash(context, CashTask.Gift);
    hearGift(context, taker);
    return friend;
  });
  return data.length > 0 ? { data } : refuse(ResultCode.FRIEND_SAME);
};

export const getFriend: Handler<'game.friendHandler.getFriend'> = ({ friend_id }, context) => {
  const { record } = context.player;
  const waiting = friendsMeant(context, friend_id).filter(({ get_gift }) => get_gift);
  if (waiting.length === 0) return refuse(FriendRefusal.NothingWaits);
  const { coins, most } = giftRules(context.tables.config.get(134));
  const limit = raised(most, talentOf(context, SpecialtyId.FriendValue));
  const data = waiting.filter((friend) => {
    // What is too much for today waits for tomorrow.
    const taken = Math.min(coins, limit - record.friend_coin_limit);
    if (taken <= 0) return false;
    friend.get_gift = 0;
    record.friend_coin_limit += taken;
    add(context, ItemType.FRIEND_COIN, taken);
    countForYear(context.player, 'get_num');
    return true;
  });
  if (data.length === 0) return refuse(ResultCode.FRIEND_GET_MAX);
  return { data, friend_coin_limit: record.friend_coin_limit, friend_coin: record.friend_coin };
};
