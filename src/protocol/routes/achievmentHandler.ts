export interface AchievementRecord {
  achievment_id: number;
  num: number;
  /** 1 once the reward was taken. */
  status: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.achievmentHandler.reqAchievmentData': { body: Nothing; reply: { data: Collection<AchievementRecord> } };
  }
  interface Pushes {
    onAchievment: AchievementRecord;
  }
}
