import { ladder, priceIn, roundPrice, unit } from './prices';

/** One of the six ways to earn that each stage offers. Units are coins of the first stage. */
interface WorkSlot {
  /** Seconds from one payment to the next. */
  period: number;
  /** Units a second that one more level adds. */
  gain: number;
  unlockPrice: number;
  /** Seconds in which the first paid level and the last one earn their price back. */
  firstPayback: number;
  lastPayback: number;
}

const slot = (
  period: number,
  gain: number,
  unlockPrice: number,
  firstPayback: number,
  lastPayback: number,
): WorkSlot => ({ period, gain, unlockPrice, firstPayback, lastPayback });

export const workSlots: readonly WorkSlot[] = [
  slot(1, 1, 0, 75, 19_499),
  slot(3, 4 / 3, 2_000, 300, 60_000),
  slot(6, 5 / 3, 10_000, 900, 150_000),
  slot(9, 2, 40_000, 2_000, 400_000),
  slot(12, 2.5, 130_000, 4_000, 1_000_000),
  slot(15, 3, 400_000, 7_000, 2_000_000),
];

/** Levels up to about 20 pay for themselves within a stage; those above are trophies. */
export const WORK_LEVELS = 30;

/**
 * Below 1 the middle levels cost more and the last ones less: the last are what a player who comes daily saves for in the
 * second half of a stage, and he shall get one within a day or two.
 */
const PAYBACK_BEND = 0.9;

/** The first slot of a stage starts with two free levels, which the new player's guide counts on. */
const FREE_LEVELS = 2;

/** Coins for a level of the slot at `index`. */
export function workPrice(stage: number, index: number, level: number): number {
  const { gain, unlockPrice, firstPayback, lastPayback } = slotAt(index);
  if (index === 0 && level <= FREE_LEVELS) return 0;
  if (level === 1) return roundPrice(priceIn(stage, unlockPrice));
  const firstPaid = index === 0 ? FREE_LEVELS + 1 : 2;
  const part = (level - firstPaid) / (WORK_LEVELS - firstPaid);
  const payback = ladder(firstPayback, lastPayback, index === 0 ? part : part ** PAYBACK_BEND);
  const price = priceIn(stage, gain * payback);
  return stage === 1 && index === 0 ? Math.floor(price + 1e-6) : roundPrice(price);
}

/** Coins that the slot at `index` pays each period. */
export function workPay(stage: number, index: number, level: number): number {
  const { gain, period } = slotAt(index);
  return Math.round((5 + index + gain * (level - 1)) * period * unit(stage));
}

/** What it takes to earn more by studying: the size of the study item, how often it is used, the factor it brings. */
export const workBonuses = [
  { level: 6, size: 0, uses: 3, factor: 1.2 },
  { level: 11, size: 1, uses: 4, factor: 1.167 },
  { level: 16, size: 2, uses: 4, factor: 1.143 },
  { level: 21, size: 3, uses: 3, factor: 1.125 },
  { level: 26, size: 3, uses: 5, factor: 1.111 },
] as const;

function slotAt(index: number): WorkSlot {
  const found = workSlots[index];
  if (!found) throw new Error(`There is no work slot ${index}.`);
  return found;
}
