import { workBonuses } from '../economy/work';
import { firstItems } from '../items/studyItems';
import { workPlaces } from '../items/workPlaces';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    work_addition: WorkAdditionRow;
  }
}

/** A step on which work pays more: the slot has a level, and a study item was used so many times. */
export interface WorkAdditionRow {
  id: number;
  stage_id: number;
  work_id: number;
  /** Level the slot must have. */
  work_lv: number;
  /** Study item that must have been used. */
  build_id: number;
  /** Times it must have been used. */
  train_num: number;
  /** Factor on the slot's pay. */
  addition: number;
}

export default table(
  'work_addition',
  workPlaces.flatMap(({ id, stage, index }) =>
    workBonuses.map(({ level, size, uses, factor }, step): WorkAdditionRow => {
      const ofSize = firstItems(stage, size);
      // The attribute turns with the slot and the step, so that all of them are worth studying.
      const item = ofSize[(index + step) % ofSize.length]!;
      return {
        id: id * 10 + step + 1,
        stage_id: stage,
        work_id: id,
        work_lv: level,
        build_id: item.build,
        train_num: uses,
        addition: factor,
      };
    }),
  ),
);
