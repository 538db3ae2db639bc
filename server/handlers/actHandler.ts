import { drawGift, flowerPriceOf, hasCatGift, isUsedUp, PlayWay } from '#game/module/pet/petRules';
import { ItemType } from '#protocol/enums/ItemType';
import { ResultCode } from '#protocol/ResultCode';
import { give, pay } from '../economy/goods';
import { type Context, type Handler, refuse } from '../handler';
import { catAtHome, catState, petItemOf, petItemState } from '../state/petItems';
import { countForYear } from '../state/years';

const MINUTE_MS = 60_000;
/** A request may be a little early, when the one before it was late. */
const GRACE_MS = 5000;

export const reqActData: Handler<'game.actHandler.reqActData'> = (_body, { player }) => ({
  data: petItemState.of(player),
});

export const addClose: Handler<'game.actHandler.addClose'> = (_body, context) => {
  const { player, now, tables } = context;
  const row = catAtHome(context);
  if (!row) return refuse();
  const cat = catState.of(player);
  const { data1 = 1, data2 = 0 } = tables.config.get(42) ?? {};
  const pause = Number(data1) * MINUTE_MS;
  // A clock that was ahead must not keep the next one waiting until it is as late again.
  if (cat.nextMinute > now + pause + GRACE_MS) cat.nextMinute = now;
  if (now >= cat.nextMinute - GRACE_MS) {
    cat.nextMinute = Math.max(cat.nextMinute, now) + pause;
    player.record.close = Math.min(row.max_close, player.record.close + Number(data2));
  }
  return { close: player.record.close };
};

export const reqAddActEx: Handler<'game.actHandler.reqAddActEx'> = ({ act_id, num, type }, context) => {
  const play = playOf(context, act_id);
  if (!play || num !== 1) return refuse();
  const price = type === 1 ? flowerPriceOf(play) : coinPriceOf(play);
  if (price === undefined) return refuse();
  if (isUsedUp(play, petItemOf(context, act_id))) return refuse(ResultCode.NumNotEnough);
  if (!pay(context, type === 1 ? ItemType.FLOWER : ItemType.MONEY, price)) return refuse(ResultCode.MoneyNotEnough);
  const feelings = playWithCat(context, play);
  const { money, flower } = context.player.record;
  return { ...feelings, money, flower, act_id };
};

export const reqUseAct: Handler<'game.actHandler.reqUseAct'> = ({ act_id }, context) => {
  const play = playOf(context, act_id);
  if (!play) return refuse();
  const item = petItemOf(context, act_id);
  if (item.act_num < 1 || isUsedUp(play, item)) return refuse(ResultCode.NumNotEnough);
  item.act_num--;
  return { ...playWithCat(context, play), act_id };
};

export const reqFindCat: Handler<'game.actHandler.reqFindCat'> = ({ type }, context) => {
  const { player, tables } = context;
  const { record } = player;
  const row = tables.cat[record.stage - 1];
  if (!row || !catState.of(player).isHere || row.max_close === 0 || catAtHome(context)) return refuse();
  if (type !== 0 && !pay(context, ItemType.MONEY, row.search_cost)) return refuse(ResultCode.MoneyNotEnough);
  record.close = Math.max(row.initial_close, row.away_close);
  return { money: record.money, close: record.close, mood: record.mood };
};

export const reqCatReward: Handler<'game.actHandler.reqCatReward'> = (_body, context) => {
  const { player, tables, chance } = context;
  const row = catAtHome(context);
  if (!row || !hasCatGift(row, player.record.mood)) return refuse();
  const gift = drawGift(tables.cat_repay, player.record.stage, chance());
  if (!gift) return refuse();
  player.record.mood -= row.repay_mood;
  countForYear(player, 'cat');
  give(context, [{ type: gift.type, num: gift.num, id: gift.item_id }]);
  return { mood: player.record.mood };
};

type Play = Context['tables']['cat_inter'][number];

/** Something that can be done with the cat now: it is at home and of the right age for it. */
function playOf(context: Context, id: number): Play | undefined {
  const play = context.tables.cat_inter.get(id);
  return catAtHome(context) && play?.stage_id === context.player.record.stage ? play : undefined;
}

/** Adverts cost nothing but their time. */
function coinPriceOf({ way, cost }: Play): number | undefined {
  return way === PlayWay.Coins || way === PlayWay.Advert ? cost : undefined;
}

function playWithCat(context: Context, { id, add_close, add_mood }: Play) {
  const { record } = context.player;
  const item = petItemOf(context, id);
  item.act_use++;
  record.close = Math.min(catAtHome(context)?.max_close ?? 0, record.close + add_close);
  record.mood += add_mood;
  context.push('onAct', item);
  return { close: record.close, mood: record.mood };
}
