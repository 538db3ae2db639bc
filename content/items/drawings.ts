/** Something that a child of the yard has drawn for the contest. */
export interface ChildsDrawing {
  /** What the child calls itself; likes are counted by it. */
  painter: string;
  ground: Ground;
  /** One or two icons: what it is meant to be. */
  shows: readonly string[];
}

export type Ground = 'meadow' | 'sea' | 'night' | 'snow' | 'rain' | 'room' | 'paper';

const drawing = (painter: string, ground: Ground, ...shows: string[]): ChildsDrawing => ({ painter, ground, shows });

/** Year by year. Likes are kept by a drawing's place, so a new one comes last. */
export const drawings: readonly (readonly ChildsDrawing[])[] = [
  [
    drawing('饭团', 'meadow', 'rice-ball', 'sun'),
    drawing('蓝的用完了', 'sea', 'fish'),
    drawing('缺一颗门牙', 'paper', 'crocodile'),
    drawing('太阳画家', 'meadow', 'sun', 'sunflower'),
    drawing('画到开饭', 'room', 'steaming-bowl'),
    drawing('五条腿的马', 'meadow', 'horse'),
    drawing('猫没坐好', 'room', 'cat'),
    drawing('小雨点', 'rain', 'umbrella'),
    drawing('橡皮归弟弟', 'paper', 'elephant'),
    drawing('左手画的', 'meadow', 'house'),
    drawing('擦月亮的人', 'night', 'crescent-moon', 'star'),
    drawing('大班第一排', 'paper', 'bus'),
    drawing('不是土豆', 'paper', 'potato'),
    drawing('桌上也有', 'room', 'red-apple', 'pear'),
    drawing('外婆说像', 'meadow', 'rooster'),
    drawing('火车画长了', 'snow', 'locomotive'),
    drawing('绿的归我', 'paper', 'watermelon'),
    drawing('先画尾巴', 'sea', 'whale'),
    drawing('明天涂完', 'rain', 'rainbow'),
    drawing('四十三只', 'meadow', 'ant', 'ant'),
  ],
  [
    drawing('鱼在晒太阳', 'meadow', 'tropical-fish', 'sun'),
    drawing('一共九只', 'sea', 'duck', 'duck'),
    drawing('三楼的窗户', 'night', 'window', 'star'),
    drawing('雪不用涂', 'snow', 'snowman'),
    drawing('脚印是猫的', 'room', 'paw-prints'),
    drawing('飞机没停稳', 'rain', 'airplane'),
    drawing('跟着蜗牛走', 'meadow', 'snail'),
    drawing('长大再改', 'night', 'rocket'),
    drawing('奶奶的司机', 'meadow', 'bus', 'deciduous-tree'),
    drawing('蜡烛七根半', 'room', 'birthday-cake'),
    drawing('比乌龟慢', 'sea', 'turtle'),
    drawing('恐龙不挑食', 'meadow', 't-rex', 'steaming-bowl'),
    drawing('风筝归我放', 'rain', 'kite'),
    drawing('黄的借走了', 'paper', 'banana'),
    drawing('兔子先跑了', 'snow', 'rabbit'),
    drawing('哥哥没帮忙', 'paper', 'robot'),
    drawing('下雨也要画', 'rain', 'frog'),
    drawing('球在树上', 'meadow', 'deciduous-tree', 'soccer-ball'),
    drawing('船长六岁', 'sea', 'sailboat'),
    drawing('别翻背面', 'paper', 'butterfly'),
  ],
  [
    drawing('螃蟹数学课', 'sea', 'crab'),
    drawing('大象住楼下', 'room', 'elephant', 'chair'),
    drawing('数到第七颗', 'night', 'star', 'shooting-star'),
    drawing('籽数过了', 'paper', 'strawberry'),
    drawing('帽子画大了', 'snow', 'snowman', 'top-hat'),
    drawing('小鸟点名', 'meadow', 'bird', 'bird'),
    drawing('外公的菜地', 'meadow', 'carrot', 'tomato'),
    drawing('冰棍化了', 'paper', 'soft-ice-cream'),
    drawing('没电的那个', 'room', 'robot', 'battery'),
    drawing('彩虹缺一条', 'meadow', 'rainbow'),
    drawing('第三棵树', 'rain', 'deciduous-tree', 'umbrella'),
    drawing('狼今天休息', 'night', 'wolf'),
    drawing('鲸鱼感冒了', 'sea', 'spouting-whale'),
    drawing('蜡笔断三次', 'paper', 'crayon'),
    drawing('萝卜比我高', 'meadow', 'carrot'),
    drawing('面条画不完', 'room', 'spaghetti'),
    drawing('鸽子等等我', 'rain', 'dove'),
    drawing('再来一张纸', 'paper', 'dragon'),
    drawing('咖喱的邻居', 'night', 'black-cat'),
    drawing('一家都在', 'meadow', 'bear', 'teddy-bear'),
  ],
];

/** A drawing's number, by its year and its place there, both counted from 0. */
export const drawingNumber = (year: number, place: number): number => (year + 1) * 100 + place + 1;
