/** A talent: its id, level and total experience. */
export interface TalentRecord {
  sid: number;
  lv: number;
  exp: number;
}

/** One place of the talent course; `fid` joins the helping friends' ids with "_". */
export interface CourseSlotInfo {
  uid: number;
  pos: number;
  /** The talent trained here, 0 for none. */
  sid: number;
  fid: string;
  /** Seconds the helping friends save. */
  f_add: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.speHandler.reqSpeData': {
      body: Nothing;
      reply: {
        data: Collection<TalentRecord>;
        data2: Collection<CourseSlotInfo>;
        user: { energy_num: number; energy_time: number; mood_user: number; mood_user_time: number };
      };
    };
  }
  interface Pushes {
    onSpeData: TalentRecord;
  }
}
