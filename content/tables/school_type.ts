import type { SchoolLevel } from '#protocol/enums/SchoolLevel';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    school_type: SchoolTypeRow;
  }
}

export interface SchoolTypeRow {
  id: number;
  stage_id: number;
  type: SchoolLevel;
  stage_school_name: string;
  /** Who is admitted. */
  target: string;
  school_name: string;
  /** Attributes and levels: "1:5|2:8". */
  condition: string;
  specialty_condition1: string;
  /** Two make a star. */
  star: number;
  /** Growth days on which the exams open, joined by "|". */
  enrollment_time: string;
  /** Days for which they stay open. */
  duration: number;
  /** Lowest mark and last place that pass: "1:10|2:5". */
  qualification: string;
  desc: string;
  icon: string;
  /** Pictures in the folder "npc". */
  teacher_normal: string;
  teacher_correct: string;
}

export default table('school_type', []);
