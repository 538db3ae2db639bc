import { stages } from '../economy/stages';
import { table } from '../table';
import evaluations from './stage_evaluation';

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

/** Classes raise an attribute to one level above the best title of the stage that has passed. */
export default table(
  'age_exp',
  stages.map(({ id }): AgeExpRow => {
    const best = evaluations.rows.findLast((title) => title.stage_id === id)!;
    return {
      id,
      stage_id: id,
      morality_lv: best.morality_lv + 1,
      wisdom_lv: best.wisdom_lv + 1,
      physical_lv: best.physical_lv + 1,
      taste_lv: best.taste_lv + 1,
      labour_lv: best.labour_lv + 1,
    };
  }),
);
