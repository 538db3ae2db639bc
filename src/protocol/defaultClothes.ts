import { ClothesPurchaseType } from './enums/ClothesPurchaseType';

interface Outfit {
  readonly id: number;
  readonly stage_id: number;
  readonly purchase_type: number;
}

/** The outfit that the child wears in a stage of life until another is chosen; 0 for none. */
export function defaultClothes(outfits: readonly Outfit[], stage: number): number {
  const isDefault = (row: Outfit) => row.stage_id === stage && row.purchase_type === ClothesPurchaseType.ByDefault;
  return outfits.find(isDefault)?.id ?? 0;
}
