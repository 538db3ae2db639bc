import { PlayWay } from '#game/module/pet/petRules';
import { ItemType } from '#protocol/enums/ItemType';
import { table } from '../table';
import catPlays from './cat_inter';

declare module '#content/table' {
  interface Tables {
    cat_repay: CatRepayRow;
  }
}

/** What a happy cat brings home. */
export interface CatRepayRow {
  id: number;
  stage_id: number;
  type: ItemType;
  /** Which one, for kinds that have many; otherwise 0. */
  item_id: number;
  num: number;
  /** How often, compared with the other rows of the stage. */
  reward_chance: number;
}

/** How often it is a toy, as above. */
const TOYS = 40;

export default table(
  'cat_repay',
  [3, 4, 5, 6, 7].flatMap((stage_id) => {
    const toys = catPlays.rows.filter((play) => play.stage_id === stage_id && play.way === PlayWay.Reward);
    const gifts: Omit<CatRepayRow, 'id' | 'stage_id'>[] = [
      { type: ItemType.FLOWER, item_id: 0, num: 8, reward_chance: 40 },
      { type: ItemType.ClothingChip, item_id: 0, num: 2, reward_chance: 20 },
      // Nobody sells them.
      ...toys.map(({ id }) => ({
        type: ItemType.PetInterAction,
        item_id: id,
        num: 1,
        reward_chance: TOYS / toys.length,
      })),
    ];
    return gifts.map((gift, index) => ({ id: stage_id * 10 + index + 1, stage_id, ...gift }));
  }),
);
