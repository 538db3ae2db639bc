import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    clean_type: CleanTypeRow;
  }
}

/** A kind of garbage on the floor. */
export interface CleanTypeRow {
  id: number;
  stage_id: number;
  name: string;
  /** Weight among the stage's kinds. */
  chance: number;
  /** Rectangle of the floor on which it lies, "x1,y1|x2,y2". */
  range: string;
  /** Picture in the folder "smallIcon/garbage_" + stage. */
  image: string;
  /** Item kind, item and amount joined by ":"; coins count in seconds of income. */
  reward: string;
  /** Chance of that reward in percent. */
  reward_chance: number;
  /** A rarer find in the same form, or empty. */
  special_reward: string;
  /** Chance of the rarer find in percent. */
  chace: number;
}

export default table('clean_type', []);
