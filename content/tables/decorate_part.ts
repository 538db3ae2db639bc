import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    decorate_part: DecoratePartRow;
  }
}

/** The lid of a dustbin; places are "x,y". */
export interface DecoratePartRow {
  build_id: number;
  common_coordinate: string;
  img_common: string;
  /** The same while the dustbin cleans by itself. */
  work_coordinate: string;
  img_work: string;
  work_time: number;
}

export default table('decorate_part', []);
