import type { Tables } from '#content/table';
import { drawByWeight } from '#protocol/drawByWeight';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';

type Outing = Tables['out_type'];

/** Draws one of the outings by their weights; `roll` is from 0 to below 1. */
export function drawOuting(outings: readonly Outing[], roll: number): Outing | undefined {
  return drawByWeight(outings, ({ chance }) => chance, roll);
}

/** How often an outing can still be made shorter. */
export function shorteningsLeft(outing: Outing | null | undefined, used: number): number {
  return Math.max(0, (outing?.ad_reduce_max ?? 0) - used) || 0;
}

export interface ShorteningPrice {
  nBaseCount: number;
  /** Comes on top each time the player has paid `nUseCount` times. */
  nAddCount: number;
  nUseCount: number;
}

/** Flowers for making an outing shorter, for a player who has paid for it so many times. */
export function shorteningPrice(timesPaid: number, { nBaseCount, nAddCount, nUseCount }: ShorteningPrice): number {
  return nBaseCount + (nUseCount > 0 ? Math.floor(timesPaid / nUseCount) * nAddCount : 0);
}

const payments = [OutItemCostType.Ad, OutItemCostType.Money, OutItemCostType.Flower] as const;

/** What an item is paid with; where several ways are open, the first. Nothing for what can't be bought. */
export function paymentFor(costType: number): (typeof payments)[number] | undefined {
  return payments.find((payment) => costType & payment);
}

const MOST_LACKING = 0.4;

/** An advertisement can stand for the coins that are missing, when most of the price is there. */
export function isLackPayable(price: number, coins: number): boolean {
  return coins < price && (price - coins) / price <= MOST_LACKING;
}
