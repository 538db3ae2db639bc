import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { ItemType } from '#protocol/enums/ItemType';
import { priceIn, roundPrice } from './prices';

/** Coins of the first stage for the outfits of a stage that are sold for coins: goals for the middle and for the end. */
const coinPrices = [200_000, 2_000_000];

/**
 * Pieces for the outfits that are sold for pieces, and what each further stage adds: together about what comes in during
 * a stage without adverts. A week of signing in brings 50, a turn of the wheel 5.
 */
const piecePrices = [
  { first: 30, more: 15 },
  { first: 80, more: 40 },
];

/** Adverts for an ordinary outfit and for a special one. */
const ADVERTS = 5;
const SPECIAL_ADVERTS = 3;

/** What the outfit costs that is the `index`th of its stage to be obtained in this way. */
export function outfitPrice(stage: number, obtained: ClothesPurchaseType, index: number): number {
  switch (obtained) {
    case ClothesPurchaseType.ByChip: {
      const { first, more } = piecePrices[index]!;
      return first + more * (stage - 1);
    }
    case ClothesPurchaseType.ByMoney:
      return roundPrice(priceIn(stage, coinPrices[index]!));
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
