import { ItemType } from '#protocol/enums/ItemType';
import type { Reward } from '#protocol/rewards';
import { give, withIncome } from '../../economy/goods';
import { type Handler, refuse } from '../../handler';

/** What `type` says in the calendar of presents. */
const OUTFIT = 2;

export const reqSign: Handler<'game.userHandler.reqSign'> = (_body, context) => {
  const { today } = context;
  const { record } = context.player;
  const row = context.tables.sign_in_type.get(record.sign_day + 1);
  // A clock that is put back brings no day a second time.
  if (!row || Number(record.sign_time) >= Number(today)) return refuse();
  record.sign_day = row.id;
  record.sign_time = today;
  const present: Reward =
    row.type === OUTFIT ? { type: ItemType.CLOTHES, id: row.data, num: row.num } : { type: row.data, num: row.num };
  give(context, withIncome(context, [present]));
  return { sign_day: record.sign_day, sign_time: today };
};
