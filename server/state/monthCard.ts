import type { Tables } from '#content/table';
import { hasCard } from '#game/module/cz/czRules';
import { MonthCardType } from '#protocol/enums/MonthCardType';
import type { Context } from '../handler';

/** What the player's month card brings, as long as it lasts. */
export function monthCardOf({ player: { record }, seconds, tables }: Context): Tables['pay_monthcard'] | undefined {
  const row = record.monthcard_type === MonthCardType.Collection ? 2 : 1;
  return hasCard(record, seconds) ? tables.pay_monthcard.get(row) : undefined;
}
