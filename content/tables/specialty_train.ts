import type { SpecialtyId } from '#protocol/enums/SpecialtyId';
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

export default table('specialty_train', []);
