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

export default table('notice', [
  {
    id: 1,
    type: 0,
    time: '',
    title1: '1.0.0',
    title2: '欢迎来到我们家',
    content:
      '1.床已经铺好了，枕头是软的。<br/>2.他还不会说话，不过什么都听得见。<br/>3.奶粉在左边的柜子里，金币得自己赚。',
    pic1: 'gg_frame_01.png',
    pic2_type: 0,
    pic2: '',
    pic2_content: '',
    reward: '',
  },
]);
