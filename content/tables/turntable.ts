import { ItemType } from '#protocol/enums/ItemType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    turntable: TurntableRow;
  }
}

/** A prize of the lucky wheel; eight rows on end are one wheel. */
export interface TurntableRow {
  id: number;
  range: number;
  stage_id: number;
  type: ItemType;
  item_id: number;
  /** Amount; coins count in seconds of income. */
  num: number;
  chance: number;
}

type Prize = readonly [type: ItemType, num: number, chance: number, item?: number];

/** The needle finds a prize by its number, and every wheel has eight. */
type Wheel = readonly [Prize, Prize, Prize, Prize, Prize, Prize, Prize, Prize];

const ordinary: Wheel = [
  [ItemType.FLOWER, 10, 2000],
  [ItemType.FEATURE_CARD, 1, 1500],
  [ItemType.FLOWER, 20, 1000],
  [ItemType.ENERGY, 30, 1000],
  [ItemType.MONEY, 120, 1500],
  [ItemType.ClothingChip, 5, 1000],
  [ItemType.FLOWER, 30, 1000],
  [ItemType.MONEY, 180, 1000],
];

/** What the second wheel has for the cat, in the stages that have one. */
const forCat: Readonly<Record<number, number>> = { 3: 21, 4: 11, 5: 17, 6: 27, 7: 33 };

const better = (stage: number): Wheel => [
  [ItemType.FLOWER, 20, 2000],
  [ItemType.FEATURE_CARD, 1, 1500],
  forCat[stage] ? [ItemType.PetInterAction, 1, 1000, forCat[stage]] : [ItemType.FLOWER, 30, 1000],
  [ItemType.ENERGY, 30, 1000],
  // Trips with something in hand begin with kindergarten.
  stage > 2 ? [ItemType.OUT_ITEM, 1, 1500] : [ItemType.MONEY, 120, 1500],
  [ItemType.ClothingChip, 5, 1000],
  [ItemType.MONEY, 180, 1000],
  [ItemType.FLOWER, 50, 1000],
];

/** The order in which stages and wheels follow one another, which the numbers of the prizes go by. */
const wheels = [
  ...[1, 2, 3, 4, 5].map((stage) => ({ stage, range: 1 })),
  ...[1, 2, 3, 4, 5].map((stage) => ({ stage, range: 2 })),
  ...[6, 7, 8].flatMap((stage) => [1, 2].map((range) => ({ stage, range }))),
];

export default table(
  'turntable',
  wheels
    .flatMap(({ stage, range }) =>
      (range === 1 ? ordinary : better(stage)).map(([type, num, chance, item_id = 0]) => ({
        range,
        stage_id: stage,
        type,
        item_id,
        num,
        chance,
      })),
    )
    .map((row, index) => ({ id: index + 1, ...row })),
);
