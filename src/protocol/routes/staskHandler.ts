import type { LifeTaskType } from '../enums/LifeTaskType';
import type { TaskState } from '../enums/TaskState';

/** A task of the current stage of life. */
export interface LifeTaskRecord {
  stask_id: number;
  stage: number;
  type: LifeTaskType;
  tagk: string | number;
  tagv: string | number;
  num: number;
  received: TaskState;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.staskHandler.reqStaskData': { body: Nothing; reply: { data: Collection<LifeTaskRecord> } };
    /** `double` says how often the reward is wanted: once, or as often as the task offers for a short film. */
    'game.staskHandler.reqGetReward': {
      body: { task_id: number; double: number };
      reply: { cur_road_blocks: LifeTaskRecord };
    };
  }
  interface Pushes {
    onStaskData: LifeTaskRecord;
  }
}
