import type { ShopType } from '../enums/ShopType';
import type { TouchPackId } from '../enums/TouchPackId';

export interface PurchaseRecord {
  type: number;
  id: number;
  num: number;
}

/** A free reward taken so often today, and the second of the last time. */
export interface ShopClaims {
  num: number;
  time: number;
  /** For the minutes played: the seconds that had been counted when the day began. */
  from?: number;
}

export interface LimitedOffer {
  id: TouchPackId;
  /** Its last second. */
  time: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.shopHandler.reqShopData': {
      body: Nothing;
      reply: {
        /** Free rewards by ShopType. */
        data: Record<string, ShopClaims>;
        /** Purchases by BuyType and configuration id. */
        data2: Record<string, Record<string, PurchaseRecord>>;
        /** Not empty once anything was ever paid for with money. */
        data3: Record<string, unknown>;
        /** Limited offers by pack. */
        data4: Record<string, LimitedOffer>;
      };
    };
    /** Takes a free reward by its row. Flowers are in the reply, everything else comes as a push. */
    'game.shopHandler.getShop': {
      body: { id: number };
      reply: { flower?: number; data: ShopClaims & { id: ShopType } };
    };
    /** Books what the store has sold, before the store is told to close the purchase. */
    'game.shopHandler.addOrder': { body: { type: number; id: number; orderid: string }; reply: Nothing };
    /** Hands in the store's receipt and its signature. The goods come as pushes, once for each order. */
    'game.shopHandler.payOrder': {
      body: { data: string; sign: string };
      reply: {
        data: PurchaseRecord;
        monthcard: number;
        monthcard_type: number;
        monthcard_flag: number;
        pass_check: number;
      };
    };
    /** Coins for flowers; the coins come as a push. */
    'game.shopHandler.buyUseFlower': { body: { id: number }; reply: { data: PurchaseRecord; flower: number } };
    /** Today's goods of the month card. */
    'game.shopHandler.getMonthCard': {
      body: Nothing;
      reply: { flower: number; adv_jump: number; monthcard_flag: number };
    };
    /** Asks for a limited offer. */
    'game.shopHandler.addTouchShop': { body: { id: number }; reply: { data: LimitedOffer } };
    /** For friend coins; the goods arrive as a push. */
    'game.shopHandler.buyFriendShop': { body: { shop_id: number }; reply: { friend_coin: number } };
  }
}
