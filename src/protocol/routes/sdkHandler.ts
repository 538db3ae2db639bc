declare module '#protocol/routes' {
  interface Routes {
    /** Has the host remind the player in so many seconds; `type` is one of SubscribeType. */
    'game.sdkHandler.pushMessage': { body: { openid: string; second: number; type: number }; reply: { type: number } };
  }
}

export {};
