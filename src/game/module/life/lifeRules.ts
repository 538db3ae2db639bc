import type { Tables } from '#content/table';
import { shortAttributeNames } from '#protocol/attributeNames';
import type { AttrType } from '#protocol/enums/AttrType';
import { TaskState } from '#protocol/enums/TaskState';
import type { StageAttributes } from '#protocol/routes/attrHandler';

type Task = Tables['grow_task'];

/** The tasks that only the growth pass opens; the others are everybody's. */
export const PASS_WAY = 2;

/** May the player have what the task brings? */
export const isOpenTo = (task: Task | null, hasPass: boolean): boolean => hasPass || task?.way !== PASS_WAY;

/** The tasks of a stage by their place on the road; those of one place follow one another. */
export function chainsOf(tasks: readonly Task[], stage: number): Task[][] {
  const places = new Map<number, Task[]>();
  for (const task of tasks) {
    if (task.stage_id !== stage) continue;
    const chain = places.get(task.number);
    if (chain) chain.push(task);
    else places.set(task.number, [task]);
  }
  return [...places.values()];
}

/** Attributes and the level each has to reach or to gain: "2:2_3:2". */
export function attributeGoals({ condition }: Task): { type: AttrType; lv: number }[] {
  return condition.split('_').map((pair) => {
    const [type = 0, lv = 0] = pair.split(':').map(Number);
    return { type, lv };
  });
}

/** How often something has to be done, for every task that isn't about attributes: "4:0". */
export const countGoal = ({ condition }: Task): number => Number.parseInt(condition, 10);

/** The task that a place shows: the first that isn't rewarded yet, else the last. Without a record it is the first. */
export function currentTask(chain: readonly Task[], stateOf: (task: Task) => TaskState | undefined): Task | undefined {
  for (const task of chain) {
    const state = stateOf(task);
    if (state === undefined) break;
    if (state !== TaskState.Received || task.next_id === 0) return task;
  }
  return chain[0];
}

/** An attribute's points at the end of the stage before; without one he has begun from nothing. */
export const pointsBefore = (before: StageAttributes | undefined, type: AttrType): number =>
  before?.[shortAttributeNames[type]!] || 1;
