import type { AttributeName } from '#protocol/PlayerRecord';

/** The attributes a stage of life has brought; the second five are the cram school's. */
export interface StageAttributes {
  de: number;
  zhi: number;
  ti: number;
  mei: number;
  lao: number;
  de_b: number;
  zhi_b: number;
  ti_b: number;
  mei_b: number;
  lao_b: number;
}

export interface CramInfo extends Record<AttributeName, number> {
  bk_id: number;
  bk_begin: number;
  bk_left: number;
  bk_buff_begin: number;
  bk_buff_left: number;
  bk_debuff_begin: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.attrHandler.reqAttrData': {
      body: Nothing;
      reply: { data: Record<string, StageAttributes>; user_data: CramInfo };
    };
  }
  interface Pushes {
    /** The current stage's attributes, after a class has changed them. */
    onAttrData: StageAttributes;
  }
}
