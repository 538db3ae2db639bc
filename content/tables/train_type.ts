import { AttrType } from '#protocol/enums/AttrType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    train_type: TrainTypeRow;
  }
}

/** Where a level of an attribute begins. */
export interface TrainTypeRow {
  id: number;
  type: AttrType;
  lv: number;
  /** Points. */
  exp: number;
}

/** Points for levels 1 to 10; each level after them takes the same number more. */
const firstLevels = [0, 150, 370, 670, 1040, 1490, 2010, 2600, 3260, 4000];
const LATER_LEVEL = 800;
const HIGHEST_LEVEL = 100;

const pointsFor = (level: number) =>
  firstLevels[level - 1] ?? firstLevels.at(-1)! + LATER_LEVEL * (level - firstLevels.length);

export default table(
  'train_type',
  [AttrType.Morality, AttrType.Wisdom, AttrType.Physical, AttrType.Taste, AttrType.Labour].flatMap((type) =>
    Array.from({ length: HIGHEST_LEVEL }, (_, below) => ({
      id: type * 1000 + below + 1,
      type,
      lv: below + 1,
      exp: pointsFor(below + 1),
    })),
  ),
);
