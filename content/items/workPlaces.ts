/** What the child can earn with: a baby's charms first, small errands later, a student's jobs in the end. */
export interface WorkPlace {
  id: number;
  stage: number;
  /** Place among the six of its stage, which sets its pay and prices. */
  index: number;
  /** Three characters, since they stand under one another on the screen. */
  name: string;
}

export const workPlaces: readonly WorkPlace[] = [
  ...places(1, 1, '甜甜笑 捧奶瓶 学说话 抱小熊 洗香香 学走路'),
  ...places(2, 7, '吹泡泡 拍皮球 唱儿歌 哄小熊 捡玩具 画太阳'),
  ...places(3, 14, '摆碗筷 浇小花 擦桌子 喂金鱼 讲故事 剥豆子'),
  ...places(4, 21, '理书包 浇盆栽 叠衣服 喂小狗 扫地板 买牛奶'),
  ...places(5, 27, '洗碗筷 倒垃圾 遛小狗 画贺卡 修玩具 卖旧书'),
  ...places(6, 33, '做早饭 擦单车 种番茄 拍照片 写稿子 教轮滑'),
  ...places(7, 39, '煮汤面 修电脑 带晨跑 写歌词 剪视频 讲数学'),
  ...places(8, 45, '当助教 做翻译 拍短片 画设计 写程序 开小店'),
];

function places(stage: number, firstId: number, names: string): WorkPlace[] {
  return names.split(' ').map((name, index) => ({ id: firstId + index, stage, index, name }));
}
