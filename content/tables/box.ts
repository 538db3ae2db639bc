import { ItemType } from '#protocol/enums/ItemType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    box: BoxRow;
  }
}

export interface BoxRow {
  id: number;
  /** Picture in the folder "home". */
  pic: string;
  /** What is in it, written like any reward. */
  reward: string;
}

export default table(
  'box',
  [{ id: 1, pic: 'hy_icon_05.png', reward: `${ItemType.ClothingChip}:20_${ItemType.ADV_JUMP}:2` }],
  { pic: 'home/' },
);
