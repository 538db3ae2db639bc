import type { AttrType } from '#protocol/enums/AttrType';
import { courses } from '../items/courses';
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

/** A class begins at each of these hours. */
const HOURS = [9, 10, 11, 14, 15, 16, 17, 19, 20, 21];
const GROUPS = 5;

/** Points of a class; the later it is, the more it gives. */
const pointsAt = (place: number) => (place < 4 ? 40 : place < 8 ? 50 : 80);

/** The teachers' pictures, in the order in which the teachers first appear. */
const teachers = [...new Set(courses.map(({ teacher }) => teacher))];
const attributes = [...new Set(courses.map(({ attribute }) => attribute))];

export default table(
  'cram_school_course',
  Array.from({ length: GROUPS }, (_, group) =>
    HOURS.map((hour, place): Omit<CramSchoolCourseRow, 'id'> => {
      // Every group begins its day with another attribute and has each of them twice.
      const attribute = attributes[(place + group) % attributes.length];
      const ofAttribute = courses.filter((course) => course.attribute === attribute);
      const { name, content, teacher } = ofAttribute[group * 2 + Math.floor(place / attributes.length)]!;
      return {
        course_name: name,
        course_group: group + 1,
        bg_time: `${hour}:00:00`,
        ed_time: `${hour + 1}:00:00`,
        course_time: 120,
        course_content: content,
        teacher_name: teacher,
        teacher_pic: `cram_teacher_${teachers.indexOf(teacher) + 1}.jpg`,
        type: attribute!,
        exp: pointsAt(place),
        drink_cost: 32,
        drink_time: 30,
        drink_exp: 40,
      };
    }),
  )
    .flat()
    .map((row, index) => ({ id: index + 1, ...row })),
  { teacher_pic: 'npc/' },
);
