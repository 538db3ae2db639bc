import { ItemType } from '#protocol/enums/ItemType';
import { table } from '../table';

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

/** The ball and the brush of each stage, which can't be bought. */
const toys: Readonly<Record<number, readonly [ball: number, brush: number]>> = {
  3: [20, 21],
  4: [10, 11],
  5: [16, 17],
  6: [26, 27],
  7: [34, 35],
};

export default table(
  'cat_repay',
  Object.entries(toys).flatMap(([stage, [ball, brush]]) => {
    const stage_id = Number(stage);
    const gifts: Omit<CatRepayRow, 'id' | 'stage_id'>[] = [
      { type: ItemType.FLOWER, item_id: 0, num: 8, reward_chance: 40 },
      { type: ItemType.ClothingChip, item_id: 0, num: 2, reward_chance: 20 },
      { type: ItemType.PetInterAction, item_id: ball, num: 1, reward_chance: 20 },
      { type: ItemType.PetInterAction, item_id: brush, num: 1, reward_chance: 20 },
    ];
    return gifts.map((gift, index) => ({ id: stage_id * 10 + index + 1, stage_id, ...gift }));
  }),
);
