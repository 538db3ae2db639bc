import type { HolidayActivityId } from '#protocol/enums/HolidayActivityId';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    puzzle_activity: PuzzleActivityRow;
  }
}

/** A holiday puzzle of nine pieces. */
export interface PuzzleActivityRow {
  id: number;
  activity_id: HolidayActivityId;
  /** Picture in the folder "circleImg". */
  img_puzzle: string;
  /** Its number within the activity. */
  img_order: number;
  /** Nine pictures in the folder "springPuzzle", separated by ",". */
  fragment: string;
  /** Day on which it opens, YYYYMMDD. */
  start_time: number;
  gift_package_id: number;
  probability_day: string;
  illustration_id: number;
  /** When it opens. */
  desc: string;
}

export default table('puzzle_activity', []);
