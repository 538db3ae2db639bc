import type { OutItemCostType } from '#protocol/enums/OutItemCostType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    out_item: OutItemRow;
  }
}

/** Something to take along on an outing. */
export interface OutItemRow {
  id: number;
  stage_id: number;
  name: string;
  /** Ways to get it, one bit each. */
  cost_type: OutItemCostType;
  cost: number;
  /** Picture in the folder "outItem/stage_" + stage. */
  icon: string;
  /** Shown instead of a price. */
  way: string;
  rare: number;
}

export default table('out_item', []);
