import type { MainTaskType } from '#protocol/enums/MainTaskType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    mainline_task: MainlineTaskRow;
  }
}

/** The next thing to do, one after another. */
export interface MainlineTaskRow {
  id: number;
  stage_id: number;
  type: MainTaskType;
  /** What counts and how much of it, joined by ":". */
  condition: string;
  title: string;
  context: string;
  /** "8888:-1:300" is 300 coins. */
  reward: string;
  /** Place in the chain; each stage begins at a new thousand. */
  order: number;
}

export default table('mainline_task', []);
