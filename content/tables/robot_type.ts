/*
 * Builds the table of exam opponents from a compact list that holds twenty fields of marks for
 * each level of school. The levels are flattened into one run of sixty rows, and each row gets its
 * number and its chance on the way, so the list itself holds only marks.
 */
import { SchoolLevel } from '#protocol/enums/SchoolLevel';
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
  /**
   * Share of the level's fields in percent: twenty fields give 100 / 20 = 5 each. It is worked out
   * per level, so a field added to one level changes only the chances there, and they still add up
   * to 100.
   */
  chance: number;
  /** Five marks joined by "|". */
  robot_score: string;
}

/** Twenty fields of opponents for each level of school. They leave room for a child who does what the school asks. */
const fields: readonly { type: SchoolLevel; marks: readonly string[] }[] = [
  {
    type: SchoolLevel.Normal,
    marks: [
      '0|50|60|10|20',
      '10|0|40|70|20',
      '30|20|0|50|10',
      '60|0|10|10|40',
      '0|20|70|30|0',
      '40|40|0|20|10',
      '20|0|50|0|80',
      '10|60|20|0|30',
      '50|10|0|40|20',
      '0|10|0|80|0',
      '70|20|10|0|40',
      '0|30|30|50|10',
      '20|10|60|0|0',
      '40|0|20|70|10',
      '10|50|0|20|60',
      '0|0|40|30|20',
      '80|10|20|0|30',
      '30|60|0|10|0',
      '20|40|50|0|10',
      '0|70|10|20|50',
    ],
  },
  {
    type: SchoolLevel.Secondary,
    marks: [
      '50|60|80|30|40',
      '70|40|50|90|20',
      '30|80|60|50|40',
      '60|20|70|40|80',
      '26|80|90|20|50',
      '40|70|50|60|30',
      '80|50|30|70|40',
      '50|40|60|20|90',
      '70|60|40|50|30',
      '20|90|50|60|40',
      '60|50|80|30|70',
      '40|30|50|80|60',
      '90|20|40|50|70',
      '50|70|60|40|20',
      '30|60|90|50|50',
      '80|40|20|60|50',
      '50|50|70|80|30',
      '60|30|40|70|90',
      '40|80|50|20|60',
      '70|50|60|40|50',
    ],
  },
  {
    type: SchoolLevel.Top,
    marks: [
      '80|70|60|90|50',
      '70|90|80|60|40',
      '90|100|90|70|60',
      '60|80|70|80|50',
      '100|60|70|50|80',
      '80|80|90|40|60',
      '70|50|100|80|60',
      '90|70|60|80|30',
      '60|90|50|70|80',
      '80|60|80|100|40',
      '100|80|40|100|30',
      '70|80|60|90|70',
      '50|70|90|60|80',
      '80|90|70|50|60',
      '60|100|80|70|50',
      '90|50|70|80|60',
      '70|60|80|80|90',
      '80|70|50|60|100',
      '60|80|90|70|40',
      '90|80|60|50|70',
    ],
  },
];

/**
 * Numbering comes after the flattening, so ids run on across the levels: Normal has 1 to 20,
 * Secondary 21 to 40 and Top 41 to 60. A field added to Normal would shift the ids of the two
 * later levels.
 */
export default table(
  'robot_type',
  fields
    .flatMap(({ type, marks }) => marks.map((robot_score) => ({ type, chance: 100 / marks.length, robot_score })))
    .map((row, index) => ({ id: index + 1, ...row })),
);
