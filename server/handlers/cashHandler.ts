import { CashTask } from '#protocol/enums/CashTask';
import { TaskState } from '#protocol/enums/TaskState';
import { ResultCode } from '#protocol/ResultCode';
import { type Handler, refuse } from '../handler';
import { cashEntry, cashState, countForCash, isCashTime, prizePoolState, tellCashStep } from '../state/cash';
import { keeperOf } from '../state/flowerBoard';

export const reqCashData: Handler<'game.cashHandler.reqCashData'> = (_body, context) => ({
  data: context.tables.cash_task.map((row) => cashEntry(context, row)),
});

/** Clients tell of every visit, whether there is an activity or not. */
export const reqCashSign: Handler<'game.cashHandler.reqCashSign'> = (_body, context) => {
  const { record } = context.player;
  if (!record.cash_sign && isCashTime(context)) {
    record.cash_sign = 1;
    countForCash(context, CashTask.Sign);
  }
  return { cash_sign: record.cash_sign };
};

export const reqCashReward: Handler<'game.cashHandler.reqCashReward'> = ({ id }, context) => {
  const { player, tables } = context;
  const row = tables.cash_task.get(id);
  if (!row || !isCashTime(context) || cashEntry(context, row).received !== TaskState.Available) return refuse();
  cashState.of(player).claimed.push(id);
  player.record.cash += row.cash;
  tellCashStep(context, row.event);
  return { cash: player.record.cash, data: cashEntry(context, row) };
};

/** There is no wallet behind this server: the money only leaves the prize pool. */
export const reqGetCash: Handler<'game.cashHandler.reqGetCash'> = (_body, context) => {
  const { record } = context.player;
  const keeper = keeperOf(context);
  const left = prizePoolState.of(keeper) - record.cash;
  if (record.cash <= 0 || left <= 0) return refuse(ResultCode.CRASH_FAIL);
  prizePoolState.set(keeper, left);
  record.cash = 0;
  return { cash: 0 };
};

export const setShowRed: Handler<'game.cashHandler.setShowRed'> = ({ show }, { player }) => {
  player.record.show_red = show ? 1 : 0;
  return { show_red: player.record.show_red };
};
