import { CashTask } from '#protocol/enums/CashTask';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { ItemType } from '#protocol/enums/ItemType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { FIRST_OUTING } from '#protocol/guideGoods';
import { readRewards } from '#protocol/rewards';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { give } from '../economy/goods';
import type { Context } from '../handler';
import { countForCash } from './cash';
import { countDailyTask } from './dailyTasks';
import { givePhoto } from './events';
import { eachRequest } from './moments';
import { changeMood } from './mood';
import { findWeekendPiece } from './photoPieces';
import { findHolidayPiece } from './puzzles';
import { talentOf } from './talents';
import { workIncome } from './work';
import { countForYear } from './years';

/*
 * An outing in the record: `out_id` is its row, `out_time` the second in which it is over, `out_item` what the child has
 * with him, `out_adv` how often it was made shorter. It stays there until the player has welcomed the child.
 */

/** The clock of the game may be ahead of the server's by as much. */
const TOLERANCE = 1;

// No outing takes longer from now on than it does as a whole, even if the clock was ahead when it began.
eachRequest(({ player: { record }, seconds, tables }) => {
  const outing = tables.out_type.get(record.out_id);
  if (outing) record.out_time = Math.min(record.out_time, seconds + outing.time * 60);
});

export function isOutingOver({ player, seconds }: Context): boolean {
  return seconds + TOLERANCE >= player.record.out_time;
}

/** The child is at home again. */
export function endOuting(context: Context) {
  const home = { out_id: 0, out_time: 0, out_item: 0, out_adv: 0 };
  changeMood(context);
  Object.assign(context.player.record, home);
  return home;
}

/**
 * Hands over what the outing has brought: coins for so many seconds of work, attributes, and sometimes a new photo, whose
 * event it gives.
 */
export function rewardOuting(context: Context): number {
  const { player, tables } = context;
  const { out_id, out_item } = player.record;
  const bonus = tables.out_item.get(out_item)?.bonus ?? 0;
  const rewards = readRewards(tables.out_type.get(out_id)?.reward2 ?? '').map(({ type, num }) => ({
    type,
    num: type === ItemType.MONEY ? Math.floor(num * workIncome(context)) : Math.round(num * (1 + bonus / 100)),
  }));
  give(context, rewards);
  countForYear(player, 'out_num');
  countDailyTask(context, DailyTaskType.OutNum);
  countForCash(context, CashTask.Out);
  findHolidayPiece(context);
  // Nothing else may come up while a guide tells of the first one.
  if (out_id !== FIRST_OUTING) findWeekendPiece(context);
  return photoFrom(context)?.event_id ?? 0;
}

/** The first outing always brings one: the guide tells of it. */
function photoFrom(context: Context): EmergencyInfo | undefined {
  const { player, tables, chance } = context;
  const { illustration_id = 0, illustration_chace = 0 } = tables.out_type.get(player.record.out_id) ?? {};
  const percent = illustration_chace + talentOf(context, SpecialtyId.OutPhoto);
  const isLucky = player.record.out_id === FIRST_OUTING || chance() * 100 < percent;
  return isLucky ? givePhoto(context, illustration_id) : undefined;
}
