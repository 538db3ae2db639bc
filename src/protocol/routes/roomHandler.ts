import type { AttributeName } from '#protocol/PlayerRecord';

/** What the player has built or bought of one thing in the room. */
export interface BuildRecord {
  build_id: number;
  stage: number;
  /** BuildType of the thing. */
  type: number;
  lv: number;
  /** Times bought. */
  buy: number;
  /** Times used since it was bought. */
  used: number;
  num: number;
}

export interface LearnInfo extends Record<AttributeName, number> {
  learn_exp: number;
  learn_time: number;
  learn_id: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.roomHandler.reqRoomData': { body: Nothing; reply: { data: Collection<BuildRecord>; user_data: LearnInfo } };
    /** Flag 0 makes the client log in again. */
    'game.roomHandler.sysVersion': { body: Nothing; reply: { flag: number } };
    /** Test panel: puts the child at the start of a stage. */
    'game.roomHandler.stageChange': { body: { stage: number }; reply: Nothing };
  }
}
