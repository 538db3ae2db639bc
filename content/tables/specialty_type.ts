/*
 * Turns each talent into a row for display, with picture names made from its id and job names
 * looked up in the dictionary. The dictionary is read while this module loads, so its rows must
 * already be there.
 */
import { jobText } from '#game/module/ending/endingRules';
import type { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { talents } from '../items/talents';
import { table } from '../table';
import dictionary from './dictionary';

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

export default table(
  'specialty_type',
  talents.map(({ id, stage, name, effect, jobs }): SpecialtyTypeRow => {
    // For "1:3_2:3" the parts are "1:3" and "2:3"; parseInt stops at the colon, which leaves jobs
    // 1 and 2 and drops the weights. A job without a dictionary entry throws here and stops the
    // module from loading.
    const names = jobs.split('_').map((job) => dictionary.rows.get(jobText(Number.parseInt(job, 10)))!.value);
    return {
      id,
      stage_id: stage,
      name,
      icon: `talent_${id}.png`,
      effect_desc: effect,
      name_img: `talent_name_${id}.png`,
      job_desc: names.join('、'),
      job_type: jobs,
    };
  }),
  { icon: 'geniusIcon/' },
);
