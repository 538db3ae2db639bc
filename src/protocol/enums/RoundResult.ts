/** How a round of a battle ended for the player. */
export enum RoundResult {
  Lose = 0,
  Win = 1,
  Draw = 2,
}
