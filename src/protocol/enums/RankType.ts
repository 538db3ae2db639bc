/** A ranking: `type` of the request for it. */
export enum RankType {
  Friend = 0,
  World = 1,
  Collect = 2,
  Clothes = 3,
  Npc = 4,
}
