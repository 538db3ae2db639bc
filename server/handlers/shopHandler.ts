import type { Tables } from '#content/table';
import {
  cardOffers,
  gasBagFactor,
  gasBagPrice,
  giftOffers,
  goodOfSku,
  hasCollectorsCard,
} from '#game/module/cz/czRules';
import { minutesToday, restAfter, stateAfterRest, stateOfHour, stateOfMinutes } from '#game/module/mall/mallRules';
import { BuyType } from '#protocol/enums/BuyType';
import { ItemType } from '#protocol/enums/ItemType';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import { TouchPackId } from '#protocol/enums/TouchPackId';
import { FriendRefusal, ResultCode } from '#protocol/ResultCode';
import { readRewards } from '#protocol/rewards';
import { type Receipt, testSignature } from '#protocol/testReceipt';
import { add, give, pay, withIncome } from '../economy/goods';
import { deliver } from '../economy/purchases';
import { type Context, type Handler, isCount, refuse } from '../handler';
import { monthCardOf } from '../state/monthCard';
import { countPurchase, shopState } from '../state/shop';

const ORDER_ID = /^[\w.-]{1,80}$/;
/** Whoever still comes to pay for an older one books it again. */
const MOST_UNPAID = 50;
/** The clock of the game may be ahead of the server's by as much. */
const TOLERANCE_MS = 1000;

export const reqShopData: Handler<'game.shopHandler.reqShopData'> = (_body, { player }) => {
  const { claims, purchases, paid, offers } = shopState.of(player);
  return { data: claims, data2: purchases, data3: paid, data4: offers };
};

// ---- free rewards ----

export const getShop: Handler<'game.shopHandler.getShop'> = ({ id }, context) => {
  const { player, seconds, tables } = context;
  const row = tables.shop_type.get(id);
  if (!row || !isDue(context, row)) return refuse();
  if (row.shop_id === ShopType.Genius && !pay(context, ItemType.FLOWER, row.get_condition)) return refuse();
  const { claims } = shopState.of(player);
  const claim = claimsOf(context, row.shop_id);
  claims[row.shop_id] = { ...claim, num: claim.num + 1, time: seconds };

  const parts = readRewards(row.reward);
  const rewards = row.shop_id === ShopType.Free ? [parts[Math.floor(context.chance() * parts.length)]!] : parts;
  for (const { type, num } of rewards) if (type === ItemType.FLOWER) add(context, type, num);
  give(
    context,
    withIncome(
      context,
      rewards.filter(({ type }) => type !== ItemType.FLOWER),
    ),
  );
  return { flower: player.record.flower, data: { id: row.shop_id, num: claim.num + 1, time: seconds } };
};

const claimsOf = ({ player }: Context, type: ShopType) => shopState.of(player).claims[type] ?? { num: 0, time: 0 };

/** Can this very row be taken now? */
function isDue(context: Context, row: Tables['shop_type']): boolean {
  const { player, now, seconds, tables, dateAt } = context;
  const claims = claimsOf(context, row.shop_id);
  const rows = tables.shop_type.filter(({ shop_id }) => shop_id === row.shop_id);
  const conditions = rows.map(({ get_condition }) => get_condition);
  if (row.shop_id === ShopType.Time)
    return [now, now + TOLERANCE_MS].some((moment) => {
      const { state, index } = stateOfHour(claims, conditions, moment, dateAt(moment));
      return state === ShopReceiveState.CanReceive && rows[index] === row;
    });
  if (row.shop_id === ShopType.Online) {
    const state = stateOfMinutes(claims, conditions, minutesToday(claims, player.record.onLineTime));
    return state === ShopReceiveState.CanReceive && rows[claims.num] === row;
  }
  const soon = seconds + TOLERANCE_MS / 1000;
  const isForHisStage = !row.stage_id || row.stage_id === player.record.stage;
  return (
    isForHisStage && stateAfterRest(claims, row.max, restAfter(row, claims.num), soon) === ShopReceiveState.CanReceive
  );
}

// ---- for real money ----

/** Only testers can prove a payment. A real purchase isn't booked: as long as nobody closes it, the store pays it back. */
export const addOrder: Handler<'game.shopHandler.addOrder'> = ({ orderid }, { player, isTesting }) => {
  if (!isTesting || typeof orderid !== 'string' || !ORDER_ID.test(orderid)) return refuse();
  const { orders } = shopState.of(player);
  if (orders.some(({ id }) => id === orderid)) return refuse(ResultCode.HAS_ORDER);
  orders.push({ id: orderid, isPaid: false });
  const unpaid = orders.filter(({ isPaid }) => !isPaid);
  if (unpaid.length > MOST_UNPAID) orders.splice(orders.indexOf(unpaid[0]!), 1);
  return {};
};

/** What is handed out stands in the receipt, which the store has signed, and not in what the client has said before. */
export const payOrder: Handler<'game.shopHandler.payOrder'> = ({ data, sign }, context) => {
  const { player, tables } = context;
  const shop = shopState.of(player);
  const receipt = readReceipt(context, data, sign);
  const order = receipt && shop.orders.find(({ id }) => id === receipt.orderId);
  const good = receipt && goodOfSku(receipt.productId, (name) => tables[name]);
  if (!order || !good) return refuse();
  if (order.isPaid) return refuse(ResultCode.HAS_ORDER);
  order.isPaid = true;
  deliver(context, good);
  shop.paid[good.type] = (shop.paid[good.type] ?? 0) + 1;
  const { monthcard, monthcard_type, monthcard_flag, pass_check } = player.record;
  const purchase = countPurchase(context, good.type, good.id);
  return { data: purchase, monthcard, monthcard_type, monthcard_flag, pass_check };
};

/** A paid purchase of this player, or nothing when anything about it is wrong. */
function readReceipt({ player, isTesting }: Context, data: string, sign: string): Receipt | undefined {
  if (!isTesting || typeof data !== 'string' || sign !== testSignature(data)) return undefined;
  try {
    const receipt = JSON.parse(data) as Receipt;
    const isGood = receipt.accountId === player.id && receipt.purchaseState === 0;
    return isGood && typeof receipt.productId === 'string' ? receipt : undefined;
  } catch {
    return undefined;
  }
}

export const getMonthCard: Handler<'game.shopHandler.getMonthCard'> = (_body, context) => {
  const { record } = context.player;
  const card = monthCardOf(context);
  if (!card || record.monthcard_flag) return refuse();
  record.monthcard_flag = 1;
  add(context, ItemType.FLOWER, card.daily_flower_num);
  add(context, ItemType.ADV_JUMP, card.daily_adcard_num);
  return { flower: record.flower, adv_jump: record.adv_jump, monthcard_flag: record.monthcard_flag };
};

// ---- for flowers ----

export const buyUseFlower: Handler<'game.shopHandler.buyUseFlower'> = ({ id }, context) => {
  const { player, seconds, tables } = context;
  const { record } = player;
  const row = tables.pay_gasbag.get(id);
  if (!row) return refuse(ResultCode.CfgNotFound);
  const { purchases } = shopState.of(player);
  if (row.daily_limit && (purchases[BuyType.GasBag]?.[id]?.num ?? 0) >= row.daily_limit) return refuse();
  const percent = hasCollectorsCard(record, seconds) ? row.discount : undefined;
  const factor = gasBagFactor(tables.pay_gasbag_discount, record.flower, percent);
  if (!pay(context, ItemType.FLOWER, gasBagPrice(factor, row.condition))) return refuse();
  give(context, withIncome(context, readRewards(row.reward)));
  return { data: countPurchase(context, BuyType.GasBag, id), flower: record.flower };
};

// ---- limited offers ----

/** Row of the settings that says how long an offer lasts. */
const OFFER_SETTINGS: Partial<Record<TouchPackId, number>> = {
  [TouchPackId.Pack_Clothes_1]: 148,
  [TouchPackId.Pack_Cards_1]: 149,
  [TouchPackId.Pack_Adv_Jump_1]: 150,
};
const OTHER_OFFERS = 147;

/** Each pack is offered once: whoever asks again hears of the same offer. */
export const addTouchShop: Handler<'game.shopHandler.addTouchShop'> = ({ id }, context) => {
  const { player, seconds, tables } = context;
  if (!isCount(id)) return refuse();
  const { offers } = shopState.of(player);
  const known = offers[id];
  if (known) return { data: known };
  if (!mayOffer(context, id)) return refuse();
  const lasts = tables.config.get(OFFER_SETTINGS[id as TouchPackId] ?? OTHER_OFFERS)?.data2 ?? 0;
  offers[id] = { id, time: seconds + lasts };
  return { data: offers[id] };
};

function mayOffer({ player, seconds }: Context, id: TouchPackId): boolean {
  const { paid, offers } = shopState.of(player);
  const cardAfter: Partial<Record<TouchPackId, BuyType>> = {
    [TouchPackId.Pack_Month_Card_First]: BuyType.FirstPack,
    [TouchPackId.Pack_Month_Card_Pass]: BuyType.PassCheck,
    [TouchPackId.Pack_Month_Card_Card]: BuyType.MonthCard,
  };
  const after = cardAfter[id];
  if (after)
    return !!paid[after] && !cardOffers.some((card) => offers[card]) && !hasCollectorsCard(player.record, seconds);
  if (id === TouchPackId.Pack_First) return Object.keys(paid).length === 0;
  return Object.values(giftOffers).includes(id);
}

// ---- for friend coins ----

export const buyFriendShop: Handler<'game.shopHandler.buyFriendShop'> = ({ shop_id }, context) => {
  const row = context.tables.friend_shop.get(shop_id);
  if (!row) return refuse();
  if (!pay(context, ItemType.FRIEND_COIN, row.cost)) return refuse(FriendRefusal.TooFewCoins);
  give(context, readRewards(row.reward));
  return { friend_coin: context.player.record.friend_coin };
};
