import type { Tables } from '#content/table';
import { TaskState } from '#protocol/enums/TaskState';
import type { StageCaption } from './LifeModel';
import { isOpenTo } from './lifeRules';

type Task = Tables['grow_task'];

export enum LifeRowType {
  STAGE = 1,
  TASK = 2,
  UPGRADE = 3,
  WAIT = 4,
}

/** A stretch of the road: where a stage begins, a place with its tasks, the gate to the next stage, and its end. */
export type LifeRow =
  | { type: LifeRowType.STAGE; stage_id: number; data: StageCaption }
  | { type: LifeRowType.TASK; stage_id: number; data: readonly Task[] }
  | { type: LifeRowType.UPGRADE; stage_id: number }
  | { type: LifeRowType.WAIT; stage_id: 0 };

/**
 * Where the player looks first: at a reward that he may take, else as far as he has got in his stage, else at its
 * beginning.
 */
export function targetRow(
  rows: readonly LifeRow[],
  stage: number,
  stateOf: (task: Task) => TaskState | undefined,
  hasPass: boolean,
): number {
  let target = 0;
  for (const [index, row] of rows.entries()) {
    if (row.type === LifeRowType.STAGE && row.stage_id === stage) target = index;
    if (row.type !== LifeRowType.TASK) continue;
    const states = row.data.map(stateOf);
    if (row.data.some((task, place) => states[place] === TaskState.Available && isOpenTo(task, hasPass))) return index;
    if (row.stage_id === stage && states.includes(TaskState.Received)) target = index;
  }
  return target;
}
