/** Who stands on a side of a battle. */
export enum BattleCamp {
  Self = 0,
  Npc = 1,
  Player = 2,
}
