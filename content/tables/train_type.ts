import type { AttrType } from '#protocol/enums/AttrType';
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

export default table('train_type', []);
