import { drawingNumber, drawings } from '../items/drawings';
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

export default table(
  'fan_works',
  drawings.flatMap((ofYear, year) =>
    ofYear.map(({ painter }, place): FanWorksRow => {
      const id = drawingNumber(year, place);
      return { id, session: year + 1, player_name: painter, img: `${id}.png` };
    }),
  ),
  { img: 'fansPhoto/' },
);
