import type { Tables } from '#content/table';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';

type ClothesRow = Tables['clothes_type'];

/** The outfit that the child wears in a stage of life until another is chosen; 0 for none. */
export function defaultClothes(rows: readonly ClothesRow[], stage: number): number {
  const isDefault = (row: ClothesRow) => row.stage_id === stage && row.purchase_type === ClothesPurchaseType.ByDefault;
  return rows.find(isDefault)?.id ?? 0;
}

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

/** Draws the next special offer; `random` is 0 or more and less than 1. The first and the last come half as often. */
export function drawSpecialOffer<Offer>(candidates: readonly Offer[], random: number): Offer | undefined {
  return candidates[Math.round(random * (candidates.length - 1))];
}
