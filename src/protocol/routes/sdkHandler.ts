declare module '#protocol/routes' {
  interface Routes {
    /**
     * Has the host remind the player; `type` is one of SubscribeType. `second` says in how many seconds, or of which
     * course of the cram school.
     */
    'game.sdkHandler.pushMessage': { body: { openid: string; second: number; type: number }; reply: { type: number } };
    /** What the player wants to be reminded of, today. */
    'game.sdkHandler.getPushMessage': { body: { type: number }; reply: { data: Collection<{ second: number }> } };
    /** Turns what friends have left on the host into flowers, after asking the host how much it is. */
    'game.sdkHandler.getFriendReward': {
      body: { openid: string; session_key: string; num: number };
      reply: { flower: number };
    };
  }
}

export {};
