import { stages } from '../economy/stages';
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

/** What a child knows who has learned every day, at the end of each stage, as `tools/content/balance.ts` tells. */
const known = [14, 19, 28, 39, 51, 62, 75, 90];

/** Classes lead one level further, so that he isn't too good for them from the start. */
export default table(
  'age_exp',
  stages.map(({ id }): AgeExpRow => {
    const level = known[id - 1]! + 1;
    // Morality and labour begin in the second stage.
    const levelOfNew = id === 1 ? 2 : level;
    return {
      id,
      stage_id: id,
      morality_lv: levelOfNew,
      wisdom_lv: level,
      physical_lv: level,
      taste_lv: level,
      labour_lv: levelOfNew,
    };
  }),
);
