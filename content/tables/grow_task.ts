import type { LifeTaskType } from '#protocol/enums/LifeTaskType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    grow_task: GrowTaskRow;
  }
}

/** A life task. */
export interface GrowTaskRow {
  id: number;
  stage_id: number;
  /** Its place on the screen; the rows of one place follow one another. */
  number: number;
  /** 1: for everybody, 2: with the pass. */
  way: number;
  type: LifeTaskType;
  /** What to reach: "4:0", for attributes "2:2_3:2". */
  condition: string;
  /** Growth day after which it is too late, 0 for never. */
  date: number;
  context: string;
  /** Item kind, item and amount: "8891:8891:13_8888:8888:160"; coins count in seconds of income. */
  reward: string;
  /** Next task of the place, 0 for the last. */
  next_id: number;
  /** Factor of a doubled reward. */
  double: number;
}

export default table('grow_task', []);
