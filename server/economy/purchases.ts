import { type Good, withCard } from '#game/module/cz/czRules';
import { BuyType } from '#protocol/enums/BuyType';
import { MonthCardType } from '#protocol/enums/MonthCardType';
import { readRewards } from '#protocol/rewards';
import type { Context } from '../handler';
import { give, withIncome } from './goods';

const startCard = (type: MonthCardType) => (context: Context, id: number) => {
  const { player, seconds, tables } = context;
  Object.assign(player.record, withCard(player.record, type, seconds));
  give(context, readRewards(tables.pay_monthcard.get(id)!.flower_num));
};

/** Hands out what somebody has paid for. */
const deliveries: Partial<Record<BuyType, (context: Context, id: number) => void>> = {
  [BuyType.Gift]: (context, id) => give(context, readRewards(context.tables.pay_gift.get(id)!.reward)),
  [BuyType.Cz](context, id) {
    const { record } = context.player;
    const tier = 1 << (id - 1);
    const times = record.first_pay & tier ? 1 : 2;
    record.first_pay |= tier;
    const flowers = readRewards(context.tables.pay_recharge.get(id)!.flower_num);
    give(
      context,
      flowers.map((reward) => ({ ...reward, num: reward.num * times })),
    );
  },
  [BuyType.MonthCard]: startCard(MonthCardType.Normal),
  [BuyType.CollectionMonthCard]: startCard(MonthCardType.Collection),
  [BuyType.PassCheck]({ player }) {
    player.record.pass_check = 1;
  },
  [BuyType.FirstPack]: (context, id) =>
    give(context, withIncome(context, readRewards(context.tables.pay_first.get(id)!.reward), 60)),
};

export function deliver(context: Context, { type, id }: Good): void {
  deliveries[type]?.(context, id);
}
