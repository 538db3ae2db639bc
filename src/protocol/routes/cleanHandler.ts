/** A lost thing that turned up while sweeping and waits in the can. */
export interface TrashFind {
  id: number;
  /** ItemType of the thing. */
  c_type: number;
  c_id: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.cleanHandler.reqCleanData': { body: Nothing; reply: { data: Collection<TrashFind> } };
    /** Throws one find away. */
    'game.cleanHandler.reqCleanReward': { body: { id: number }; reply: { id: number } };
    /** Takes all finds out of the can, for flowers. The things themselves arrive as pushes. */
    'game.cleanHandler.reqGetReward': { body: { type: number }; reply: { flower: number } };
  }
  interface Pushes {
    onClean: TrashFind;
  }
}
