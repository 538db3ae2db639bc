/** One of today's tasks. */
export interface DailyTaskRecord {
  type: number;
  num: number;
  task_id: number;
  /** 1 once the reward was taken. */
  received: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.taskHandler.reqTaskData': { body: Nothing; reply: { data: Collection<DailyTaskRecord> } };
    /** The player watched an advertisement to its end. */
    'game.taskHandler.addAdvTask': { body: Nothing; reply: Nothing };
  }
  interface Pushes {
    onTaskData: DailyTaskRecord;
  }
}
