import { ItemType } from '#protocol/enums/ItemType';
import { add, pay } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { workState } from '../state/work';

export const reqWorkData: Handler<'game.workHandler.reqWorkData'> = (_body, { player }) => {
  const { slots, coinsWaiting } = workState.of(player);
  return {
    data: { ...Object.fromEntries(slots.map((slot) => [slot.work_id, slot])), outlineMoney: coinsWaiting },
  };
};

export const reqGetMoney: Handler<'game.workHandler.reqGetMoney'> = (_body, { player }) => ({
  money: player.record.money,
  cur_road_blocks: workState.of(player).slots,
});

const AFTER_ADVERTISEMENT = 5;

/** Collects the coins that came in while the player was away, more of them after an advertisement or for flowers. */
export const reqGetOutMoney: Handler<'game.workHandler.reqGetOutMoney'> = ({ double, type }, context) => {
  const { player, tables } = context;
  const work = workState.of(player);
  const { data1: paidFactor = 0, data2: price = 0 } = tables.config.get(106) ?? {};
  const isFree = type === 0 && (double === 1 || double === AFTER_ADVERTISEMENT);
  const isPaid = type === 1 && double === paidFactor;
  if (!work.coinsWaiting || !(isFree || isPaid)) return refuse();
  if (isPaid && !pay(context, ItemType.FLOWER, price)) return refuse();
  const money = work.coinsWaiting * double;
  work.coinsWaiting = 0;
  add(context, ItemType.MONEY, money);
  return { money, flower: player.record.flower };
};
