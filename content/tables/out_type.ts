import { table } from '../table';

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
  reward: string;
  /** Item kinds and amounts: "8888:120_8892:160"; coins count in seconds of income. */
  reward2: string;
}

export default table('out_type', []);
