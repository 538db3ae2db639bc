import { furniture } from '../items/furniture';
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

const lid = (build_id: number): DecoratePartRow => ({
  build_id,
  common_coordinate: '7,59',
  img_common: 'dustbin_part1.png',
  work_coordinate: '9,59',
  img_work: 'dustbin_part2.png',
  work_time: 0,
});

export default table(
  'decorate_part',
  furniture.flatMap(({ dustbin }) => (dustbin ? [lid(dustbin)] : [])),
);
