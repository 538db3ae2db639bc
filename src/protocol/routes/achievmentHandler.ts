export interface AchievementRecord {
  achievment_id: number;
  /** How often the child has studied with the thing that is asked for. */
  num: number;
  /** 1 once the reward was taken. */
  status: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.achievmentHandler.reqAchievmentData': { body: Nothing; reply: { data: Collection<AchievementRecord> } };
    'game.achievmentHandler.reqGetAchievment': {
      body: { achievment_id: number };
      reply: { cur_road_blocks: AchievementRecord };
    };
    /** The client misses a count or a card of this achievement; both are 0 if they aren't what it misses. */
    'game.achievmentHandler.sysAchievment': { body: { id: number; num: number; card_id: number }; reply: Nothing };
  }
  interface Pushes {
    onAchievment: AchievementRecord;
  }
}
