import type { AttrType } from '#protocol/enums/AttrType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    achievement_type: AchievementTypeRow;
  }
}

/** Something worth reaching: a level or a number of studies, which gives points and a card. */
export interface AchievementTypeRow {
  id: number;
  stage_id: number;
  /** Attribute whose level is asked for; it also gains the points. */
  train: AttrType;
  name: string;
  /** What to do; {0} is the target. */
  desc: string;
  /** Level to reach, 0 if studies are counted. */
  lv: number;
  /** Study item and number of uses joined by ":", empty if a level is asked for. */
  learn_num: string;
  card_id: number;
  /** Points of the attribute. */
  train_reward: number;
}

export default table('achievement_type', []);
