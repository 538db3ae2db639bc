import { stages } from '../economy/stages';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    lianliankan_reward: LianliankanRewardRow;
  }
}

/** What a won link match gives. */
export interface LianliankanRewardRow {
  id: number;
  stage_id: number;
  /** 1 is Monday, 7 is Sunday. */
  day: number;
  /** Item kind, item and amount joined by ":". */
  reward: string;
  reward2: string;
}

export default table(
  'lianliankan_reward',
  stages.flatMap(({ id: stage_id }) =>
    [1, 2, 3, 4, 5, 6, 7].map((day) => ({
      id: (stage_id - 1) * 7 + day,
      stage_id,
      day,
      reward: '8891:8891:50',
      reward2: '8891:8891:25',
    })),
  ),
);
