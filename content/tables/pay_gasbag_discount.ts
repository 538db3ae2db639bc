import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    pay_gasbag_discount: PayGasbagDiscountRow;
  }
}

/** Who owns more flowers pays less. */
export interface PayGasbagDiscountRow {
  id: number;
  /** Fewest and most flowers joined by ":". */
  flower_num: string;
  /** Percent of the price. */
  discount: number;
}

export default table('pay_gasbag_discount', [
  { id: 1, flower_num: '0:50', discount: 100 },
  { id: 2, flower_num: '51:100', discount: 98 },
  { id: 3, flower_num: '101:150', discount: 96 },
  { id: 4, flower_num: '151:200', discount: 94 },
  { id: 5, flower_num: '201:99999999', discount: 92 },
]);
