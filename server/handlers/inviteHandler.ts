import { exchangeOffers } from '#game/module/weekend/weekendRules';
import { ExchangeCostType } from '#protocol/enums/ExchangeCostType';
import { ItemType } from '#protocol/enums/ItemType';
import { ExchangeRefusal, InviteRefusal } from '#protocol/ResultCode';
import { readRewards } from '#protocol/rewards';
import { add, give, pay, withIncome } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { isRested, recoverEnergy } from '../state/energy';
import { givePhoto, hasPost } from '../state/events';
import { inviteState } from '../state/invites';
import { isWhole, pieceState } from '../state/photoPieces';
import { giveOutfit, outfitOf } from '../state/wardrobe';
import { exchangeState, isWeekend, weekendState } from '../state/weekend';

export const reqInviteData: Handler<'game.inviteHandler.reqInviteData'> = (_body, { player }) => ({
  data: inviteState.of(player),
  data2: weekendState.of(player).guests,
  data3: Object.entries(exchangeState.of(player)).map(([id, num]) => ({ id: Number(id), num })),
});

export const reqInviteReward: Handler<'game.inviteHandler.reqInviteReward'> = ({ grid_pos }, context) => {
  const invite = inviteState.of(context.player).find((guest) => guest.grid_pos === grid_pos);
  const row = context.tables.invite_task.get(grid_pos);
  if (!invite || !row) return refuse(InviteRefusal.NobodyCame);
  if (invite.flag) return refuse(InviteRefusal.IsTaken);
  invite.flag = 1;
  const result = withIncome(context, readRewards(row.reward));
  give(context, result);
  return { invite, result };
};

/** An advertisement that was watched costs nothing here. */
const PAID_WITH = { [ExchangeCostType.Coin]: ItemType.MONEY, [ExchangeCostType.Star]: ItemType.STAR } as const;

export const reqExchange: Handler<'game.inviteHandler.reqExchange'> = ({ id }, context) => {
  const { player, tables, isTesting } = context;
  const row = exchangeOffers(tables.weekend_exchange, player.record.stage).find((offer) => offer.id === id);
  const exchanges = exchangeState.of(player);
  const done = exchanges[id] ?? 0;
  // For testers it is always weekend.
  if (!row || !(isTesting || isWeekend(context)) || done >= row.exchange_max) return refuse();
  recoverEnergy(context);
  if (row.type === ItemType.ENERGY && isRested(context)) return refuse(ExchangeRefusal.IsFullOfEnergy);
  if (row.cost_type !== ExchangeCostType.Ad && !pay(context, PAID_WITH[row.cost_type], row.cost)) return refuse();
  exchanges[id] = done + 1;
  // The reply tells of stars, a push of all else.
  if (row.type === ItemType.STAR) add(context, ItemType.STAR, row.num);
  else give(context, [{ type: row.type, id: row.item_id, num: row.num }]);
  const { money, star } = player.record;
  return { money, star };
};

export const reqWeekReward: Handler<'game.inviteHandler.reqWeekReward'> = ({ id }, context) => {
  const { player, tables } = context;
  const { record } = player;
  const row = tables.weekend_clothes.get(id);
  if (!row || record.week_invite || weekendState.of(player).guests.length < row.num) return refuse();
  if (outfitOf(player, row.clothes_id)?.own) return refuse();
  record.week_invite = 1;
  giveOutfit(context, row.clothes_id);
  const photo = tables.illustration_type.get(tables.clothes_type.get(row.clothes_id)!.illustration_id);
  return { week_invite: record.week_invite, ...(photo && { event: photo.event_friends_id }) };
};

export const reqWeekChip: Handler<'game.inviteHandler.reqWeekChip'> = ({ id }, context) => {
  const { player, tables } = context;
  const { record } = player;
  const row = tables.weekend_puzzle_activity.get(id);
  if (!row || record.week_chip || hasPost(player, row.event_friends_id)) return refuse();
  if (!isWhole(pieceState.of(player).weekend, row.event_friends_id)) return refuse();
  record.week_chip = 1;
  givePhoto(context, row.illustration_id);
  return { week_chip: record.week_chip };
};
