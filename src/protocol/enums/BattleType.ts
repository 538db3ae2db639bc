/** Whom a battle is against. */
export enum BattleType {
  None = 0,
  Npc = 1,
  Player = 2,
  MiniGame = 3,
}
