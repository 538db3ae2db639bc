/** An outing's item and how many the player has. */
export interface OutItem {
  item_type: number;
  item_num: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.itemHandler.reqOutItemData': { body: Nothing; reply: { data: Collection<OutItem> } };
    /**
     * Buys an item. `money` is what the player thinks to pay: less than the price only after an advertisement. `type` is 0
     * for coins, 1 for flowers.
     */
    'game.itemHandler.changeOutItem': {
      body: { id: number; num: number; money: number; type: number };
      reply: { money: number; flower: number };
    };
    /** Test panel: the goods arrive as a push. */
    'game.itemHandler.reqAddItem': { body: { type: number; id: number; num: number }; reply: Nothing };
  }
  interface Pushes {
    onItemOut: OutItem;
  }
}
