import { CashTask } from '#protocol/enums/CashTask';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { ResultCode } from '#protocol/ResultCode';
import { type Context, type Handler, refuse } from '../../handler';
import { countForCash } from '../../state/cash';
import { countDailyTask } from '../../state/dailyTasks';
import { progressMainTasks } from '../../state/mainTasks';
import { monthCardOf } from '../../state/monthCard';
import { payWheel, turnWheel, wheelOfDay, wheelState } from '../../state/wheel';

export const reqTurnData: Handler<'game.userHandler.reqTurnData'> = (_body, context) => {
  // A prize that is still being turned to belongs to the old wheel.
  payWheel(context);
  return { turn_data: wheelOfDay(context) };
};

export const beginTurn: Handler<'game.userHandler.beginTurn'> = (_body, context) => {
  const { record } = context.player;
  if (record.turn_num >= turnsOf(context)) return refuse(ResultCode.NumNotEnough);
  payWheel(context);
  if (wheelState.of(context.player).prizes.length === 0) wheelOfDay(context);
  record.turn_num++;
  countDailyTask(context, DailyTaskType.TurntableNum);
  countForCash(context, CashTask.Wheel);
  progressMainTasks(context, MainTaskType.TURNTABLE_TIMES);
  return { turn_num: record.turn_num, id: turnWheel(context) };
};

const turnsOf = (context: Context): number =>
  (context.tables.config.get(101)?.data1 ?? 0) + (monthCardOf(context)?.daily_turntable_max ?? 0);

export const endTurn: Handler<'game.userHandler.endTurn'> = ({ id }, context) => {
  if (!id || id !== wheelState.of(context.player).pending) return refuse();
  payWheel(context);
  return {};
};
