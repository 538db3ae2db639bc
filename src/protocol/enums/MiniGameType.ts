/** A game of the hall: `type` of "game.userHandler.endGame". */
export enum MiniGameType {
  LinkLink = 1,
  CoinRain = 2,
  BabyRun = 3,
}
