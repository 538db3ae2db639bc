import { drawByWeight } from '#protocol/drawByWeight';
import { CardKind } from '#protocol/enums/CardKind';
import { ItemType } from '#protocol/enums/ItemType';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';
import type { WheelPrize } from '#protocol/routes';
import { give, withIncome } from '../economy/goods';
import type { Context } from '../handler';
import { isRested, recoverEnergy } from './energy';
import { eachDay, eachLogin } from './moments';
import { playerState } from './playerState';
import { isWeekend } from './weekend';

/** The eight prizes that the player sees, since which day, and the one that the wheel is turning to. */
export const wheelState = playerState('wheel', () => ({ day: '', prizes: [] as WheelPrize[], pending: 0 }));

eachDay(({ player }) => {
  const wheel = wheelState.of(player);
  // Whoever has it before him at midnight may turn it on, but not for days: that of the weekend is better.
  if (!wheel.day) wheel.prizes = [];
  wheel.day = '';
});

const WEEKDAYS = 1;
const WEEKEND = 2;

/**
 * The wheel of this day; the treasure of the weekend is better. It stays as it was laid out, or whoever doesn't like a
 * prize would open it until he does.
 */
export function wheelOfDay(context: Context): WheelPrize[] {
  const { player, tables, today } = context;
  const { stage } = player.record;
  const wheel = wheelState.of(player);
  if (wheel.day >= today && wheel.prizes[0]?.stage_id === stage) return wheel.prizes;
  const range = isWeekend(context) ? WEEKEND : WEEKDAYS;
  const rows = tables.turntable.filter((row) => row.stage_id === stage && row.range === range);
  wheel.day = today;
  wheel.prizes = rows.map(({ range: _, ...prize }) => ({
    ...prize,
    item_id: prize.item_id || anyOf(context, prize.type),
  }));
  return wheel.prizes;
}

/** Of kinds that have many, the player sees which one he can win. */
function anyOf({ player, tables, chance }: Context, type: ItemType): number {
  const ids: Partial<Record<ItemType, () => { id: number }[]>> = {
    [ItemType.FEATURE_CARD]: () => tables.card_type.filter((card) => card.type === CardKind.Feature),
    [ItemType.OUT_ITEM]: () =>
      tables.out_item.filter(
        ({ stage_id, cost_type }) => stage_id === player.record.stage && cost_type & OutItemCostType.Turntable,
      ),
  };
  const choice = ids[type]?.() ?? [];
  return choice[Math.floor(chance() * choice.length)]?.id ?? 0;
}

/** Energy is only won by a child who has room for it. */
export function turnWheel(context: Context): number {
  const wheel = wheelState.of(context.player);
  recoverEnergy(context);
  const prizes = wheel.prizes.filter(({ type }) => type !== ItemType.ENERGY || !isRested(context));
  wheel.pending = drawByWeight(prizes, ({ chance }) => chance, context.chance())?.id ?? 0;
  return wheel.pending;
}

/** Pays what the wheel has stopped at, also when the line broke while it turned. */
export function payWheel(context: Context): void {
  const wheel = wheelState.of(context.player);
  const prize = wheel.prizes.find(({ id }) => id === wheel.pending);
  wheel.pending = 0;
  if (prize) give(context, withIncome(context, [{ type: prize.type, id: prize.item_id, num: prize.num }]));
}

eachLogin(payWheel);
