import type { Tables } from '#content/table';
import { isLackPayable, paymentFor } from '#game/module/out/outRules';
import { ItemType } from '#protocol/enums/ItemType';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';
import { canGive, give, isCounted, pay } from '../economy/goods';
import { type Context, type Handler, isCount, refuse } from '../handler';
import { outItemState } from '../state/outItems';
import { payWork } from '../state/work';

export const reqOutItemData: Handler<'game.itemHandler.reqOutItemData'> = (_body, { player }) => ({
  data: outItemState.of(player),
});

export const changeOutItem: Handler<'game.itemHandler.changeOutItem'> = ({ id, num, money }, context) => {
  const { record } = context.player;
  const item = context.tables.out_item.get(id);
  if (item?.stage_id !== record.stage || num !== 1 || !payFor(context, item, money)) return refuse();
  give(context, [{ type: ItemType.OUT_ITEM, id, num }]);
  return { money: record.money, flower: record.flower };
};

function payFor(context: Context, { cost, cost_type }: Tables['out_item'], offered: number): boolean {
  const { record } = context.player;
  switch (paymentFor(cost_type)) {
    case OutItemCostType.Ad:
      return true;
    case OutItemCostType.Flower:
      return pay(context, ItemType.FLOWER, cost);
    case OutItemCostType.Money: {
      payWork(context);
      // Only after an advertisement the client offers less than the price. It stands for the coins that are missing.
      const isLackPaid = offered < cost && isLackPayable(cost, record.money);
      return pay(context, ItemType.MONEY, isLackPaid ? record.money : cost);
    }
    default:
      return false;
  }
}

/** What isn't just a number may be handed out one by one, and all others wait meanwhile. */
const MOST_THINGS = 1000;

/** Test panel: anything that can be given, or taken away with a negative number. */
export const reqAddItem: Handler<'game.itemHandler.reqAddItem'> = ({ type, id, num }, context) => {
  const most = isCounted(type) ? Number.MAX_SAFE_INTEGER : MOST_THINGS;
  if (!context.isTesting || !isCount(num, -most, most) || num === 0 || !canGive(type)) return refuse();
  give(context, [{ type, id, num }]);
  return {};
};
