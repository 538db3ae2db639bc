import type { Tables } from '#content/table';
import { SECONDS_PER_DAY } from '#protocol/constants';
import { BuyType } from '#protocol/enums/BuyType';
import { MonthCardType } from '#protocol/enums/MonthCardType';
import { TouchPackId } from '#protocol/enums/TouchPackId';

/** Something on sale: its kind and its row there. */
export interface Good {
  type: BuyType;
  id: number;
}

type SoldTable = 'pay_gift' | 'pay_recharge' | 'pay_monthcard' | 'pay_first';
type RowsOf = (table: SoldTable) => readonly { id: number; skuid: string }[];

/** Under this name the store sells the pass of the road of life. */
export const PASS_SKU = 's1_pass_check_01';
/** Days that a month card lasts. */
const CARD_DAYS = 30;

/** What a store sells under a name. Some goods have a name for each price: the same stem with two digits. */
export function goodOfSku(sku: string, rowsOf: RowsOf): Good | null {
  const stem = sku.replace(/\d\d$/, '');
  const find = (type: BuyType, table: SoldTable, name: string): Good | null => {
    const row = rowsOf(table).find(({ skuid }) => skuid === name);
    return row ? { type, id: row.id } : null;
  };
  return (
    find(BuyType.Gift, 'pay_gift', stem) ??
    find(BuyType.MonthCard, 'pay_monthcard', sku) ??
    find(BuyType.CollectionMonthCard, 'pay_monthcard', stem) ??
    find(BuyType.Cz, 'pay_recharge', sku) ??
    find(BuyType.FirstPack, 'pay_first', sku) ??
    (sku === PASS_SKU ? { type: BuyType.PassCheck, id: 0 } : null)
  );
}

/** The packs that are offered for a limited time, by their row among the gift packs. */
export const giftOffers: Readonly<Record<number, TouchPackId>> = {
  1: TouchPackId.Pack_Clothes_1,
  2: TouchPackId.Pack_Cards_1,
  3: TouchPackId.Pack_Adv_Jump_1,
};

/** Of these only one is ever offered. */
export const cardOffers = [
  TouchPackId.Pack_Month_Card_Card,
  TouchPackId.Pack_Month_Card_First,
  TouchPackId.Pack_Month_Card_Pass,
] as const;

/** The part of its price that a pack of coins costs whoever owns so many flowers. */
export function gasBagFactor(
  steps: readonly Tables['pay_gasbag_discount'][],
  flowers: number,
  collectorsPercent?: number,
): number {
  let factor = 1;
  for (const { flower_num, discount } of steps) {
    const [least = 0, most = 0] = flower_num.split(':').map(Number);
    if (flowers >= least && flowers <= most) factor = discount / 100;
  }
  return collectorsPercent === undefined ? factor : (factor * collectorsPercent) / 100;
}

export const gasBagPrice = (factor: number, condition: number): number => Math.ceil(factor * condition);

interface Card {
  monthcard: number;
  monthcard_type: number;
  monthcard_flag: number;
}

export const hasCard = ({ monthcard }: Pick<Card, 'monthcard'>, seconds: number): boolean => monthcard > seconds;

export const hasCollectorsCard = (card: Pick<Card, 'monthcard' | 'monthcard_type'>, seconds: number): boolean =>
  hasCard(card, seconds) && card.monthcard_type === MonthCardType.Collection;

/** The same card again lasts longer; a better one takes the place of the other and begins anew. */
export function withCard(card: Card, type: MonthCardType, seconds: number): Card {
  const month = CARD_DAYS * SECONDS_PER_DAY;
  const isLonger = hasCard(card, seconds) && card.monthcard_type >= type;
  if (isLonger) return { ...card, monthcard: card.monthcard + month };
  return { monthcard: Math.max(card.monthcard, seconds + month), monthcard_type: type, monthcard_flag: 0 };
}
