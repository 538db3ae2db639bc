import { OutItemCostType } from '#protocol/enums/OutItemCostType';
import { priceIn, roundPrice } from '../economy/prices';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    out_item: OutItemRow;
  }
}

/** Something to take along on an outing. */
export interface OutItemRow {
  id: number;
  stage_id: number;
  name: string;
  /** Ways to get it, one bit each. */
  cost_type: number;
  cost: number;
  /** Picture in the folder "outItem/stage_" + stage. */
  icon: string;
  /** Shown instead of a price. */
  way: string;
  rare: number;
  /** Percent by which the child gains more from an outing with it. */
  bonus: number;
}

/** The things of a stage: five for flowers, three for coins, two for the wheel and the broom, two for the wheel alone. */
const stages: readonly { stage: number; names: string }[] = [
  {
    stage: 3,
    names: '小风筝 泡泡水 沙滩铲 贴纸本 捕虫网 遥控小车 野餐垫 小水壶 彩色粉笔 漂亮石头 动物园地图 会飞的帽子',
  },
  { stage: 4, names: '溜溜球 小水枪 飞盘 昆虫盒 小风车 登山杖 游泳圈 折叠小凳 零食腰包 旧指南针 植物标本夹 幸运弹珠' },
  { stage: 5, names: '口哨 车票夹 手电筒 折叠伞 水彩小本 滑板 鱼竿 露营灯 便携棋盘 旧地图 野外手册 贝壳项链' },
  {
    stage: 6,
    names: '荧光棒 保温水壶 手绘明信片 滑雪镜 胶卷相机 登山包 折叠帐篷 骑行头盔 随身听 半张票根 星空手册 签名排球',
  },
  { stage: 7, names: '防晒帽 旅行日记 头灯 防潮垫 车站便当 冲浪板 单反相机 运动水袋 吉他拨片 旧车票 星图 渡轮船票' },
  {
    stage: 8,
    names: '登机箱 睡袋 潜水镜 火车通票 越野跑鞋 折叠单车 无人机 手冲壶 异国硬币 旅店钥匙牌 极光手册 陌生人的信',
  },
];

const flowerPrices = [10, 20, 30, 50, 80];
/** In coins of the first stage. */
const coinPrices = [20_000, 80_000, 250_000];
/** For the things in their order. */
const bonuses = [20, 40, 60, 80, 100, 20, 40, 60, 60, 60, 100, 100];

export default table(
  'out_item',
  stages.flatMap(({ stage, names }) => names.split(' ').map((name, place) => row(stage, name, place))),
);

function row(stage: number, name: string, place: number): OutItemRow {
  const id = stage * 100 + place + 1;
  return {
    id,
    stage_id: stage,
    name,
    ...priceOf(stage, place),
    icon: `out_${id}.png`,
    way: '',
    bonus: bonuses[place]!,
  };
}

function priceOf(stage: number, place: number): Pick<OutItemRow, 'cost_type' | 'cost' | 'rare'> {
  const flowers = flowerPrices[place];
  if (flowers) return { cost_type: OutItemCostType.Flower, cost: flowers, rare: 0 };
  const coins = coinPrices[place - flowerPrices.length];
  if (coins) return { cost_type: OutItemCostType.Money, cost: roundPrice(priceIn(stage, coins)), rare: 0 };
  const isFound = place < flowerPrices.length + coinPrices.length + 2;
  const cost_type = OutItemCostType.Turntable + (isFound ? OutItemCostType.Garbage : 0);
  return { cost_type, cost: 0, rare: isFound ? 0 : 1 };
}
