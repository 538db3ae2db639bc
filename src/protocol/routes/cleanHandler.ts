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
  }
  interface Pushes {
    onClean: TrashFind;
  }
}
