/*
 * Sets the benefits of the two month cards. The second doubles the flowers and the daily ad cards
 * of the first, but keeps the same turntable maximum and offline growth.
 */
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    pay_monthcard: PayMonthcardRow;
  }
}

export interface PayMonthcardRow {
  /** 1: month card, 2: collector's month card. */
  id: number;
  skuid: string;
  /**
   * Item kind and amount joined by ":", unlike `daily_flower_num`, which is a bare count.
   */
  flower_num: string;
  daily_flower_num: number;
  daily_adcard_num: number;
  daily_turntable_max: number;
  /** Percent added to the offline income. */
  outcoin_growth: number;
}

export default table('pay_monthcard', [
  {
    id: 1,
    skuid: 's1_goods_month_card_01',
    flower_num: '8891:300',
    daily_flower_num: 50,
    daily_adcard_num: 5,
    daily_turntable_max: 3,
    outcoin_growth: 30,
  },
  {
    id: 2,
    skuid: 's1_goods_month_spcard_',
    flower_num: '8891:600',
    daily_flower_num: 100,
    daily_adcard_num: 10,
    daily_turntable_max: 3,
    outcoin_growth: 30,
  },
]);
