import type { Handler } from '../handler';
import { attributesBefore, stageAttributesOf } from '../state/stageAttributes';

export const reqAttrData: Handler<'game.attrHandler.reqAttrData'> = (_body, context) => {
  const { player } = context;
  // Classes may be attended from the second stage on; their page needs to know from what.
  if (player.record.stage > 1) attributesBefore(context);
  const { bk_id, bk_begin, bk_left, bk_buff_begin, bk_buff_left, bk_debuff_begin } = player.record;
  const { morality, wisdom, physical, taste, labour } = player.record;
  const course = { bk_id, bk_begin, bk_left, bk_buff_begin, bk_buff_left, bk_debuff_begin };
  return {
    data: stageAttributesOf(context),
    user_data: { ...course, morality, wisdom, physical, taste, labour },
  };
};
