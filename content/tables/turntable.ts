import type { ItemType } from '#protocol/enums/ItemType';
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

export default table('turntable', []);
