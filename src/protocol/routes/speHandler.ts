import type { SpecialtyId } from '#protocol/enums/SpecialtyId';

/** A talent: its id, level and total experience. */
export interface TalentRecord {
  sid: SpecialtyId;
  lv: number;
  exp: number;
}

/** One place of the talent course; `fid` joins the helping friends' ids with "_". */
export interface CourseSlotInfo {
  uid: number;
  pos: number;
  /** The talent trained here, 0 for none. */
  sid: SpecialtyId | 0;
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
    /** What the speed points have come to; they come back by themselves. */
    'game.speHandler.sysSpeLearnT': { body: Nothing; reply: { spe_last_time: number; spe_learn_t: number } };
    /** Course points that have come back. Refused while none is due. */
    'game.speHandler.addSpeLearnB': { body: Nothing; reply: { spe_add_time: number; spe_learn_b: number } };
    /** Arranges a course; `fid` joins at most three friends' ids with "_". */
    'game.speHandler.addSpeLearn': {
      body: { pos: number; sid: SpecialtyId; fid: string };
      reply: { data: CourseSlotInfo };
    };
    'game.speHandler.delSpeLearn': { body: { pos: number }; reply: { data: CourseSlotInfo } };
    'game.speHandler.beginSpeLearn': {
      body: Nothing;
      reply: { spe_learn_b: number; spe_add_time: number; spe_learn_time: number };
    };
    /** The button was held: `add` seconds of training for `sub` speed points. The reply has the totals. */
    'game.speHandler.subSpeLearn': {
      body: { add: number; sub: number };
      reply: { spe_learn_sub: number; spe_learn_t: number };
    };
    /** Collects what the courses have brought. It comes as pushes. */
    'game.speHandler.endSpeLearn': { body: Nothing; reply: { data: Collection<CourseSlotInfo> } };
    /** Speed points: `type` 0 for a video, 1 for a talent card. */
    'game.speHandler.addSpeLearnT': { body: { type: number }; reply: { gift_cd: number; spe_learn_t: number } };
  }
  interface Pushes {
    onSpeData: TalentRecord;
  }
}
