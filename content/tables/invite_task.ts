import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    invite_task: InviteTaskRow;
  }
}

/** What a place among the invited friends gives. */
export interface InviteTaskRow {
  id: number;
  /** Item kind and amount joined by ":"; coins count in seconds of income. */
  reward: string;
}

export default table('invite_task', [
  { id: 1, reward: '8891:10' },
  { id: 2, reward: '8888:180' },
  { id: 3, reward: '8891:20' },
  { id: 4, reward: '8888:300' },
  { id: 5, reward: '8891:30' },
  { id: 6, reward: '8888:600' },
]);
