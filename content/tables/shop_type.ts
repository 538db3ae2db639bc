import { ShopType } from '#protocol/enums/ShopType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    shop_type: ShopTypeRow;
  }
}

export interface ShopTypeRow {
  id: number;
  /** Stage of a row that sells talent, else 0. */
  stage_id: number;
  shop_id: ShopType;
  shop_name: string;
  get_type: number;
  /** Flowers, hour of the day or minutes online, by `shop_id`. */
  get_condition: number;
  /** Item kinds and amounts; coins count in seconds of income. */
  reward: string;
  /** Times a day. */
  max: number;
  /** Seconds between two times, joined by "_" where they differ. */
  cd_time: string;
}

export default table('shop_type', [
  row(1, ShopType.Flower, '小红花', 1, 0, '8891:75', 5, '0'),
  ...[350, 900, 1700, 2900, 4400, 6300, 8600, 11000].map((points, index) => ({
    ...row(index + 2, ShopType.Genius, '灵感点', 2, 50, `8905:${points}`, 5, '60'),
    stage_id: index + 1,
  })),
  row(10, ShopType.Free, '免费礼包', 1, 20, '8888:180_8901:5_8891:20', 5, '0'),
  row(11, ShopType.Time, '准点礼包', 3, 12, '8888:300_8899:2_8891:50', 2, '2'),
  row(12, ShopType.Time, '准点礼包', 3, 18, '8888:300_8899:2_8891:50', 2, '2'),
  row(13, ShopType.Online, '在线奖励', 4, 5, '8891:5', 4, '2'),
  row(14, ShopType.Online, '在线奖励', 4, 15, '8891:10', 4, '2'),
  row(15, ShopType.Online, '在线奖励', 4, 30, '8891:15', 4, '2'),
  row(16, ShopType.Online, '在线奖励', 4, 60, '8891:20', 4, '2'),
]);

function row(
  id: number,
  shop_id: ShopType,
  shop_name: string,
  get_type: number,
  get_condition: number,
  reward: string,
  max: number,
  cd_time: string,
): ShopTypeRow {
  return { id, stage_id: 0, shop_id, shop_name, get_type, get_condition, reward, max, cd_time };
}
