import type { AttrType } from '#protocol/enums/AttrType';
import { copiesOf, NEXT_COPY_PERCENT, studyWith } from '../economy/decoration';
import { studyItems } from '../items/studyItems';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    decorate_train_type: DecorateTrainTypeRow;
  }
}

/** What studying with an item is like. */
export interface DecorateTrainTypeRow {
  id: number;
  stage_id: number;
  build_id: number;
  train_type: AttrType;
  name: string;
  desc: string;
  /** Lines separated by "|" that are shown before buying; {0} is the points, {1} the attribute. */
  purchase_explain: string;
  /** The same before using. */
  use_explain: string;
  /** Points of one use. */
  add_exp: number;
  /** Seconds of one use. */
  time: number;
  decline_energy: number;
  /** Copies that may be bought. */
  purchase_limit: number;
  /** Uses of one copy. */
  durable: number;
  /** Percent that each further copy costs of the one before. */
  add_cost: number;
  motion_id: number;
  /** 1 if the thing vanishes from the room while the child uses it. */
  hide: 0 | 1;
}

export default table(
  'decorate_train_type',
  studyItems.map(({ build, stage, attribute, size, name, description }): DecorateTrainTypeRow => {
    const { points, seconds, energy, uses } = studyWith(stage, size);
    return {
      id: build - 20000,
      stage_id: stage,
      build_id: build,
      train_type: attribute,
      name,
      desc: description,
      purchase_explain: '每次学习增加{0}点【{1}】经验',
      use_explain: '每次学习增加{0}点【{1}】经验',
      add_exp: points,
      time: seconds,
      decline_energy: energy,
      purchase_limit: copiesOf(stage, attribute),
      durable: uses,
      add_cost: NEXT_COPY_PERCENT,
      motion_id: build,
      hide: 1,
    };
  }),
);
