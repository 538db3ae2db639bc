/** How a battle ended for the player. */
export enum BattleOutcome {
  Lose = 0,
  Win = 1,
}
