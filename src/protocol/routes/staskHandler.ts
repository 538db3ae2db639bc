/** A task of the current stage of life. */
export interface LifeTaskRecord {
  stask_id: number;
  stage: number;
  type: number;
  tagk: string | number;
  tagv: string | number;
  num: number;
  /** 0 under way, 1 done, 2 rewarded, 99 out of time. */
  received: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.staskHandler.reqStaskData': { body: Nothing; reply: { data: Collection<LifeTaskRecord> } };
  }
  interface Pushes {
    onStaskData: LifeTaskRecord;
  }
}
