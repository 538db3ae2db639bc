import { PurchaseType } from '#protocol/enums/PurchaseType';
import { WORK_LEVELS, workPay, workPrice, workSlots } from '../economy/work';
import { workPlaces } from '../items/workPlaces';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    work_type: WorkTypeRow;
  }
}

/** One level of one way to earn. */
export interface WorkTypeRow {
  id: number;
  stage_id: number;
  /** The slot, which `work_image` names and shows. */
  work_id: number;
  lv: number;
  purchase_type: PurchaseType;
  /** Coins to reach this level from the one below. */
  upgrade_cost: number;
  /** Coins paid each period. */
  make_coin_num: number;
  /** The period in milliseconds. */
  need_time: number;
}

export default table(
  'work_type',
  workPlaces.flatMap(({ id, stage, index }) =>
    Array.from({ length: WORK_LEVELS }, (_, below): WorkTypeRow => {
      const lv = below + 1;
      return {
        id: id * 100 + lv,
        stage_id: stage,
        work_id: id,
        lv,
        purchase_type: PurchaseType.Coin,
        upgrade_cost: workPrice(stage, index, lv),
        make_coin_num: workPay(stage, index, lv),
        need_time: workSlots[index]!.period * 1000,
      };
    }),
  ),
);
