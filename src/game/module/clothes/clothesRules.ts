import type { Tables } from '#content/table';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { ItemType } from '#protocol/enums/ItemType';
import type { PlayerRecord } from '#protocol/PlayerRecord';

type ClothesRow = Tables['clothes_type'];

/** Whether an outfit can be bought or claimed now. Doesn't look at whether it is owned already. */
export function canGetClothes(
  row: ClothesRow | null | undefined,
  { chips, coins, steps }: { chips: number; coins: number; steps: number },
): boolean {
  switch (row?.purchase_type) {
    case ClothesPurchaseType.ByChip:
      return chips >= row.condition;
    case ClothesPurchaseType.ByMoney:
      return coins >= row.condition;
    case ClothesPurchaseType.ByInvite:
    case ClothesPurchaseType.ByAd:
    case ClothesPurchaseType.BySign:
    case ClothesPurchaseType.Special:
      return steps >= row.condition;
    default:
      return false;
  }
}

/**
 * The outfits of a stage as the wardrobe lists them: the one on offer, then what friends and advertisements earn, the
 * latest first, then the others. Special ones are only seen while on offer, or once owned.
 */
export function wardrobeList(
  rows: readonly ClothesRow[],
  stage: number,
  isOwned: (id: number) => boolean,
  offer?: ClothesRow | null,
): ClothesRow[] {
  const { ByAd, ByInvite, Special } = ClothesPurchaseType;
  const shown = rows.filter((row) => row.stage_id === stage && (row.purchase_type !== Special || isOwned(row.id)));
  const isEarned = (row: ClothesRow) => row.purchase_type === ByAd || row.purchase_type === ByInvite;
  const isOffered = offer?.stage_id === stage && !isOwned(offer.id);
  return [...(isOffered ? [offer] : []), ...shown.filter(isEarned).reverse(), ...shown.filter((row) => !isEarned(row))];
}

/** Draws the next special offer; `random` is 0 or more and less than 1. The first and the last come half as often. */
export function drawSpecialOffer<Offer>(candidates: readonly Offer[], random: number): Offer | undefined {
  return candidates[Math.round(random * (candidates.length - 1))];
}

/** What a player's record knows of the special offers. */
export type OfferTimes = Pick<PlayerRecord, 'exp' | 'clothes_over' | 'clothes_last' | 'clothes_rand_num'>;

export interface OfferRules {
  /** Only an older child is offered anything. */
  day: number;
  /** From `clothes_last` until the next offer. */
  restSeconds: number;
  perDay: number;
}

/** Whether the next special outfit may be offered now; `seconds` is the server's clock. */
export function isOfferDue(times: OfferTimes, { day, restSeconds, perDay }: OfferRules, seconds: number): boolean {
  return (
    times.exp > day &&
    seconds >= times.clothes_over &&
    seconds >= times.clothes_last + restSeconds &&
    times.clothes_rand_num < perDay
  );
}

/** What an outfit adds to one attribute. */
export interface Bonus {
  type: ItemType;
  points: number;
}

/** The attribute points that come with an outfit: "8895:40_8896:40". */
export function bonusesOf({ train_award }: ClothesRow): Bonus[] {
  return train_award.split('_').flatMap((part) => {
    const [type = 0, points = 0] = part.split(':').map(Number);
    return type >= ItemType.DE && type <= ItemType.LAO ? [{ type, points }] : [];
  });
}
