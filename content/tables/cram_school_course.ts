import type { AttrType } from '#protocol/enums/AttrType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    cram_school_course: CramSchoolCourseRow;
  }
}

export interface CramSchoolCourseRow {
  id: number;
  course_name: string;
  /** One group of courses is offered a day. */
  course_group: number;
  /** Clock time at which the course opens, "9:00:00". */
  bg_time: string;
  ed_time: string;
  /** Seconds of a class. */
  course_time: number;
  course_content: string;
  teacher_name: string;
  /** Picture in the folder "npc". */
  teacher_pic: string;
  type: AttrType;
  /** Points of a whole class. */
  exp: number;
  /** Flowers for a juice. */
  drink_cost: number;
  /** Seconds for which a juice helps. */
  drink_time: number;
  /** Points that it adds. */
  drink_exp: number;
}

export default table('cram_school_course', []);
