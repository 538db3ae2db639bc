/** A thing the cat plays with or eats. */
export interface PetItem {
  act_id: number;
  /** How many the player has. */
  act_num: number;
  /** Uses today. */
  act_use: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.actHandler.reqActData': { body: Nothing; reply: { data: Record<string, PetItem> } };
  }
  interface Pushes {
    onAct: PetItem;
  }
}
