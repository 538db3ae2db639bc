declare module '#protocol/routes' {
  interface Routes {
    /**
     * The die has shown `num`, as the record had foretold. What the cell gives comes by push, and `dfw_dice` is what the
     * die will show next.
     */
    'game.userHandler.dfwGame': {
      body: { num: number };
      reply: { dfw_step: number; dfw_num: number; dfw_free: number; dfw_dice: number };
    };
    /** Goes on by as many cells as the player chose, or with 0 by what the cell he stands on says. */
    'game.userHandler.dfwGameStep': { body: { num: number }; reply: { dfw_step: number; dfw_free: number } };
    /** More throws for an advertisement. */
    'game.userHandler.dfwGameAdv': { body: Nothing; reply: { dfw_adv: number; dfw_num: number } };
  }
}

export {};
