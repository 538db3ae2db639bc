/*
 * Ties six purchases to the flowers they bring, from 60 to 3280, each with its own picture.
 */
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    pay_recharge: PayRechargeRow;
  }
}

export interface PayRechargeRow {
  /**
   * Takes odd numbers only, so it differs from the number that ends `skuid`: id 5 goes with
   * s1_goods_recharge_03.
   */
  id: number;
  skuid: string;
  /**
   * Item kind and amount joined by ":", so 8891:60 stands for 60 flowers.
   */
  flower_num: string;
  /** Picture in the folder "cz". */
  icon: string;
}

export default table(
  'pay_recharge',
  [
    { id: 1, skuid: 's1_goods_recharge_01', flower_num: '8891:60', icon: 'cz_icon_08.png' },
    { id: 3, skuid: 's1_goods_recharge_02', flower_num: '8891:300', icon: 'cz_icon_10.png' },
    { id: 5, skuid: 's1_goods_recharge_03', flower_num: '8891:600', icon: 'cz_icon_11.png' },
    { id: 7, skuid: 's1_goods_recharge_04', flower_num: '8891:1280', icon: 'cz_icon_13.png' },
    { id: 9, skuid: 's1_goods_recharge_05', flower_num: '8891:1980', icon: 'cz_icon_14.png' },
    { id: 11, skuid: 's1_goods_recharge_06', flower_num: '8891:3280', icon: 'cz_icon_15.png' },
  ],
  { icon: 'cz/' },
);
