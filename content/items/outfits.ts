import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';

/** An outfit and how one comes by it. What it costs and brings follows from its stage, from that and from its dearness. */
export interface Outfit {
  /** Stage and number: 10002 is the second of stage 1. */
  id: number;
  name: string;
  description: string;
  obtained: ClothesPurchaseType;
  /** How dear it is in its stage: from 0, as cheap as they come, to 1. */
  dearness: number;
  /** Where it comes from if no shop has it. */
  source?: string;
}

const { ByDefault, ByChip, ByMoney, ByAd, ByWeekend, Special } = ClothesPurchaseType;
const SIGN_IN = '签到活动';
export const LIFE_TASKS = '人生路线奖励';

export const outfits: readonly Outfit[] = [
  outfit(10001, '小鸡连体衣', '胸口有只小鸡，他总想喂它喝奶。', ByDefault),
  outfit(10002, '小棕熊套装', '耳朵是圆的，肚子也是圆的，分不清谁像谁。', ByChip),
  outfit(10003, '小青蛙套装', '穿上就蹬腿，离会跳还差几个月。', ByChip, 1),
  outfit(10004, '小草莓套装', '帽子上有片叶子，谁路过都想捏一下。', ByMoney),
  outfit(10005, '小福龙套装', '龙角软软的，过年时能挡住好几个亲亲。', Special),
  outfit(10006, '星星睡衣', '星星印在肚子上，他自己数不到。', ByAd),
  prize(10007, '小企鹅套装', '刚学走路，先学会了摇摆。', LIFE_TASKS),
  prize(10008, '小白兔套装', '两只耳朵一样长，湿的那一只是他啃的。', SIGN_IN),
  outfit(10009, '小宇航员套装', '头盔是软的，最远去过沙发。', Special, 1),

  outfit(20001, '小鸭子短衫', '鸭子在哪边，哪边就是前面。', ByDefault),
  outfit(20002, '条纹小短衫', '条纹一共四道，他说有一百道。', ByChip),
  outfit(20003, '小面包师套装', '围裙口袋里，常年有半块饼干。', ByChip, 1),
  outfit(20004, '踩水坑雨衣', '他每天早上都问：下雨了吗？', ByMoney),
  outfit(20005, '小狮子套装', '吼一声特别威风，吼完要抱抱。', Special),
  outfit(20006, '小水手套装', '浴缸里的船长，水位由妈妈决定。', ByAd),
  prize(20007, '月亮睡衣', '穿上它就该睡了，所以他跑得特别快。', LIFE_TASKS),
  outfit(20008, '小菜农套装', '种下一根胡萝卜，第二天就挖出来看看。', Special, 1),
  prize(20009, '小老虎套装', '老虎不午睡，他说的。说完就睡着了。', SIGN_IN),

  outfit(30001, '火箭背带裤', '口袋装得下三颗石头，每颗都有名字。', ByDefault),
  outfit(30002, '条纹短袖衫', '沾了颜料也看不出来，这是妈妈选的。', ByChip),
  outfit(30003, '小恐龙连帽衫', '尾巴会碰倒积木，他说恐龙都这样。', ByChip, 1),
  outfit(30004, '春游园服', '书包里只有一块手帕，背得特别认真。', ByMoney),
  outfit(30005, '闪电披风装', '披风一系，吃饭都快了两分钟。', Special),
  outfit(30006, '小画家套装', '颜料都在衣服上，纸还是白的。', ByAd),
  prize(30007, '小球员球衣', '他跑得最快，往哪边跑另说。', LIFE_TASKS),
  outfit(30008, '圆滚滚羽绒服', '手放不下来，摔一跤还会弹一下。', ByMoney, 1),
  outfit(30009, '小魔术师礼服', '能把糖变没，变回来还在练。', Special, 1),

  outfit(40001, '小学生校服', '领子第一天是白的。', ByDefault),
  outfit(40002, '足球连帽衫', '翻开帽子，总能倒出几片草叶。', ByChip),
  outfit(40003, '棒球小外套', '帽檐压得低低的，表示作业还没写完。', ByChip, 1),
  outfit(40004, '小探险家套装', '考察了楼下的花坛，记录蚂蚁四十二只。', ByMoney),
  outfit(40005, '小消防员套装', '已经救下三只猫，都是咖喱。', Special),
  outfit(40006, '登月宇航服', '面罩一合上，就听不见叫他洗澡了。', ByAd),
  prize(40007, '篮球小背心', '投进了喊一声，没进也喊一声。', LIFE_TASKS),
  outfit(40008, '过年新衣', '口袋特别深，糖放进去，要找到初五。', ByMoney, 1),
  outfit(40009, '小侦探风衣', '破过一个案子：谁吃了最后一块蛋糕。是他。', Special, 1),

  outfit(50001, '亮黄连帽衫', '袖子短了一截，他说是衣服缩水。', ByDefault),
  outfit(50002, '红格子衬衫', '扣子自己扣，偶尔差一颗。', ByChip),
  outfit(50003, '牛仔外套', '口袋里有半截铅笔，随时准备记点什么。', ByChip, 1),
  outfit(50004, '海岛度假衫', '回来一个月了，还能抖出沙子。', ByMoney),
  outfit(50005, '话剧国王服', '台词只有两句，练了整整一星期。', Special),
  outfit(50006, '小摄影师马甲', '有十二个口袋，找镜头盖要五分钟。', ByAd),
  prize(50007, '校队球衣', '比赛那天，全家都背熟了他的号码，幸好只有一位。', LIFE_TASKS),
  outfit(50008, '滑雪羽绒服', '摔了八次，第九次他说是故意的。', ByMoney, 1),
  outfit(50009, '小科学家大褂', '左口袋放温度计，右口袋放糖。', Special, 1),

  outfit(60001, '初中校服', '买大了一号，结果他长得比妈妈算的还快。', ByDefault),
  outfit(60002, '法兰绒衬衫', '袖子卷两道，就算打扮过了。', ByChip),
  outfit(60003, '吉他手短袖', '会三个和弦，够唱一整首。', ByChip, 1),
  outfit(60004, '街球背心', '进门先找水，再找人说那个三分球。', ByMoney),
  outfit(60005, '街舞卫衣', '楼道里的声控灯，都认识他的节拍。', Special),
  outfit(60006, '针织马甲', '头发梳了十分钟，他说没有。', ByAd),
  prize(60007, '冬日羽绒服', '拉链拉到顶，只露出一句“不冷”。', LIFE_TASKS),
  outfit(60008, '小书生长衫', '一背诗，手就自己背到身后去了。', ByMoney, 1),
  outfit(60009, '逆风骑行服', '顶风骑了六公里，回来说是顺风。', Special, 1),

  outfit(70001, '高中校服', '领带是爸爸教的，教了三遍，三个样。', ByDefault),
  outfit(70002, '灰绿卫衣', '帽子一戴，全世界都安静了。作业除外。', ByChip),
  outfit(70003, '针织毛衣', '外婆织了一个秋天，刚好赶上降温。', ByMoney),
  outfit(70004, '校队外套', '借给同桌一次，还回来时叠得很整齐。', ByAd),
  outfit(70005, '成人礼西装', '妈妈给他理领结，理了很久才松手。', Special),
  prize(70006, '乐队格子衫', '口袋里有一句没写完的歌词。', LIFE_TASKS),

  outfit(80001, '驼色大衣', '回家的火车上，盖着它睡了一路。', ByDefault),
  prize(80002, '学士服', '帽穗轻轻一拨，二十二年就翻过去了。', LIFE_TASKS),
];

function outfit(id: number, name: string, description: string, obtained: ClothesPurchaseType, dearness = 0): Outfit {
  return { id, name, description, obtained, dearness };
}

/** Nobody can buy it. */
function prize(id: number, name: string, description: string, source: string): Outfit {
  return { ...outfit(id, name, description, ByWeekend), source };
}
