import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    stage_evaluation: StageEvaluationRow;
  }
}

/** A title for what the child can do, from weak to strong within a stage. */
export interface StageEvaluationRow {
  id: number;
  stage_id: number;
  evaluation: string;
  /** Picture in the folder "head". */
  icon: string;
  flower_num: number;
  /** Level that each attribute needs. */
  morality_lv: number;
  wisdom_lv: number;
  physical_lv: number;
  taste_lv: number;
  labour_lv: number;
}

export default table('stage_evaluation', []);
