import type { AttrType } from '#protocol/enums/AttrType';
import { copiesOf, giftOpensOn, giftPointsOf } from '../economy/decoration';
import { allGifts } from '../items/gifts';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    gift_type: GiftTypeRow;
  }
}

export interface GiftTypeRow {
  id: number;
  stage_id: number;
  build_id: number;
  name: string;
  desc: string;
  /** What the present does; {0} is the points, {1} the attribute. */
  explain1: string;
  explain2: string;
  /** Attribute that the present raises. */
  type: AttrType;
  exp: number;
  /** Copies that may be bought. */
  purchase_max: number;
  /** Flowers the player must own, without spending them. */
  flower_num: number;
  /** Growth day from which it is sold. */
  unlock_exp: number;
}

export default table(
  'gift_type',
  allGifts.map(
    ({ build, stage, attribute, size, name, description }): GiftTypeRow => ({
      id: build - 30000,
      stage_id: stage,
      build_id: build,
      name,
      desc: description,
      explain1: '立即增加{0}点【{1}】经验',
      explain2: '',
      type: attribute,
      exp: giftPointsOf(stage, size),
      purchase_max: copiesOf(stage, attribute),
      flower_num: 0,
      unlock_exp: giftOpensOn(stage, size),
    }),
  ),
);
