/** A thing the cat plays with or eats. */
export interface PetItem {
  act_id: number;
  /** How many the player has. */
  act_num: number;
  /** Uses today. */
  act_use: number;
}

/** How the cat is after something was done with it. */
export interface CatFeelings {
  close: number;
  mood: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.actHandler.reqActData': { body: Nothing; reply: { data: Record<string, PetItem> } };
    /** A minute in the same home. */
    'game.actHandler.addClose': { body: Nothing; reply: { close: number } };
    /** Buys something and does it with the cat at once. Type 0: coins or an advert, 1: flowers. */
    'game.actHandler.reqAddActEx': {
      body: { act_id: number; num: number; type: number };
      reply: CatFeelings & { money: number; flower: number; act_id: number };
    };
    'game.actHandler.reqUseAct': { body: { act_id: number }; reply: CatFeelings & { act_id: number } };
    /** Type 1: paid with coins, 0: after an advert. */
    'game.actHandler.reqFindCat': { body: { type: number }; reply: CatFeelings & { money: number } };
    'game.actHandler.reqCatReward': { body: Nothing; reply: { mood: number } };
  }
  interface Pushes {
    onAct: PetItem;
  }
}
