import numbers from '../numbers/furniture';

/** The furniture of each stage's room: pieces with five levels, what always stands there, and the dustbin. */
export interface RoomFurniture {
  stage: number;
  pieces: readonly { build: number; name: string }[];
  table: { build: number; name: string };
  /** Build of the dustbin: from the second stage on there is one. */
  dustbin?: number;
}

export const furniture: readonly RoomFurniture[] = [
  {
    stage: 1,
    pieces: pieces('婴儿床 窗帘 爬行垫 玩具架 摇摇椅 照片墙'),
    table: { build: 40001, name: '小桌子' },
  },
  {
    stage: 2,
    pieces: pieces('儿童床 小衣柜 积木桌 绘本架 小帐篷 身高尺 小滑梯'),
    table: { build: 40002, name: '矮柜' },
    dustbin: 50004,
  },
  {
    stage: 3,
    pieces: pieces('高低床 画板 小书桌 收纳柜 地球灯 小厨房 鱼缸 猫爬架'),
    table: { build: 40003, name: '电视柜' },
    dustbin: 50005,
  },
  {
    stage: 4,
    pieces: pieces('单人床 书桌 书架 懒人椅 台灯 衣柜 地毯 奖状墙'),
    table: { build: 40004, name: '餐桌' },
    dustbin: 50001,
  },
  {
    stage: 5,
    pieces: pieces('木床 电脑桌 大书柜 钢琴 篮球架 星空灯 飘窗 模型柜'),
    table: { build: 40005, name: '餐桌' },
    dustbin: 50006,
  },
  {
    stage: 6,
    pieces: pieces('新床 学习桌 音响 吉他架 跑步机 唱片墙 植物角 望远镜'),
    table: { build: 40006, name: '电视柜' },
    dustbin: 50007,
  },
  {
    stage: 7,
    pieces: pieces('舒眠床 长书桌 资料柜 白板 咖啡角 沙袋 护眼灯 倒计时钟'),
    table: { build: 40007, name: '餐桌' },
    dustbin: 50008,
  },
  {
    stage: 8,
    pieces: pieces('宿舍床 工作台 书墙 咖啡机 沙发 投影仪 单车架 阳台花园'),
    table: { build: 40008, name: '宿舍桌' },
    dustbin: 50009,
  },
];

function pieces(names: string) {
  return names.split(' ').map((name) => ({ build: numbers.of(name), name }));
}
