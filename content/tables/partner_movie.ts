import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_movie: PartnerMovieRow;
  }
}

export interface PartnerMovieRow {
  id: number;
  stage_id: number;
  name: string;
  /** Kind of film, 1 to 9. */
  type: number;
  /** Item kind and amount joined by ":". */
  cost: string;
}

export default table('partner_movie', []);
