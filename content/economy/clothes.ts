import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { ItemType } from '#protocol/enums/ItemType';
import { ladder, priceIn, roundPrice } from './prices';

/** Coins of the first stage for the cheapest and the dearest outfit of a stage: goals for its middle and for its end. */
const coinPrices = [200_000, 2_000_000] as const;

/**
 * Pieces for the cheapest and the dearest outfit that are sold for pieces, and what each further stage adds: together
 * about what comes in during a stage without adverts. A week of signing in brings 50, a turn of the wheel 5.
 */
const cheapest = { first: 30, more: 15 };
const dearest = { first: 80, more: 40 };

/** Adverts for an ordinary outfit and for a special one. */
const ADVERTS = 5;
const SPECIAL_ADVERTS = 3;

/** What the outfit costs that is the `index`th of `count` in its stage to be obtained in this way. */
export function outfitPrice(stage: number, obtained: ClothesPurchaseType, index: number, count: number): number {
  const part = count > 1 ? index / (count - 1) : 0;
  switch (obtained) {
    case ClothesPurchaseType.ByChip: {
      const [low, high] = [cheapest, dearest].map(({ first, more }) => first + more * (stage - 1)) as [number, number];
      return Math.round(low + (high - low) * part);
    }
    case ClothesPurchaseType.ByMoney:
      return roundPrice(priceIn(stage, ladder(...coinPrices, part)));
    case ClothesPurchaseType.ByAd:
      return ADVERTS;
    case ClothesPurchaseType.Special:
      return SPECIAL_ADVERTS + index * 2;
    default:
      return 0;
  }
}

const attributes = [ItemType.ZHI, ItemType.TI, ItemType.MEI, ItemType.DE, ItemType.LAO];

/** Points that an outfit brings to two attributes, about as much as a small present of its stage. */
export function outfitAward(stage: number, number: number, obtained: ClothesPurchaseType): string {
  if (obtained === ClothesPurchaseType.ByDefault) return '';
  // Morality and labour begin in the second stage.
  const possible = stage === 1 ? attributes.slice(0, 3) : attributes;
  const points = (30 + 10 * stage) * (obtained === ClothesPurchaseType.Special ? 2 : 1);
  return [number, number + 1].map((place) => `${possible[place % possible.length]}:${points}`).join('_');
}
