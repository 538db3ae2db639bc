/** What was done with a partner: `type` of "game.npcHandler.npcAct". */
export enum NpcActType {
  /** Get to know. */
  LIAOJIE = 1,
  /** Give a gift. */
  LIWU = 2,
  /** Chat on a topic. */
  LIAOTIAN = 3,
  /** Study together. */
  XUEWXI = 4,
  MOVIE = 5,
  DINNER = 6,
}
