export interface ClothesRecord {
  /** The owner; a record without it is ignored. */
  uid: number;
  clothes_id: number;
  stage: number;
  own: number;
  /** Steps made towards owning it. */
  num: number;
}

/** A friend who helped towards an outfit by following a link. */
export interface ClothesInvite {
  clothes_id: number;
  friend_id: number;
  friend_face: string;
}

/** The outfits by any key; under "friend" the helpers by outfit and friend. */
export interface Wardrobe {
  [outfit: string]: ClothesRecord | Record<string, Record<string, ClothesInvite>> | undefined;
  friend?: Record<string, Record<string, ClothesInvite>>;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.clothesHandler.reqClothesData': { body: Nothing; reply: { clothes_id: number; data: Wardrobe } };
    /** Buys or claims an outfit. What is left of the currency that paid for it, and the event whose photo comes with it. */
    'game.clothesHandler.reqGetClothes': {
      body: { clothes_id: number };
      reply: { chip?: number; money?: number; event?: number };
    };
    /** One step towards an outfit: an advertisement watched, a day signed in. `type` is its ClothesPurchaseType. */
    'game.clothesHandler.reqAddNum': { body: { clothes_id: number; type: number }; reply: Nothing };
    'game.clothesHandler.reqChangeClothes': { body: { clothes_id: number }; reply: { clothes_id: number } };
    /** Asks for a special offer; `id` is the outfit that the client has drawn. */
    'game.userHandler.randClothes': {
      body: { id: number };
      reply: {
        /** The server's second at which the offer ends; in the past when nothing is offered this time. */
        clothes_over: number;
        clothes_last: number;
        clothes_rand_num: number;
        /** The outfit on offer, 0 for none. */
        clothes_info: number;
      };
    };
    /** The player came through a friend's link for an outfit. */
    'game.clothesHandler.reqAddFriendNum': { body: { clothes_id: number; friend_id: number }; reply: Nothing };
  }
  interface Pushes {
    onClothes: { clothes_id: number; own: number; num: number };
    onClothesInv: ClothesInvite;
  }
}
