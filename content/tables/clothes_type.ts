import type { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { outfitAward, outfitPrice } from '../economy/clothes';
import { outfits } from '../items/outfits';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    clothes_type: ClothesTypeRow;
  }
}

/** An outfit. */
export interface ClothesTypeRow {
  /** Stage and number: 10002 is the second of stage 1. */
  id: number;
  stage_id: number;
  stage_desc: string;
  name: string;
  desc: string;
  purchase_type: ClothesPurchaseType;
  /** Where it comes from if it can't be bought. */
  context: string;
  /** Price or number of steps, by `purchase_type`. */
  condition: number;
  /** Attribute points it brings: "8895:40_8896:40". */
  train_award: string;
  /** Picture in the folder "clothesIcon". */
  icon: string;
  /** The child wearing it, in the folder "stage" + stage + "/action". */
  try_img: string;
  /** Photo that comes with it, 0 for none. */
  illustration_id: number;
}

const ages = ['0-1', '2-3', '4-6', '7-9', '10-12', '13-15', '16-18', '19-22'];

export default table(
  'clothes_type',
  outfits.map(({ id, name, description, obtained, source = '' }, place): ClothesTypeRow => {
    const stage = Math.floor(id / 10_000);
    const alike = outfits.slice(0, place).filter((other) => isOf(stage, other.id) && other.obtained === obtained);
    return {
      id,
      stage_id: stage,
      stage_desc: `适合${ages[stage - 1]}岁宝宝`,
      name,
      desc: description,
      purchase_type: obtained,
      context: source,
      condition: outfitPrice(stage, obtained, alike.length),
      train_award: outfitAward(stage, id % 10_000, obtained),
      icon: `${id}.png`,
      try_img: `try_${id}.png`,
      illustration_id: 0,
    };
  }),
);

function isOf(stage: number, outfit: number): boolean {
  return Math.floor(outfit / 10_000) === stage;
}
