import { DAYS_PER_YEAR } from '#protocol/constants';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import type { Handler } from '../handler';
import { sumUpYear, yearState } from '../state/years';

export const reqSumData: Handler<'game.sumHandler.reqSumData'> = (_body, context) => {
  const { player } = context;
  const { exp, if_change } = player.record;
  const years = yearState.of(player);
  // Some children had their birthday before anybody summed up the years.
  if (if_change === GrowthChange.Birthday && !years[exp / DAYS_PER_YEAR - 1]) sumUpYear(context);
  return { data: years, data2: {} };
};
