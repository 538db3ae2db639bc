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
    /** The player came through a friend's link for an outfit. */
    'game.clothesHandler.reqAddFriendNum': { body: { clothes_id: number; friend_id: number }; reply: Nothing };
  }
  interface Pushes {
    onClothes: { clothes_id: number; own: number; num: number };
    onClothesInv: ClothesInvite;
  }
}
