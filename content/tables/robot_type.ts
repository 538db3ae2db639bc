import type { SchoolLevel } from '#protocol/enums/SchoolLevel';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    robot_type: RobotTypeRow;
  }
}

/** Marks of the five others in an exam. */
export interface RobotTypeRow {
  id: number;
  type: SchoolLevel;
  chance: number;
  /** Five marks joined by "|". */
  robot_score: string;
}

export default table('robot_type', []);
