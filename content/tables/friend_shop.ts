import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    friend_shop: FriendShopRow;
  }
}

export interface FriendShopRow {
  id: number;
  name: string;
  desc: string;
  /** Item kind and amount joined by ":". */
  reward: string;
  /** Friend coins. */
  cost: number;
  /** Picture in the folder "common". */
  icon: string;
}

export default table('friend_shop', [
  { id: 1, name: '特长加速卡', desc: '今天的课，早点下课。', reward: '8909:1', cost: 20, icon: 'sj_icon_04.png' },
  { id: 2, name: '功能性卡牌', desc: '对战时藏在袖子里的一张。', reward: '8899:1', cost: 6, icon: 'sj_icon_03.png' },
  { id: 3, name: '服装碎片', desc: '攒一攒，就是一件新衣服。', reward: '8901:10', cost: 20, icon: 'sj_icon_02.png' },
]);
