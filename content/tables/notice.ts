import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    notice: NoticeRow;
  }
}

/** A piece of news; higher numbers are newer. */
export interface NoticeRow {
  id: number;
  /** 0: only read, 1: cheer for the next version, 2: opens a picture or a reward. */
  type: number;
  /** Date on the tab. */
  time: string;
  title1: string;
  title2: string;
  content: string;
  /** Picture in the folder "notice". */
  pic1: string;
  /** 1: reward, 2: picture, 3: long picture. */
  pic2_type: number;
  pic2: string;
  pic2_content: string;
  /** Item kinds, items and amounts: "8891:8891:10_8888:-1:60". */
  reward: string;
}

export default table('notice', []);
