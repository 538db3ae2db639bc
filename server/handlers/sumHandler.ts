/*
 * Hands out the yearly summaries together with the notices whose gifts were taken, and pays the
 * gift of a notice once. Both lists are kept per player: years by their index, taken notices by
 * id.
 */
import { DAYS_PER_YEAR } from '#protocol/constants';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { readRewards } from '#protocol/rewards';
import { give, withIncome } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { takenState } from '../state/letters';
import { sumUpYear, yearState } from '../state/years';

export const reqSumData: Handler<'game.sumHandler.reqSumData'> = (_body, context) => {
  const { player } = context;
  const { exp, if_change } = player.record;
  // Years are stored from 0, so on day 365 the year looked up is 365 / 365 - 1 = 0.
  const years = yearState.of(player);
  // Some children had their birthday before anybody summed up the years.
  if (if_change === GrowthChange.Birthday && !years[exp / DAYS_PER_YEAR - 1]) sumUpYear(context);
  // Becomes an object keyed by notice id, so 7 turns into `{ 7: { nid: 7 } }`.
  const taken = takenState.of(player).map((nid) => [nid, { nid }]);
  return { data: years, data2: Object.fromEntries(taken) };
};

export const getNoticeReward: Handler<'game.sumHandler.getNoticeReward'> = ({ nid }, context) => {
  const taken = takenState.of(context.player);
  const reward = context.tables.notice.get(nid)?.reward;
  // Refuses an unknown notice, one without a gift and one already taken, before anything is
  // changed.
  if (!reward || taken.includes(nid)) return refuse();
  taken.push(nid);
  give(context, withIncome(context, readRewards(reward)));
  return { data: { nid } };
};
