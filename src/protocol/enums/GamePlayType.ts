/** How the next play of a game begins. */
export enum GamePlayType {
  FreePlay = 0,
  /** After an advertisement. */
  CostPlay = 1,
  /** Not today any more. */
  TimeLimit = 2,
}
