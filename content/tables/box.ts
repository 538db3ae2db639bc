import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    box: BoxRow;
  }
}

export interface BoxRow {
  id: number;
  /** Picture in the folder "home". */
  pic: string;
}

export default table('box', [{ id: 1, pic: 'hy_icon_05.png' }], { pic: 'home/' });
