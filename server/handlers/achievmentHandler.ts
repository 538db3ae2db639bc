import { attributeNames } from '#protocol/attributeNames';
import { ItemType } from '#protocol/enums/ItemType';
import { addAttribute, give } from '../economy/goods';
import { type Context, type Handler, refuse } from '../handler';
import { achievementOf, achievementsOf, isReached, rewardedAchievementState } from '../state/achievements';
import { cardState } from '../state/cards';

export const reqAchievmentData: Handler<'game.achievmentHandler.reqAchievmentData'> = (_body, context) => ({
  data: achievementsOf(context),
});

/** The client adds the attribute points by itself; the card comes by push. */
export const reqGetAchievment: Handler<'game.achievmentHandler.reqGetAchievment'> = ({ achievment_id }, context) => {
  const { row, record } = achievementOf(context, achievment_id) ?? {};
  const attribute = row && attributeNames[row.train];
  if (!attribute || record!.status || !isReached(context, row, record!.num)) return refuse();
  rewardedAchievementState.of(context.player).push(row.id);
  addAttribute(context, attribute, row.train_reward);
  giveMissingCard(context, row.card_id);
  return { cur_road_blocks: { ...record!, status: 1 } };
};

/** The client found something amiss. What it says is no proof: it gets what the server knows. */
export const sysAchievment: Handler<'game.achievmentHandler.sysAchievment'> = ({ id }, context) => {
  const { row, record } = achievementOf(context, id) ?? {};
  if (!row || !record) return refuse();
  context.push('onAchievment', record);
  if (record.status) giveMissingCard(context, row.card_id);
  return {};
};

function giveMissingCard(context: Context, id: number): void {
  const isOwned = cardState.of(context.player).some((card) => card.card_id === id);
  if (!isOwned) give(context, [{ type: ItemType.FEATURE_CARD, id, num: 1 }]);
}
