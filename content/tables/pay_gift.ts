/*
 * Lists three packs of items, each tied to a `skuid` and limited to one a day.
 */
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    pay_gift: PayGiftRow;
  }
}

export interface PayGiftRow {
  id: number;
  skuid: string;
  name: string;
  /**
   * Text that repeats the amount in `reward`, such as 60 for 8901:60; both are written by hand and
   * must change together.
   */
  reward_desc: string;
  /** Item kind and amount joined by ":". */
  reward: string;
  daily_limit: number;
}

export default table('pay_gift', [
  {
    id: 1,
    skuid: 's1_goods_clothes_',
    name: '服装碎片',
    reward_desc: '购买后可获得60张服装碎片。',
    reward: '8901:60',
    daily_limit: 1,
  },
  {
    id: 2,
    skuid: 's1_goods_cards_',
    name: '功能卡牌',
    reward_desc: '购买后可获得10张功能卡牌。',
    reward: '8899:10',
    daily_limit: 1,
  },
  {
    id: 3,
    skuid: 's1_goods_adv_jump_card_',
    name: '视频跳过卡',
    reward_desc: '购买后可获得10张视频跳过卡。',
    reward: '8913:10',
    daily_limit: 1,
  },
]);
