/** One job of the parents. */
export interface WorkSlot {
  work_id: number;
  stage: number;
  /** 0 while locked. */
  lv: number;
  /** Milliseconds: up to here the job has been paid. */
  time: number;
  /** Income in percent, 100 without any bonus. */
  add: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.workHandler.reqWorkData': {
      body: Nothing;
      /** The jobs by any key, and beside them the coins earned while the player was away. */
      reply: { data: { [slot: string]: WorkSlot | number | undefined; outlineMoney?: number } };
    };
    /** The money sync: pays what is due and tells the total. */
    'game.workHandler.reqGetMoney': { body: Nothing; reply: { money: number; cur_road_blocks: Collection<WorkSlot> } };
    /** Unlocks a job or improves it: the coins it took and how the job pays now. */
    'game.workHandler.reqAddWorkLv': {
      body: { work_id: number };
      reply: { money?: number; cur_road_blocks: WorkSlot };
    };
    /** Collects the coins earned while the player was away. */
    'game.workHandler.reqGetOutMoney': {
      body: { double: number; type: number };
      /** Coins added, flowers left. */
      reply: { money: number; flower: number };
    };
  }
}
