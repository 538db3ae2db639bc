import { stageAt } from './stages';

/** Coins of a stage against those of the stage before: every stage is the same small economy with bigger numbers. */
const GROWTH = 110;

/** What one coin of the first stage is worth in a later one. Wages and prices are thought out in such units. */
export const unit = (stage: number): number => GROWTH ** (stage - 1);

/** A price that is easy to read: two digits, then noughts. */
export function roundPrice(price: number): number {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(price)) - 1);
  return Math.round(price / step) * step;
}

/** The value at `part` (0 to 1) of a ladder that climbs from `low` to `high` by an even factor. */
export const ladder = (low: number, high: number, part: number): number => low * (high / low) ** part;

/** A price of the first stage, in the coins of `stage` and stretched to its length. */
export const priceIn = (stage: number, units: number): number => units * stageAt(stage).priceStretch * unit(stage);
