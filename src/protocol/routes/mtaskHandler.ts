/** One task of the main chain. */
export interface MainTaskRecord {
  task_id: number;
  stage: number;
  type: number;
  tagk: string | number;
  tagv: string | number;
  num: number;
  order: number;
  /** 0 under way, 1 done, 2 rewarded, 99 out of time. */
  received: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.mtaskHandler.reqMtaskData': { body: Nothing; reply: { data: Record<string, MainTaskRecord> } };
  }
  interface Pushes {
    onMtaskData: MainTaskRecord;
  }
}
