import { presentOf } from '#game/module/daily/signRules';
import { give, withIncome } from '../../economy/goods';
import { type Handler, refuse } from '../../handler';

export const reqSign: Handler<'game.userHandler.reqSign'> = (_body, context) => {
  const { today } = context;
  const { record } = context.player;
  const row = context.tables.sign_in_type.get(record.sign_day + 1);
  // A clock that is put back brings no day a second time.
  if (!row || Number(record.sign_time) >= Number(today)) return refuse();
  record.sign_day = row.id;
  record.sign_time = today;
  give(context, withIncome(context, [presentOf(row)]));
  return { sign_day: record.sign_day, sign_time: today };
};
