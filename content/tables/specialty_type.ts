import type { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    specialty_type: SpecialtyTypeRow;
  }
}

export interface SpecialtyTypeRow {
  id: SpecialtyId;
  stage_id: number;
  name: string;
  /** Picture in the folder "geniusIcon". */
  icon: string;
  /** What it does; {0} is its strength. */
  effect_desc: string;
  name_img: string;
  job_desc: string;
  /** Jobs it leads to, with weights: "1:3_2:3". */
  job_type: string;
}

export default table('specialty_type', []);
