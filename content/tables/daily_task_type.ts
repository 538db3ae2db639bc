import type { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    daily_task_type: DailyTaskTypeRow;
  }
}

export interface DailyTaskTypeRow {
  id: number;
  stage_id: number;
  task_type: DailyTaskType;
  /** Number to reach. */
  task_condition: string;
  /** What to do; {0} is the number. */
  desc: string;
  /** Item kind and amount joined by ":"; coins count in seconds of income. */
  reward: string;
}

export default table('daily_task_type', []);
