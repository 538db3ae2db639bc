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

export default table('lianliankan_reward', [
  { id: 1, stage_id: 1, day: 1, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 2, stage_id: 1, day: 2, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 3, stage_id: 1, day: 3, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 4, stage_id: 1, day: 4, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 5, stage_id: 1, day: 5, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 6, stage_id: 1, day: 6, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 7, stage_id: 1, day: 7, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 8, stage_id: 2, day: 1, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 9, stage_id: 2, day: 2, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 10, stage_id: 2, day: 3, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 11, stage_id: 2, day: 4, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 12, stage_id: 2, day: 5, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 13, stage_id: 2, day: 6, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 14, stage_id: 2, day: 7, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 15, stage_id: 3, day: 1, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 16, stage_id: 3, day: 2, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 17, stage_id: 3, day: 3, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 18, stage_id: 3, day: 4, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 19, stage_id: 3, day: 5, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 20, stage_id: 3, day: 6, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 21, stage_id: 3, day: 7, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 22, stage_id: 4, day: 1, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 23, stage_id: 4, day: 2, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 24, stage_id: 4, day: 3, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 25, stage_id: 4, day: 4, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 26, stage_id: 4, day: 5, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 27, stage_id: 4, day: 6, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 28, stage_id: 4, day: 7, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 29, stage_id: 5, day: 1, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 30, stage_id: 5, day: 2, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 31, stage_id: 5, day: 3, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 32, stage_id: 5, day: 4, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 33, stage_id: 5, day: 5, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 34, stage_id: 5, day: 6, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 35, stage_id: 5, day: 7, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 36, stage_id: 6, day: 1, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 37, stage_id: 6, day: 2, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 38, stage_id: 6, day: 3, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 39, stage_id: 6, day: 4, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 40, stage_id: 6, day: 5, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 41, stage_id: 6, day: 6, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 42, stage_id: 6, day: 7, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 43, stage_id: 7, day: 1, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 44, stage_id: 7, day: 2, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 45, stage_id: 7, day: 3, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 46, stage_id: 7, day: 4, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 47, stage_id: 7, day: 5, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 48, stage_id: 7, day: 6, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 49, stage_id: 7, day: 7, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 50, stage_id: 8, day: 1, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 51, stage_id: 8, day: 2, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 52, stage_id: 8, day: 3, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 53, stage_id: 8, day: 4, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 54, stage_id: 8, day: 5, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 55, stage_id: 8, day: 6, reward: '8891:8891:50', reward2: '8891:8891:25' },
  { id: 56, stage_id: 8, day: 7, reward: '8891:8891:50', reward2: '8891:8891:25' },
]);
