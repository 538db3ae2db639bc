/** How action points are restored: `type` of "game.npcHandler.addMod". */
export enum NpcRestoreType {
  VIDEO = 0,
  FLOWER = 1,
}
