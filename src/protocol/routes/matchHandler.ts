declare module '#protocol/routes' {
  interface Routes {
    /** May this player still redeem the gift code? Grants nothing. */
    'match.matchHandler.checkExchange': { body: { ex_key: string }; reply: Nothing };
    /** Redeems the gift code; the goods arrive as a push. */
    'match.matchHandler.exchange': { body: { ex_key: string }; reply: Nothing };
  }
}

export {};
