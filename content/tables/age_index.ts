import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    age_index: AgeIndexRow;
  }
}

/** How a year of the child's life is judged, for one thing it did. */
export interface AgeIndexRow {
  /** Thousands: 1 growth, 2 discoveries, 3 friends; then the age and a number. */
  id: number;
  /** What is judged, a `SummaryIndexType`. */
  type: number;
  age: number;
  priority_lv: number;
  /** From this number the first comment holds. */
  index1: number;
  comment1: string;
  /** From this number the second, else the third. */
  index2: number;
  comment2: string;
  index3: number;
  comment3: string;
}

export default table('age_index', []);
