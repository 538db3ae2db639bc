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

const ADVERTS = 5;
/** Adverts for the cheapest and the dearest special outfit. */
const specialAdverts = [3, 5] as const;

/** What an outfit costs that is obtained in this way; `dearness` goes from 0 to 1. */
export function outfitPrice(stage: number, obtained: ClothesPurchaseType, dearness: number): number {
  switch (obtained) {
    case ClothesPurchaseType.ByChip: {
      const pieces = ({ first, more }: typeof cheapest) => first + more * (stage - 1);
      return between(pieces(cheapest), pieces(dearest), dearness);
    }
    case ClothesPurchaseType.ByMoney:
      return roundPrice(priceIn(stage, ladder(...coinPrices, dearness)));
    case ClothesPurchaseType.ByAd:
      return ADVERTS;
    case ClothesPurchaseType.Special:
      return between(...specialAdverts, dearness);
    default:
      return 0;
  }
}

const between = (low: number, high: number, part: number): number => Math.round(low + (high - low) * part);

const attributes = [ItemType.ZHI, ItemType.TI, ItemType.MEI, ItemType.DE, ItemType.LAO];

/** Points that an outfit brings to two attributes, about as much as a small present of its stage. */
export function outfitAward(stage: number, number: number, obtained: ClothesPurchaseType): string {
  if (obtained === ClothesPurchaseType.ByDefault) return '';
  // Morality and labour begin in the second stage.
  const possible = stage === 1 ? attributes.slice(0, 3) : attributes;
  const points = (30 + 10 * stage) * (obtained === ClothesPurchaseType.Special ? 2 : 1);
  return [number, number + 1].map((place) => `${possible[place % possible.length]}:${points}`).join('_');
}
