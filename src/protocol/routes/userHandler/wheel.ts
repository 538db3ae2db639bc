declare module '#protocol/routes' {
  /** A prize of the wheel: a row of the table `turntable`, with the very card or thing that is to be won. */
  interface WheelPrize {
    id: number;
    stage_id: number;
    type: number;
    item_id: number;
    num: number;
    chance: number;
  }

  interface Routes {
    'game.userHandler.reqTurnData': { body: Nothing; reply: { turn_data: Collection<WheelPrize> } };
    /** Counts a turn and draws its prize, which is paid when the wheel has stopped. */
    'game.userHandler.beginTurn': { body: Nothing; reply: { turn_num: number; id: number } };
    'game.userHandler.endTurn': { body: { id: number }; reply: Nothing };
  }
}

export {};
