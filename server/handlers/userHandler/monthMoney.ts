import { isMonthOver, MONTH_MONEY_SECONDS } from '#game/module/working/workingRules';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { type Handler, refuse } from '../../handler';
import { talentOf } from '../../state/talents';
import { earn, payWork, resumeWork, workIncome } from '../../state/work';

const DEFAULT_INTERVAL_DAYS = 30;

/** When the father's monthly bonus is due, work and growth stop until it is collected. It is paid once. */
export const changeStopWork: Handler<'game.userHandler.changeStopWork'> = ({ double }, context) => {
  const { player, seconds, tables } = context;
  const { record } = player;
  if (double === 0) {
    const interval = tables.config.get(122)?.data1 || DEFAULT_INTERVAL_DAYS;
    if (!record.stop_work) {
      if (!isMonthOver(record.exp, record.last_stop_work, interval)) return refuse();
      payWork(context);
      record.stop_work = 1;
      record.last_stop_work = record.exp;
    }
  } else {
    if (!record.stop_work || !Object.values<number>(MONTH_MONEY_SECONDS).includes(double)) return refuse();
    const bonus = 1 + talentOf(context, SpecialtyId.MonthMoney) / 100;
    earn(context, Math.floor(double * workIncome(context) * bonus));
    record.stop_work = 0;
    record.add_time = seconds;
    resumeWork(context);
  }
  const { stop_work, last_stop_work, money, add_time } = record;
  return { stop_work, last_stop_work, money, add_time };
};
