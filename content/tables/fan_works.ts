import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    fan_works: FanWorksRow;
  }
}

/** A drawing sent to the contest. */
export interface FanWorksRow {
  id: number;
  session: number;
  player_name: string;
  /** Picture in the folder "fansPhoto". */
  img: string;
}

export default table('fan_works', []);
