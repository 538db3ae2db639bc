import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    age_exp: AgeExpRow;
  }
}

/** The level up to which cram school may raise each attribute in the next stage. */
export interface AgeExpRow {
  id: number;
  stage_id: number;
  morality_lv: number;
  wisdom_lv: number;
  physical_lv: number;
  taste_lv: number;
  labour_lv: number;
}

export default table('age_exp', []);
