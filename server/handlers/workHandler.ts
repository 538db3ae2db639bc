import { workLevel } from '#game/module/working/workingRules';
import { ItemType } from '#protocol/enums/ItemType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { PaidWith } from '#protocol/enums/PaidWith';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { ResultCode } from '#protocol/ResultCode';
import { pay } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { progressMainTasks } from '../state/mainTasks';
import { earn, payWork, workState } from '../state/work';
import { countForYear } from '../state/years';

export const reqWorkData: Handler<'game.workHandler.reqWorkData'> = (_body, context) => {
  payWork(context);
  const { slots, coinsWaiting } = workState.of(context.player);
  return {
    data: { ...Object.fromEntries(slots.map((slot) => [slot.work_id, slot])), outlineMoney: coinsWaiting },
  };
};

export const reqGetMoney: Handler<'game.workHandler.reqGetMoney'> = (_body, context) => {
  payWork(context);
  const { player } = context;
  return { money: player.record.money, cur_road_blocks: workState.of(player).slots };
};

export const reqAddWorkLv: Handler<'game.workHandler.reqAddWorkLv'> = ({ work_id }, context) => {
  const { player, tables, now } = context;
  payWork(context);
  const slot = workState.of(player).slots.find((one) => one.work_id === work_id);
  const next = slot && workLevel(tables.work_type, work_id, slot.lv + 1);
  if (!slot || !next) return refuse();
  const money = next.purchase_type === PurchaseType.Ad ? 0 : next.upgrade_cost;
  if (!pay(context, ItemType.MONEY, money)) return refuse(ResultCode.MoneyNotEnough);
  if (slot.lv === 0) slot.time = now;
  slot.lv = next.lv;
  countForYear(player, 'work');
  // A level can complete a step towards better pay.
  payWork(context);
  progressMainTasks(context, MainTaskType.WORK_LV, work_id);
  return { money, cur_road_blocks: slot };
};

const AFTER_ADVERTISEMENT = 5;

/** Collects the coins that came in while the player was away, more of them after an advertisement or for flowers. */
export const reqGetOutMoney: Handler<'game.workHandler.reqGetOutMoney'> = ({ double, type }, context) => {
  const { player, tables } = context;
  const work = workState.of(player);
  const { data1, data2: price = 0 } = tables.config.get(106) ?? {};
  const isFree = type === PaidWith.Nothing && (double === 1 || double === AFTER_ADVERTISEMENT);
  const isPaid = type === PaidWith.Flowers && double === (data1 || 3);
  if (!work.coinsWaiting || !(isFree || isPaid)) return refuse();
  if (isPaid && !pay(context, ItemType.FLOWER, price)) return refuse();
  const money = work.coinsWaiting * double;
  Object.assign(work, { coinsWaiting: 0, secondsWaiting: 0 });
  earn(context, money);
  return { money, flower: player.record.flower };
};
