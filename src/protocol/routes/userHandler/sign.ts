declare module '#protocol/routes' {
  interface Routes {
    /** Signs in for today. */
    'game.userHandler.reqSign': {
      body: Nothing;
      reply: {
        /** Days signed in so far. */
        sign_day: number;
        /** Today as YYYYMMDD. */
        sign_time: string;
      };
    };
  }
}

export {};
