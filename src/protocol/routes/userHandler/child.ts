declare module '#protocol/routes' {
  interface Routes {
    /** The finished year has been looked back on. */
    'game.userHandler.ageUp': { body: Nothing; reply: { if_change: number; add_time: number } };
    /** The current day of life is over. */
    'game.userHandler.reqAddExp': {
      body: Nothing;
      reply: {
        if_change: number;
        stage: number;
        exp: number;
        add_time: number;
        /** The server's clock in milliseconds. */
        serverTime: number;
      };
    };
    /** Starts the growth clock at the end of the beginners' guide. */
    'game.userHandler.beginExp': { body: Nothing; reply: { add_time: number } };
    /** Hires the time robot. */
    'game.userHandler.addAgeBuff': {
      body: { type: number };
      reply: { flower: number; age_buff_time: number; age_buff_num: number; age_count: number };
    };
    /** Begins a new life. */
    'game.userHandler.restart': { body: Nothing; reply: Nothing };
    /** Test panel: adds days of life. */
    'game.userHandler.addExp': { body: { num: number }; reply: { exp: number } };
    /** 1: the player doesn't want to hear any more that a school has shut its gate. */
    'game.userHandler.setSchoolNote': { body: { school_note: number }; reply: Nothing };
    /** Wakes the child or lets it rest; type 1 pays with flowers. */
    'game.userHandler.sysEnergyState': {
      body: { state: number; type: number };
      reply: { flower: number; energy_state: number; energy_time: number; energy_num: number };
    };
    /** Energy lost in a study that a bad mood spoiled. */
    'game.userHandler.subEnergy': { body: { num: number }; reply: { energy_num: number } };
    'game.userHandler.sysMoodUser': {
      body: Nothing;
      reply: { mood_user: number; mood_user_laji: number; mood_user_time: number };
    };
    /** 0 stops work; 60 or 180 collects the income of so many seconds and goes on. */
    'game.userHandler.changeStopWork': {
      body: { double: number };
      reply: {
        stop_work: number;
        last_stop_work: number;
        /** The new total. */
        money: number;
        add_time: number;
      };
    };
  }
}

export {};
