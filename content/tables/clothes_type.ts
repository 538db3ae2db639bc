import type { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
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

export default table('clothes_type', []);
