import { shorteningPrice, shorteningsLeft } from '#game/module/out/outRules';
import { reduced } from '#game/module/specialty/talentRules';
import { EnergyState } from '#protocol/enums/EnergyState';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ItemType } from '#protocol/enums/ItemType';
import { PaidWith } from '#protocol/enums/PaidWith';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { FIRST_OUTING } from '#protocol/guideGoods';
import { pay } from '../../economy/goods';
import { type Context, type Handler, isCount, refuse } from '../../handler';
import { isBusy } from '../../state/busy';
import { recoverEnergy } from '../../state/energy';
import { changeMood } from '../../state/mood';
import { useOutItem } from '../../state/outItems';
import { endOuting, isOutingOver, rewardOuting } from '../../state/outings';
import { talentOf } from '../../state/talents';

const GUIDED_SECONDS = 5;

export const reqOut: Handler<'game.userHandler.reqOut'> = ({ id, itemId, isGuide }, context) => {
  const { record } = context.player;
  // Whoever missed the answer may ask again: the child is out already.
  if (!record.out_id && !(isGuide ? beginGuided(context, id) : begin(context, id, itemId))) return refuse();
  const { out_id, out_time, out_item, mood_user_time } = record;
  return { out_id, out_time, out_item, mood_user_time };
};

function begin(context: Context, id: number, itemId: number): boolean {
  const { player, tables } = context;
  const { stage } = player.record;
  const outing = tables.out_type.get(id);
  if (outing?.stage_id !== stage || isBusy(player.record) || !isCount(itemId, 0)) return false;
  if (itemId && !(tables.out_item.get(itemId)?.stage_id === stage && useOutItem(context, itemId))) return false;
  leave(context, id, reduced(outing.time * 60, talentOf(context, SpecialtyId.OutTime)), itemId);
  return true;
}

/** The first outing is over in a moment, so there is only one of its kind. */
function beginGuided(context: Context, id: number): boolean {
  const { record } = context.player;
  if (id !== FIRST_OUTING || isBusy(record) || record.guide_func & GuideStep.FuncGuideOut) return false;
  record.guide_func |= GuideStep.FuncGuideOut;
  leave(context, id, GUIDED_SECONDS);
  return true;
}

function leave(context: Context, out_id: number, duration: number, out_item = 0): void {
  const { player, seconds } = context;
  recoverEnergy(context);
  const outing = { out_id, out_time: seconds + duration, out_item, out_adv: 0 };
  Object.assign(player.record, outing, { energy_state: EnergyState.No, mood_user_time: seconds });
}

export const reqOutOver: Handler<'game.userHandler.reqOutOver'> = (_body, context) => {
  let event = 0;
  if (context.player.record.out_id) {
    if (!isOutingOver(context)) return refuse();
    event = rewardOuting(context);
  }
  return { event, ...endOuting(context) };
};

/** Who comes home by himself at this very moment keeps what he has found. */
export const forceOutOver: Handler<'game.userHandler.forceOutOver'> = (_body, context) =>
  context.player.record.out_id && isOutingOver(context) ? refuse() : endOuting(context);

export const reqOutSub: Handler<'game.userHandler.reqOutSub'> = ({ type }, context) => {
  const { player, seconds, tables } = context;
  const { record } = player;
  const outing = tables.out_type.get(record.out_id);
  if (!isCount(type, PaidWith.Nothing, PaidWith.Flowers)) return refuse();
  if (!outing || isOutingOver(context) || !shorteningsLeft(outing, record.out_adv)) return refuse();
  if (type === PaidWith.Flowers) {
    if (!pay(context, ItemType.FLOWER, priceFor(context))) return refuse();
    record.out_count++;
  }
  const skipped = Math.min(outing.ad_reduce_time * 60, record.out_time - seconds);
  record.out_time -= skipped;
  record.out_adv++;
  // The child has been out for that time as well.
  record.mood_user_time -= skipped;
  changeMood(context);
  const { flower, out_time, out_adv, mood_user, out_count } = record;
  return { flower, out_time, out_adv, mood_user, out_count };
};

function priceFor({ player, tables }: Context): number {
  const { data1: nUseCount = 0, data2: nAddCount = 0 } = tables.config.get(130) ?? {};
  const nBaseCount = tables.config.get(105)?.data2 ?? 0;
  return shorteningPrice(player.record.out_count, { nBaseCount, nAddCount, nUseCount });
}
