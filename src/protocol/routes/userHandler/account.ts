declare module '#protocol/routes' {
  interface Routes {
    /** The player's own name and picture. */
    'game.userHandler.reqSetAuthorization': {
      body: { name: string; face: string; sex: number };
      reply: { name: string; face: string; sex: number };
    };
    /** The child's name; costs flowers. */
    'game.userHandler.changeName': { body: { name: string }; reply: { son_name: string; flower: number } };
    /** Moves the player to another account of the host. */
    'game.userHandler.changeAccount': { body: { account: string }; reply: Nothing };
    /** Sent again until it is answered, so one share must pay once. */
    'game.userHandler.shareReward': { body: { id: number }; reply: { share_num: number } };
    'game.userHandler.userFlower': { body: { num: number }; reply: { flower: number } };
    'game.userHandler.userAdvJump': { body: Nothing; reply: { adv_jump: number } };
    /** Coins that nobody asks back: so many seconds of work. */
    'game.userHandler.borrowMoney': {
      body: Nothing;
      reply: { borrow_num: number; borrow_first: number; money: number };
    };
    /** Seconds played since the last report. */
    'game.userHandler.addOnLineTime': { body: { time: number }; reply: { onLineTime: number } };
    /** Identity-card number and real name, for the play-time limits of minors. */
    'game.userHandler.checkPlay': { body: { id: string; name: string }; reply: { canPlay: number } };
    /** A step of the beginners' guide is done. */
    'game.userHandler.reqGuide': { body: { guide: number }; reply: { guide: number } };
    /** Features that have been explained, as a bit mask. */
    'game.userHandler.reqFinishGuide': { body: { guide: number }; reply: { guide: number } };
  }
}

export {};
