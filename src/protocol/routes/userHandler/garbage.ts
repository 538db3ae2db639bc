declare module '#protocol/routes' {
  interface Routes {
    /** A piece of garbage falls to the floor. */
    'game.userHandler.reqAddGarbage': { body: Nothing; reply: { garbage_num: number; mood_user_laji: number } };
    /** Sweeps up one piece; the five totals are what sweeping has brought so far. */
    'game.userHandler.reqCleanGarbage': {
      body: { id: number };
      reply: {
        garbage_num: number;
        garbage_de: number;
        garbage_zhi: number;
        garbage_ti: number;
        garbage_mei: number;
        garbage_lao: number;
      };
    };
    'game.userHandler.reqGarbageReward': { body: Nothing; reply: Nothing };
    'game.userHandler.beginAutoGarbage': { body: { type: number }; reply: { auto_clean: number; flower: number } };
  }
}

export {};
