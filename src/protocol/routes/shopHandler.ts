export interface PurchaseRecord {
  type: number;
  id: number;
  num: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.shopHandler.reqShopData': {
      body: Nothing;
      reply: {
        /** Free rewards by ShopType: claims today and the last one's time. */
        data: Record<string, { num: number; time: number }>;
        /** Purchases by BuyType and configuration id. */
        data2: Record<string, Record<string, PurchaseRecord>>;
        /** Not empty once anything was ever bought. */
        data3: Record<string, unknown>;
        /** Limited offers by pack. */
        data4: Record<string, { id: number; time: number }>;
      };
    };
    /** For friend coins; the goods arrive as a push. */
    'game.shopHandler.buyFriendShop': { body: { shop_id: number }; reply: { friend_coin: number } };
  }
}
