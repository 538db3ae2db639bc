/** One of today's tasks. */
export interface DailyTaskRecord {
  /** Number of the task among those of the day. */
  type: number;
  num: number;
  task_id: number;
  /** 1 once the reward was taken. */
  received: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.taskHandler.reqTaskData': { body: Nothing; reply: { data: Collection<DailyTaskRecord> } };
    /** The reward of the task with this number. */
    'game.taskHandler.reqGetDayReward': { body: { type: number }; reply: { cur_road_blocks: DailyTaskRecord } };
    /** The flowers for having done all tasks of the day. */
    'game.taskHandler.reqGetReward': { body: Nothing; reply: { daily_task: number } };
    /** The player watched an advertisement to its end. */
    'game.taskHandler.addAdvTask': { body: Nothing; reply: Nothing };
  }
  interface Pushes {
    onTaskData: DailyTaskRecord;
  }
}
