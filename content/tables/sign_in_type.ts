import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    sign_in_type: SignInTypeRow;
  }
}

export interface SignInTypeRow {
  /** The day. */
  id: number;
  /** 1: an item, 2: an outfit. */
  type: number;
  /** Item kind or outfit. */
  data: number;
  /** Amount; coins count in seconds of income. */
  num: number;
  /** Picture in the folder "home". */
  icon: string;
}

export default table(
  'sign_in_type',
  [
    { id: 1, type: 1, data: 8891, num: 50, icon: 'qd_icon_02.png' },
    { id: 2, type: 2, data: 10008, num: 1, icon: 'qd_icon_03.png' },
    { id: 3, type: 1, data: 8901, num: 50, icon: 'qd_icon_01.png' },
    { id: 4, type: 1, data: 8891, num: 100, icon: 'qd_icon_02.png' },
    { id: 5, type: 1, data: 8888, num: 900, icon: 'qd_icon_04.png' },
    { id: 6, type: 1, data: 8891, num: 200, icon: 'qd_icon_02.png' },
    { id: 7, type: 2, data: 20009, num: 1, icon: 'qd_icon_07.png' },
  ],
  { icon: 'home/' },
);
