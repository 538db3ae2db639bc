/** An outing's item and how many the player has. */
export interface OutItem {
  item_type: number;
  item_num: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.itemHandler.reqOutItemData': { body: Nothing; reply: { data: Collection<OutItem> } };
    /** Test panel: the goods arrive as a push. */
    'game.itemHandler.reqAddItem': { body: { type: number; id: number; num: number }; reply: Nothing };
  }
  interface Pushes {
    onItemOut: OutItem;
  }
}
