/*
 * Lists the packs that trade flowers for coins, from one minute of income up to an hour, and adds
 * the row type to the shared `Tables` interface. The bigger the pack, the lower its percentage for
 * holders of the collector's month card, from 70 down to 58.
 */
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    pay_gasbag: PayGasbagRow;
  }
}

/** Coins for flowers. */
export interface PayGasbagRow {
  id: number;
  type: number;
  cost_type: number;
  /** Flowers. */
  condition: number;
  /** Coins in seconds of income: "8888:60". */
  reward: string;
  /**
   * Repeats the amount of `reward` in minutes: 8888:720 is 720 / 60 = 12. Nothing derives one from
   * the other, so change both together.
   */
  reward_desc: string;
  /** Percent of the price with the collector's month card. */
  discount: number;
  daily_limit: number;
  /** Picture in the folder "cz". */
  icon: string;
}

/**
 * Prices keep close to four seconds of income per flower: 180 flowers bring 720 seconds, and 76
 * bring 300.
 */
export default table(
  'pay_gasbag',
  [
    {
      id: 1,
      type: 1,
      cost_type: 1,
      condition: 15,
      reward: '8888:60',
      reward_desc: '获得1分钟金币收益',
      discount: 70,
      daily_limit: 0,
      icon: 'cz_icon_00.png',
    },
    {
      id: 2,
      type: 1,
      cost_type: 1,
      condition: 76,
      reward: '8888:300',
      reward_desc: '获得5分钟金币收益',
      discount: 67,
      daily_limit: 0,
      icon: 'cz_icon_00.png',
    },
    {
      id: 3,
      type: 1,
      cost_type: 1,
      condition: 180,
      reward: '8888:720',
      reward_desc: '获得12分钟金币收益',
      discount: 64,
      daily_limit: 0,
      icon: 'cz_icon_01.png',
    },
    {
      id: 4,
      type: 1,
      cost_type: 1,
      condition: 450,
      reward: '8888:1800',
      reward_desc: '获得30分钟金币收益',
      discount: 61,
      daily_limit: 0,
      icon: 'cz_icon_01.png',
    },
    {
      id: 5,
      type: 1,
      cost_type: 1,
      condition: 900,
      reward: '8888:3600',
      reward_desc: '获得60分钟金币收益',
      discount: 58,
      daily_limit: 0,
      icon: 'cz_icon_02.png',
    },
  ],
  { icon: 'cz/' },
);
