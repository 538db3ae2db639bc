import type { MotionName } from '#game/figure/figures';
import type { Held } from '#game/figure/rig';
import type { StudyItem } from './studyItems';

type Way = readonly [motion: MotionName, held: Held];

/** The ways to learn with a thing: his motion, and where he has the thing. A newborn, who can't stand yet, has his own. */
const ways = {
  shake: { way: ['rattle', 'hand'] },
  listen: { way: ['hum', 'hand'], baby: ['phone', 'hand'] },
  show: { way: ['spell', 'hands'], baby: ['cards', 'hands'] },
  read: { way: ['read', 'hands'] },
  write: { way: ['write', 'table'] },
  tinker: { way: ['calculate', 'table'] },
  hammer: { way: ['build', 'table'] },
  type: { way: ['code', 'table'] },
  together: { way: ['together', 'table'] },
  build: { way: ['assemble', 'floor'] },
  paint: { way: ['paint', 'hand'], baby: ['scribble', 'floor'] },
  blow: { way: ['harmonica', 'hands'] },
  play: { way: ['perform', 'table'], baby: ['keyboard', 'floor'] },
  strings: { way: ['strum', 'hands'] },
  bow: { way: ['fiddle', 'hands'] },
  speak: { way: ['recite', 'hand'] },
  greet: { way: ['greet', 'hands'] },
  bounce: { way: ['dribble', 'hand'] },
  kick: { way: ['kick', 'feet'], baby: ['cheer', 'floor'] },
  strike: { way: ['strike', 'hand'] },
  balance: { way: ['skate', 'feet'] },
  ride: { way: ['cycle', 'feet'], baby: ['pram', 'feet'] },
  jump: { way: ['cheer', 'feet'] },
  skip: { way: ['skip', 'hands'] },
  climb: { way: ['climb', 'worn'] },
  swim: { way: ['swim', 'worn'] },
  run: { way: ['run', 'hand'], baby: ['crawl', 'floor'] },
  walk: { way: ['out', 'hand'] },
  lift: { way: ['lift', 'hands'] },
  row: { way: ['row', 'floor'] },
  garden: { way: ['grow', 'floor'] },
  cook: { way: ['bake', 'hands'] },
  photograph: { way: ['photograph', 'hands'] },
  sweep: { way: ['sweep', 'hands'] },
} satisfies Record<string, { way: Way; baby?: Way }>;

/** What he does with each study item: it fits into "开始…" and "正在…中". Some he has elsewhere than others of their kind. */
const doings: Readonly<Record<number, readonly [name: string, use: keyof typeof ways, held?: Held]>> = {
  // Newborn
  20001: ['看图卡', 'show'],
  20002: ['搭积木', 'build'],
  20003: ['打电话', 'listen'],
  20004: ['听故事', 'listen'],
  20005: ['摇铃铛', 'shake'],
  20006: ['蹬小腿', 'kick'],
  20007: ['钻隧道', 'run'],
  20008: ['学走路', 'ride'],
  20009: ['摇拨浪鼓', 'shake'],
  20010: ['吹小喇叭', 'blow'],
  20011: ['抹颜料', 'paint'],
  20012: ['弹小钢琴', 'play'],

  // Toddler
  20013: ['学说谢谢', 'read'],
  20014: ['学分享', 'greet'],
  20015: ['排小火车', 'build'],
  20016: ['学做表情', 'show'],
  20017: ['拼拼图', 'build'],
  20018: ['数珠子', 'tinker'],
  20019: ['认字', 'show'],
  20020: ['学小羊叫', 'read'],
  20021: ['拍皮球', 'bounce'],
  20022: ['走平衡木', 'balance'],
  20023: ['滑滑板车', 'ride', 'hands'],
  20024: ['跳蹦床', 'jump'],
  20025: ['画爸爸', 'paint'],
  20026: ['捏橡皮泥', 'tinker'],
  20027: ['唱儿歌', 'listen'],
  20028: ['敲小鼓', 'play'],
  20029: ['学扫地', 'sweep'],
  20030: ['收玩具', 'build'],
  20031: ['浇花', 'garden', 'hands'],
  20032: ['当大厨', 'cook', 'worn'],

  // Kindergarten
  20033: ['贴小花', 'write'],
  20034: ['讲龟兔赛跑', 'read'],
  20035: ['学礼仪', 'greet'],
  20036: ['当小志愿者', 'greet'],
  20037: ['数小棒', 'tinker'],
  20038: ['搭城堡', 'build'],
  20039: ['念拼音', 'show'],
  20040: ['造火山', 'tinker'],
  20041: ['跳绳', 'skip'],
  20042: ['打羽毛球', 'strike'],
  20043: ['学轮滑', 'balance', 'worn'],
  20044: ['踢足球', 'kick'],
  20045: ['画大海', 'paint'],
  20046: ['剪纸', 'tinker'],
  20047: ['吹口琴', 'blow'],
  20048: ['演木偶戏', 'speak', 'floor'],
  20049: ['叠衣服', 'build'],
  20050: ['种豆子', 'garden'],
  20051: ['修小凳子', 'hammer'],
  20052: ['烤饼干', 'cook', 'table'],

  // Lower primary school
  20053: ['读成语故事', 'read'],
  20054: ['背班规', 'speak'],
  20055: ['当值日生', 'greet'],
  20056: ['当小队长', 'greet'],
  20057: ['做口算', 'write'],
  20058: ['查字典', 'read'],
  20059: ['查鲸鱼', 'read'],
  20060: ['下围棋', 'tinker'],
  20061: ['打乒乓球', 'strike'],
  20062: ['打篮球', 'bounce'],
  20063: ['学游泳', 'swim'],
  20064: ['练跆拳道', 'kick', 'worn'],
  20065: ['写毛笔字', 'write', 'hand'],
  20066: ['吹陶笛', 'blow'],
  20067: ['画咖喱', 'paint', 'floor'],
  20068: ['拉小提琴', 'bow'],
  20069: ['缝扣子', 'tinker'],
  20070: ['种番茄', 'garden'],
  20071: ['做小椅子', 'hammer'],
  20072: ['洗碗', 'cook', 'hand'],

  // Upper primary school
  20073: ['读名人传', 'read'],
  20074: ['跟自己辩论', 'speak'],
  20075: ['帮奶奶拎菜', 'walk'],
  20076: ['给布丁立法', 'speak'],
  20077: ['算鸡兔同笼', 'write'],
  20078: ['跟读英语', 'listen'],
  20079: ['看洋葱皮', 'tinker'],
  20080: ['学编程', 'type'],
  20081: ['跑四百米', 'run'],
  20082: ['练传球', 'kick'],
  20083: ['骑自行车', 'ride'],
  20084: ['练攀岩', 'climb'],
  20085: ['调颜色', 'paint'],
  20086: ['唱第二声部', 'speak'],
  20087: ['拍猫尾巴', 'photograph'],
  20088: ['弹古筝', 'play', 'hands'],
  20089: ['修门铃', 'tinker'],
  20090: ['记家务账', 'write'],
  20091: ['缝枕套', 'tinker'],
  20092: ['炒鸡蛋', 'cook'],

  // Middle school
  20093: ['读周报', 'read'],
  20094: ['给同桌讲题', 'together'],
  20095: ['替橡皮辩护', 'speak'],
  20096: ['陪老人下棋', 'together'],
  20097: ['解物理题', 'write'],
  20098: ['把水变蓝', 'tinker'],
  20099: ['练听力', 'listen', 'worn'],
  20100: ['调试机器人', 'build'],
  20101: ['练长跑', 'run', 'feet'],
  20102: ['举哑铃', 'lift'],
  20103: ['打排球', 'bounce'],
  20104: ['练击剑', 'strike', 'worn'],
  20105: ['弹吉他', 'strings'],
  20106: ['画猫侦探', 'paint'],
  20107: ['演一棵树', 'speak'],
  20108: ['弹电子琴', 'play'],
  20109: ['修自行车', 'build'],
  20110: ['种萝卜', 'garden', 'worn'],
  20111: ['打印眼镜架', 'build'],
  20112: ['给小熊包扎', 'build'],

  // High school
  20113: ['读哲学', 'read'],
  20114: ['盖章', 'write', 'hand'],
  20115: ['教小朋友', 'together'],
  20116: ['开议事会', 'speak'],
  20117: ['做真题', 'write'],
  20118: ['改错题', 'write'],
  20119: ['找新解法', 'write'],
  20120: ['做实验', 'tinker'],
  20121: ['甩战绳', 'lift'],
  20122: ['打网球', 'strike'],
  20123: ['走一万步', 'walk'],
  20124: ['原地划船', 'row'],
  20125: ['画油画', 'paint', 'floor'],
  20126: ['临字帖', 'write'],
  20127: ['给爸爸拍照', 'photograph', 'floor'],
  20128: ['写副歌', 'type'],
  20129: ['修洗衣机', 'hammer'],
  20130: ['找五毛钱', 'tinker'],
  20131: ['种草莓', 'garden'],
  20132: ['做闹钟', 'hammer'],

  // University
  20133: ['读伦理学', 'read'],
  20134: ['给人指路', 'greet'],
  20135: ['打辩论赛', 'speak'],
  20136: ['调查早点摊', 'walk'],
  20137: ['啃教材', 'read'],
  20138: ['查论文', 'tinker'],
  20139: ['数种子', 'tinker'],
  20140: ['赶下一堂课', 'run'],
  20141: ['健身', 'lift', 'worn'],
  20142: ['爬山', 'walk'],
  20143: ['跑马拉松', 'run', 'worn'],
  20144: ['学帆船', 'balance', 'floor'],
  20145: ['看画展', 'walk'],
  20146: ['排新歌', 'play'],
  20147: ['改最终版', 'type'],
  20148: ['拍爸爸做饭', 'photograph'],
  20149: ['实习', 'walk'],
  20150: ['写计划书', 'write'],
  20151: ['学煮面', 'cook'],
  20152: ['搭桥', 'build'],
};

/** He is seen from near with them. None takes long: the room has to wait behind him. */
export const seenFromNear: ReadonlySet<number> = new Set([20009, 20025, 20045, 20065, 20085, 20105]);

export interface Doing {
  name: string;
  motion: MotionName;
  held: Held;
}

export function doingWith({ build, stage, name: thing }: Pick<StudyItem, 'build' | 'stage' | 'name'>): Doing {
  const doing = doings[build];
  if (!doing) throw new Error(`content/items/doings.ts doesn't say what he does with ${build}, ${thing}.`);
  const [name, use, elsewhere] = doing;
  const { way, baby }: { way: Way; baby?: Way } = ways[use];
  const [motion, held] = (stage === 1 && baby) || way;
  return { name, motion, held: elsewhere ?? held };
}
