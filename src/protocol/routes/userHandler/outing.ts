declare module '#protocol/routes' {
  /** The child is at home again. */
  interface OutingOver {
    out_id: number;
    out_time: number;
    out_item: number;
    out_adv: number;
  }

  interface Routes {
    /**
     * `id` is a row of out_type, `itemId` what the child takes along, 0 for nothing. The outing of the guide takes a few
     * seconds. `out_time` is the second in which the child is back.
     */
    'game.userHandler.reqOut': {
      body: { id: number; itemId: number; isGuide: boolean };
      reply: { out_id: number; out_time: number; out_item: number; mood_user_time: number };
    };
    /** What the child has brought comes as a push. `event` is set when there is a photo among it. */
    'game.userHandler.reqOutOver': { body: Nothing; reply: OutingOver & { event: number } };
    /** Calls the child home before the time: nothing is brought. */
    'game.userHandler.forceOutOver': { body: Nothing; reply: OutingOver };
    /** Makes the running outing shorter, for an advertisement or for flowers: `type` is one of PaidWith. */
    'game.userHandler.reqOutSub': {
      body: { type: number };
      reply: { flower: number; out_time: number; out_adv: number; mood_user: number; out_count: number };
    };
  }
}

export {};
