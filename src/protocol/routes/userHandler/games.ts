declare module '#protocol/routes' {
  /** What a game has brought; the goods themselves come by push. */
  interface GameReward {
    type: number;
    id: number;
    num: number;
  }

  interface Routes {
    /**
     * A game of the hall is over. For a link match `num` is the seconds played and `mul` the share of the cards that
     * are gone when the time ran out; for a coin rain `num` is the coins caught.
     */
    'game.userHandler.endGame': {
      body: { type: number; num: number; mul: number };
      reply: { llk_num: number; qgr_num: number; money: number; flower: number; arr: GameReward[] };
    };
  }
}

export {};
