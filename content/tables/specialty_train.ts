import type { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { talents } from '../items/talents';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    specialty_train: SpecialtyTrainRow;
  }
}

/** A level of a talent. */
export interface SpecialtyTrainRow {
  id: number;
  specialty_id: SpecialtyId;
  lv: number;
  /** Experience at which it begins. */
  exp: number;
  /** Seconds of a course. */
  train_time: number;
  /** Experience of a course. */
  train_exp: number;
  /** How strong the talent is. */
  train_data: number;
  /** Stage in which it can be reached. */
  stage_limit: number;
}

/** Experience at which each level begins. */
const experience = [0, 200, 500, 900, 1400, 2000, 2700, 3500, 4400, 5400, 6500];

/** How many stages after the first a level can be reached. */
const stagesLater = [0, 0, 0, 0, 1, 1, 1, 2, 2, 3, 3];
const LAST_STAGE = 8;

export default table(
  'specialty_train',
  talents.flatMap(({ id, stage, step }) =>
    experience.map((exp, lv) => ({
      id: id * 100 + lv,
      specialty_id: id,
      lv,
      exp,
      train_time: 2400,
      train_exp: 400,
      train_data: step * lv,
      stage_limit: Math.min(LAST_STAGE, stage + stagesLater[lv]!),
    })),
  ),
);
