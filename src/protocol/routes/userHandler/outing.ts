declare module '#protocol/routes' {
  interface Routes {
    /** `id` is a row of out_type, `itemId` what the child takes along, 0 for nothing. A guide's outing is over at once. */
    'game.userHandler.reqOut': {
      body: { id: number; itemId: number; isGuide: boolean };
      reply: { out_id: number; out_time: number; out_item: number; mood_user_time: number };
    };
  }
}

export {};
