import { ladder, roundPrice, unit } from './prices';
import { firstDay, stageAt } from './stages';

// Furniture

export const FURNITURE_LEVELS = 5;

/** The dearest level of the room, in coins of the first stage. Dearer, and a long visit can end without any purchase. */
const DEAREST_FURNITURE = 460_000;

/** Pieces that a room was planned with. Prices and goals go by these, so that another one leaves them as they are. */
export const plannedPieces = (stage: number): number => [6, 7][stage - 1] ?? 8;

/**
 * Coins for a level of a piece, by how many of its room are cheaper. One ladder runs through all levels of all pieces:
 * the level counts most, those before it a little, so that something is always the next to buy.
 */
export function furniturePrice(stage: number, cheaper: number, level: number): number {
  const count = plannedPieces(stage);
  const part = (level - 1 + cheaper / count) / (FURNITURE_LEVELS - 1 + (count - 1) / count);
  const cheapest = stage === 1 ? 100 : 400;
  const dearest = DEAREST_FURNITURE * stageAt(stage).priceStretch;
  return roundPrice(ladder(cheapest, dearest, part ** 0.75) * unit(stage));
}

// Study items

/** The four sizes of study items, from the cheapest to the dearest. */
export type ItemSize = 0 | 1 | 2 | 3;

const CHEAPEST_STUDY_ITEM = 300;
const DEAREST_STUDY_ITEM = 80_000;

/** Prices that were settled by hand. */
const fixedStudyPrices: Readonly<Record<number, number>> = { 20010: 3_000, 20068: 159_720_000_000 };

/** In this order the items of one size follow one another on the price ladder; the first stage lacks the outer two. */
const priceOrder = [5, 1, 2, 3, 4];

/** Coins for the first copy of a study item. */
export function studyPrice(stage: number, build: number, attribute: number, size: ItemSize): number {
  const fixed = fixedStudyPrices[build];
  if (fixed) return fixed;
  const attributes = stage === 1 ? priceOrder.slice(2) : priceOrder;
  const place = size * attributes.length + attributes.indexOf(attribute);
  const cheapest = CHEAPEST_STUDY_ITEM * (stage === 1 ? 1 : 4);
  const dearest = DEAREST_STUDY_ITEM * stageAt(stage).priceStretch;
  return roundPrice(ladder(cheapest, dearest, place / (attributes.length * 4 - 1)) * unit(stage));
}

/** Points that one use of an item gives against the smallest item of its stage. */
const pointWeights = [1, 1.6, 2.3, 3.1] as const;

/** What studying is like in each stage; the lists go by the size of the item. */
const studies = [
  // A stage's items together give one attribute this many points, a little more than the best school asks for. Their
  // times are such that whoever buys them all still has something to study on the stage's last days.
  { points: 5900, seconds: [60, 150, 280, 430], energy: [5, 10, 15, 20], uses: [6, 6, 5, 3] },
  { points: 5600, seconds: [60, 120, 190, 270], energy: [5, 10, 15, 20], uses: [5, 5, 4, 3] },
  { points: 5900, seconds: [120, 190, 270, 360], energy: [10, 15, 20, 25], uses: [6, 6, 5, 5] },
  { points: 5900, seconds: [130, 215, 300, 400], energy: [10, 15, 20, 25], uses: [6, 6, 6, 5] },
  { points: 5800, seconds: [150, 245, 340, 450], energy: [10, 15, 20, 30], uses: [6, 6, 6, 5] },
  { points: 5800, seconds: [185, 305, 420, 555], energy: [15, 20, 25, 30], uses: [7, 6, 6, 5] },
  { points: 7000, seconds: [230, 360, 490, 650], energy: [15, 20, 25, 35], uses: [6, 6, 6, 5] },
  { points: 7400, seconds: [330, 520, 720, 950], energy: [15, 20, 30, 40], uses: [6, 6, 6, 5] },
] as const;

export interface Study {
  points: number;
  seconds: number;
  energy: number;
  /** How often a bought copy can be used. */
  uses: number;
}

/** What one use of a study item costs and gives. */
export function studyWith(stage: number, size: ItemSize): Study {
  const { points, seconds, energy, uses } = studies[stage - 1]!;
  const copies = 2;
  const shares = uses.reduce((sum, times, index) => sum + times * copies * pointWeights[index]!, 0);
  return {
    points: Math.round(((points / shares) * pointWeights[size]) / 5) * 5,
    seconds: seconds[size],
    energy: energy[size],
    uses: uses[size],
  };
}

/** Percent that each further copy costs of the one before. */
export const NEXT_COPY_PERCENT = 150;

/** Morality and labour begin in the second stage; a third copy lets them catch up. */
export const copiesOf = (stage: number, attribute: number): number =>
  stage === 2 && (attribute === 1 || attribute === 5) ? 3 : 2;

// Gifts

const giftPoints = [
  [40, 60, 90, 120],
  [50, 80, 110, 150],
  [60, 90, 130, 170],
  [70, 110, 150, 200],
  [80, 130, 180, 230],
  [90, 140, 200, 260],
  [100, 160, 220, 290],
  [120, 180, 250, 320],
] as const;

export const giftPointsOf = (stage: number, size: ItemSize): number => giftPoints[stage - 1]![size];

const giftFlowers = [40, 80, 120, 160] as const;
/** What the two dear sizes cost more with each stage of coin gifts: flowers pile up as the stages get longer. */
const MORE_FLOWERS_EACH_STAGE: readonly number[] = [0, 0, 20, 100];
const giftCoins: readonly number[] = [60_000, 250_000];

/** From this stage on the two small gifts cost coins, because flowers are wanted elsewhere. */
const FIRST_STAGE_OF_COIN_GIFTS = 5;

export type GiftPrice = { coins: number } | { flowers: number };

export function giftPrice(stage: number, size: ItemSize): GiftPrice {
  const coins = stage >= FIRST_STAGE_OF_COIN_GIFTS ? giftCoins[size] : undefined;
  const later = Math.max(0, stage - FIRST_STAGE_OF_COIN_GIFTS + 1);
  if (coins === undefined) return { flowers: giftFlowers[size] + MORE_FLOWERS_EACH_STAGE[size]! * later };
  return { coins: roundPrice(coins * stageAt(stage).priceStretch * unit(stage)) };
}

/** Part of the stage after which a gift is sold. There is always one for flowers from the first day on. */
const giftOpening = [0, 0.12, 0.3, 0.5] as const;
const laterGiftOpening = [0, 0.12, 0, 0.25] as const;

export function giftOpensOn(stage: number, size: ItemSize): number {
  const from = firstDay(stage);
  const opening = stage < FIRST_STAGE_OF_COIN_GIFTS ? giftOpening : laterGiftOpening;
  return Math.round((from + opening[size] * (stageAt(stage).lastDay - from)) / 10) * 10;
}
