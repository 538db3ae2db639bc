import { MainTaskType } from '#protocol/enums/MainTaskType';
import { furniture } from './furniture';
import { allGifts } from './gifts';
import { studyItems } from './studyItems';
import { workPlaces } from './workPlaces';

/** One step of the chain that leads the player through a stage. */
export interface MainTask {
  title: string;
  type: MainTaskType;
  /** The thing it is about, or the kind itself where any will do. */
  key: number;
  /** The level or number to reach. */
  target: number;
  text: string;
}

/** The chain of the newborn's stage. Places 6, 11, 15, 20 and 23 open something new, so they must stay what they are. */
const first: readonly MainTask[] = [
  room('先有一张床', 10001, 1),
  work('笑一笑就有钱', 1, 5),
  study('喂，是外婆吗', 20003, 1),
  use('多聊几句', 20003, 2),
  room('地上要软一点', 10003, 1),
  work('越笑越甜', 1, 10),
  study('谁在摇铃', 20005, 1),
  work('奶瓶也能挣钱', 2, 1),
  use('摇给妈妈听', 20005, 2),
  room('床栏高一点', 10001, 2),
  study('咚咚咚', 20009, 1),
  work('再来一瓶', 2, 5),
  room('玩具有家了', 10004, 1),
  use('全家听他敲', 20009, 2),
  work('第一句话', 3, 1),
  any('认识新朋友', MainTaskType.SEND_ADD_FRIEND, 1, '送出一个好友申请'),
  any('给别人点个赞', MainTaskType.CIRCLE_LIKE, 1, '在朋友圈点赞1次'),
  gift('第一份礼物', 30001),
  room('摇呀摇', 10005, 1),
  work('话越来越多', 3, 5),
  any('换身衣服', MainTaskType.CHANGE_CLOTHES, 1, '给宝宝换装1次'),
  use('电话打不完', 20003, 4),
  work('抱紧小熊', 4, 1),
  any('转一转运气', MainTaskType.TURNTABLE_TIMES, 2, '使用幸运转盘2次'),
  room('床也长大了', 10001, 3),
  any('比一比谁可爱', MainTaskType.PK_TIMES, 1, '完成1次挑战'),
  any('夸夸别人家', MainTaskType.CIRCLE_COMMENT, 1, '在朋友圈评论1次'),
  work('洗得香喷喷', 5, 1),
  room('挡住午后的光', 10002, 3),
  work('迈出第一步', 6, 1),
  room('照片快挂满了', 10006, 4),
  room('最舒服的小床', 10001, 5),
];

/** Titles of the later stages, in the order of the plan below. */
const titles: Readonly<Record<number, string>> = {
  2: '泡泡也能卖 自己睡小床 红的还是蓝的 拍一下跳一下 再拼一次 积木有桌子了 贴在额头上 泡泡越吹越大 小扫把报到 自己挑衣服 一开口就跑调 小床挪一挪 跟小猪学说谢谢 小熊睡着了吗 转盘停一停 滑梯装好啦 走得像小飞机 玩具自己会跑 衣柜又满了 太阳画圆了 全屋最软的床',
  3: '帮忙摆碗筷 爬上上铺 一根两根三根 浇花不浇鞋 数到一百 书桌归他了 翻开小红花册 碗筷摆得真齐 袜子要成对 换衣服去春游 桌子擦得发亮 上铺视野好 刷牙记一朵花 金鱼也要吃饭 再转两圈 猫爬架完工 追上羽毛球 今天他讲故事 画板升级 豆子一颗颗剥 上铺的国王',
  4: '书包自己理 大床一张 一分钟二十题 给花喝口水 口算跑起来 书架先搭好 背上新书包 书包不再丢三落四 扣子自己缝 换上校服 衣服叠成豆腐块 床头放盏灯 背个成语听听 小狗跟他走 手气怎么样 奖状贴上墙 投篮练起来 地板照得见人 书桌宽一点 牛奶买对了 睡得最香的床',
  5: '洗碗不洗地 换张木头床 鸡兔又同笼 垃圾准时出门 想通这道题 书柜搬上楼 一封家书 碗洗得唱歌 门铃他来修 换件外套出门 狗遛他还是他遛狗 床边有星星 读读别人的小时候 贺卡一张张 好运转过来 模型摆整齐 传出那一脚 玩具重新上岗 电脑桌加宽 旧书有新家 木床全满分',
  6: '早饭交给他 床又短了 小球滚下坡 单车擦亮了 再滚一次 音响搬进门 日记带小锁 早饭会变花样 链条装回去 换身衣服见同学 番茄红了 新床加长 看看今天的事 拍一张好的 试试手气 望远镜对准月亮 举十下照照镜子 稿子写到第三版 学习桌整理好 轮滑小教练 一觉到天亮',
  7: '深夜一碗面 睡好才有力气 第一张真题 电脑不再蓝脸 真题越做越薄 资料分好类 八个字的寄语 汤面加个蛋 洗衣机好了 换件干净的 带大家晨跑 床垫换新的 想想我是谁 歌词写到副歌 放松转一转 倒计时挂起来 反手练一练 视频剪到半夜前 书桌再长一点 数学他来讲 睡得踏实',
  8: '助教第一天 宿舍安个家 砖头一样的书 一句一句译 翻到最后一章 书墙立起来 校训别在书包里 助教也会紧张 实习第一周 换身正式的 三分钟短片 床帘换一换 讨论一整节课 图纸改第七版 转个好彩头 阳台种满花 周末去爬山 程序跑通了 工作台加宽 小店开张 毕业前的好觉',
};

export const mainTasks: Readonly<Record<number, readonly MainTask[]>> = {
  1: first,
  ...Object.fromEntries(
    Object.entries(titles).map(([stage, names]) => [stage, planOf(Number(stage), names.split(' '))]),
  ),
};

/** The way through a later stage: a little of everything, the dear things last. */
function planOf(stage: number, names: readonly string[]): MainTask[] {
  const works = workPlaces.filter((place) => place.stage === stage).map(({ id }) => id);
  const pieces = furniture[stage - 1]!.pieces.map(({ build }) => build);
  const items = (attribute: number, size: number) =>
    studyItems.find((item) => item.stage === stage && item.attribute === attribute && item.size === size)!.build;
  const present = allGifts.find((item) => item.stage === stage)!.build;
  const steps: ((title: string) => MainTask)[] = [
    (title) => work(title, works[0]!, 5),
    (title) => room(title, pieces[0]!, 1),
    (title) => study(title, items(2, 0), 1),
    (title) => work(title, works[1]!, 1),
    (title) => use(title, items(2, 0), 3),
    (title) => room(title, pieces[2]!, 1),
    (title) => gift(title, present),
    (title) => work(title, works[0]!, 10),
    (title) => study(title, items(5, 0), 1),
    (title) => any(title, MainTaskType.CHANGE_CLOTHES, 1, '给宝宝换装1次'),
    (title) => work(title, works[2]!, 1),
    (title) => room(title, pieces[0]!, 2),
    (title) => use(title, items(1, 0), 3),
    (title) => work(title, works[3]!, 1),
    (title) => any(title, MainTaskType.TURNTABLE_TIMES, 3, '使用幸运转盘3次'),
    (title) => room(title, pieces.at(-1)!, 2),
    (title) => study(title, items(3, 1), 1),
    (title) => work(title, works[4]!, 1),
    (title) => room(title, pieces[1]!, 3),
    (title) => work(title, works[5]!, 1),
    (title) => room(title, pieces[0]!, 5),
  ];
  if (names.length !== steps.length)
    throw new Error(`Stage ${stage} needs ${steps.length} titles, not ${names.length}.`);
  return steps.map((step, index) => step(names[index]!));
}

function room(title: string, build: number, level: number): MainTask {
  const name = furniture.flatMap(({ pieces }) => pieces).find((piece) => piece.build === build)!.name;
  const text = level === 1 ? `添置【${name}】` : `把【${name}】升到${level}级`;
  return { title, type: MainTaskType.BUY_ROOM, key: build, target: level, text };
}

function work(title: string, id: number, level: number): MainTask {
  const { name } = workPlaces.find((place) => place.id === id)!;
  const text = level === 1 ? `解锁【${name}】` : `把【${name}】升到${level}级`;
  return { title, type: MainTaskType.WORK_LV, key: id, target: level, text };
}

function study(title: string, build: number, copies: number): MainTask {
  return { title, type: MainTaskType.BUY_STUDY, key: build, target: copies, text: `购买【${itemName(build)}】` };
}

function use(title: string, build: number, times: number): MainTask {
  return {
    title,
    type: MainTaskType.USE_STUDY,
    key: build,
    target: times,
    text: `用【${itemName(build)}】学习${times}次`,
  };
}

function gift(title: string, build: number): MainTask {
  const { name } = allGifts.find((item) => item.build === build)!;
  return { title, type: MainTaskType.BUY_GIFT, key: build, target: 1, text: `送宝宝【${name}】` };
}

/** Where any will do, the kind stands in the place of the thing. */
function any(title: string, type: MainTaskType, times: number, text: string): MainTask {
  return { title, type, key: type, target: times, text };
}

function itemName(build: number): string {
  return studyItems.find((item) => item.build === build)!.name;
}
