import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    pay_first: PayFirstRow;
  }
}

export interface PayFirstRow {
  id: number;
  skuid: string;
  /** Item kinds and amounts: "8891:80_8888:5"; coins count in minutes of income. */
  reward: string;
}

export default table('pay_first', [
  { id: 1, skuid: 's1_first_recharge_01', reward: '8891:80_8888:5_8892:600_8893:600_8894:600_8895:600_8896:600' },
]);
