import { ItemType } from '#protocol/enums/ItemType';
import { stages } from '../economy/stages';
import { OUTING } from '../items/rooms';
import { table } from '../table';
import outItems from './out_item';

declare module '#content/table' {
  interface Tables {
    out_type: OutTypeRow;
  }
}

/** A trip: how long it takes and what it brings. */
export interface OutTypeRow {
  id: number;
  stage_id: number;
  /** Minutes. */
  time: number;
  /** Weight among the stage's trips of the same length. */
  chance: number;
  /** Item that the child takes along, 0 for none. */
  out_item_id: number;
  /** Photo that the trip can bring. */
  illustration_id: number;
  /** Chance of the photo in percent. */
  illustration_chace: number;
  /** Minutes that one shortening cuts off. */
  ad_reduce_time: number;
  ad_reduce_max: number;
  motion_id: number;
  /** Item kinds and amounts: "8888:120_8892:160"; coins count in seconds of income. */
  reward2: string;
}

const HOURS = [1, 2, 3, 4];
const attributes = [ItemType.ZHI, ItemType.TI, ItemType.MEI, ItemType.DE, ItemType.LAO];

/** Seconds of income that the child brings home, whatever he found. */
const COINS = 120;

/** A longer trip brings more, but less for each hour, so that short ones stay worth taking. */
const pointsFor = (stage: number, hours: number) => Math.round((20 + 5 * stage) * hours ** 0.7);

export default table(
  'out_type',
  stages
    .flatMap(({ id: stage }) => {
      const items = outItems.rows.filter((item) => item.stage_id === stage);
      // Beside the trips with nothing in hand there is one for each thing to take along.
      return HOURS.flatMap((hours) => [
        trip(stage, hours, 0, 25),
        trip(stage, hours, 1, 25),
        ...items
          .filter((_, place) => place % HOURS.length === hours - 1)
          .map((item, place) => ({ ...trip(stage, hours, place + 2, 15), out_item_id: item.id })),
      ]);
    })
    .map((row, index): OutTypeRow => ({ id: index + 1, ...row })),
);

function trip(stage: number, hours: number, place: number, chance: number): Omit<OutTypeRow, 'id'> {
  // Morality and labour begin in the second stage.
  const possible = stage === 1 ? attributes.slice(0, 3) : attributes;
  const attribute = possible[(hours + place) % possible.length];
  return {
    stage_id: stage,
    time: hours * 60,
    chance,
    out_item_id: 0,
    illustration_id: 0,
    illustration_chace: 50,
    ad_reduce_time: 60,
    ad_reduce_max: hours,
    motion_id: stage * 100 + OUTING,
    reward2: `${ItemType.MONEY}:${COINS}_${attribute}:${pointsFor(stage, hours)}`,
  };
}
