import type { MainTaskType } from '../enums/MainTaskType';
import type { TaskState } from '../enums/TaskState';

/** One task of the main chain. */
export interface MainTaskRecord {
  task_id: number;
  stage: number;
  type: MainTaskType;
  /** What it is about, and the level or number to reach. */
  tagk: number;
  tagv: number;
  num: number;
  order: number;
  received: TaskState;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.mtaskHandler.reqMtaskData': { body: Nothing; reply: { data: Record<string, MainTaskRecord> } };
    'game.mtaskHandler.reqGetReward': { body: { task_id: number }; reply: { cur_road_blocks: MainTaskRecord } };
  }
  interface Pushes {
    onMtaskData: MainTaskRecord;
  }
}
