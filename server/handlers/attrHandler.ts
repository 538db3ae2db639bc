import type { Handler } from '../handler';
import { stageAttributeState } from '../state/stageAttributes';

export const reqAttrData: Handler<'game.attrHandler.reqAttrData'> = (_body, { player }) => {
  const { bk_id, bk_begin, bk_left, bk_buff_begin, bk_buff_left, bk_debuff_begin } = player.record;
  const { morality, wisdom, physical, taste, labour } = player.record;
  const course = { bk_id, bk_begin, bk_left, bk_buff_begin, bk_buff_left, bk_debuff_begin };
  return {
    data: stageAttributeState.of(player),
    user_data: { ...course, morality, wisdom, physical, taste, labour },
  };
};
