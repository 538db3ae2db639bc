import type { AttributeName, PlayerRecord } from '#protocol/PlayerRecord';
import type { WorkSlot } from './workHandler';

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

/** Something is bought. The server knows the price; `cost` says what the player was shown. */
interface Purchase {
  cost: number;
  /** PurchaseType. */
  cost_type: number;
  build_id: number;
}

type AttributeEnding = 'de' | 'zhi' | 'ti' | 'mei' | 'lao';

/** What a step into the next stage of life changes in the player's record, beside the outfit. */
type StageUpField =
  | 'add_time'
  | 'if_change'
  | 'money'
  | 'stage'
  | 'school'
  | 'close'
  | 'mood'
  | 'age_buff_time'
  | 'garbage_num'
  | `garbage_${AttributeEnding}`
  | `cat_${AttributeEnding}`;

declare module '#protocol/routes' {
  interface Routes {
    'game.roomHandler.reqRoomData': { body: Nothing; reply: { data: Collection<BuildRecord>; user_data: LearnInfo } };
    /** Flag 0 makes the client log in again. */
    'game.roomHandler.sysVersion': { body: Nothing; reply: { flag: number } };
    /** The child begins to study with a thing of the room. */
    'game.roomHandler.reqBeginLearn': {
      body: { build_id: number; learn_exp: number };
      reply: {
        build_id: number;
        /** Points to be learned. */
        learn_exp: number;
        learn_time: number;
        energy_num: number;
        mood_user: number;
        cur_road_blocks: BuildRecord;
      };
    };
    /** The study's points are used up. Sent again until it is answered, so one study must count once. */
    'game.roomHandler.reqEndLearn': {
      body: { train_type: number };
      reply: {
        result: LearnInfo;
        cur_road_blocks: BuildRecord;
        /** Jobs that the study has made better paid. */
        work: Collection<WorkSlot>;
      };
    };
    /** Hires a teacher: 0 for an advertisement or for free, 1 for flowers. */
    'game.roomHandler.reqSetLearnBuff': {
      body: { type: number };
      reply: {
        result: Pick<LearnInfo, 'learn_exp' | 'learn_id' | 'learn_time'> & {
          flower: number;
          /** Server second at which the teacher leaves. */
          learn_buff: number;
          /** The new total of clothes chips, when the teacher has brought some. */
          chip?: number;
        };
      };
    };
    /** Improves a piece of furniture from the level `lv`. */
    'game.roomHandler.reqAddBuildLv': {
      body: Purchase & { lv: number };
      reply: { cur_road_blocks: BuildRecord; result: { build_num: number; money: number } };
    };
    /** Buys a copy of a study item. */
    'game.roomHandler.reqBuyLearn': {
      body: Purchase;
      reply: { cur_road_blocks: BuildRecord; result: { money: number } };
    };
    /** Buys a gift that raises an attribute. */
    'game.roomHandler.reqBuyExp': {
      body: Purchase & { type: number; exp: number };
      reply: { cur_road_blocks: BuildRecord; result: { money: number } };
    };
    /** The child steps into the next stage of life. `exp` stays as it is. */
    'game.roomHandler.reqStageUp': {
      body: Nothing;
      reply: Pick<PlayerRecord, StageUpField>;
    };
    /** Test panel: puts the child at the start of a stage. */
    'game.roomHandler.stageChange': { body: { stage: number }; reply: Nothing };
  }
}
