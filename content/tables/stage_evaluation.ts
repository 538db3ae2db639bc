import { AttrType } from '#protocol/enums/AttrType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    stage_evaluation: StageEvaluationRow;
  }
}

/** A title for what the child can do, from weak to strong within a stage. */
export interface StageEvaluationRow {
  id: number;
  stage_id: number;
  evaluation: string;
  /** Picture in the folder "head". */
  icon: string;
  flower_num: number;
  /** Level that each attribute needs. */
  morality_lv: number;
  wisdom_lv: number;
  physical_lv: number;
  taste_lv: number;
  labour_lv: number;
}

/** A title that leans to one side asks more of one attribute and less of the others. */
type Title = string | readonly [title: string, attribute: AttrType];

const { Morality, Wisdom, Physical, Taste, Labour } = AttrType;

const SHARED = 11;
const SHARING = 15;

/** Titles of each stage from weak to strong, with the level that the weakest and the strongest ask for. */
const stages: readonly { lowest: number; highest: number; titles: readonly Title[] }[] = [
  {
    lowest: 1,
    highest: 9,
    titles: [
      '新来的宝贝',
      '爱笑宝宝',
      ['蹬腿健将', Physical],
      ['咿呀歌手', Taste],
      ['好奇宝宝', Wisdom],
      ['翻身高手', Physical],
      ['小小鼓手', Taste],
      ['机灵鬼', Wisdom],
      '全家的太阳',
    ],
  },
  {
    lowest: 5,
    highest: 19,
    titles: [
      '小不点',
      '妈妈的尾巴',
      ['飞毛腿', Physical],
      ['墙壁画家', Taste],
      ['小搬运工', Labour],
      ['小问号', Wisdom],
      ['分糖大使', Morality],
      ['扫地小帮手', Labour],
      ['滑梯冠军', Physical],
      ['浴室歌王', Taste],
      ['认字小达人', Wisdom],
      '全家小骄傲',
    ],
  },
  {
    lowest: 9,
    highest: 28,
    titles: [
      '小小新同学',
      '午睡困难户',
      ['追风小子', Physical],
      ['捏泥巴大师', Taste],
      ['浇花队长', Labour],
      ['故事大王', Wisdom],
      ['排队标兵', Morality],
      ['值日小能手', Labour],
      ['跳绳小将', Physical],
      ['舞台小明星', Taste],
      ['小小发明家', Wisdom],
      '幼儿园之光',
    ],
  },
  {
    lowest: 14,
    highest: 37,
    titles: [
      '慢热小学生',
      '举手小达人',
      ['操场小旋风', Physical],
      ['板报小画家', Taste],
      ['值日小队长', Labour],
      ['课堂小火箭', Wisdom],
      ['同桌守护者', Morality],
      ['运动会之星', Physical],
      '全班小太阳',
    ],
  },
  {
    lowest: 18,
    highest: 46,
    titles: [
      '新晋大哥哥',
      ['长跑不喊累', Physical],
      ['校园小歌手', Taste],
      ['修理小专家', Labour],
      ['难题粉碎机', Wisdom],
      ['金牌课代表', Morality],
      '全校小名人',
    ],
  },
  {
    lowest: 22,
    highest: 55,
    titles: ['初一新面孔', '社团常客', '靠谱的同桌', '年级黑马', '学生会主力', '全能少年'],
  },
  {
    lowest: 30,
    highest: 66,
    titles: ['踩铃进教室', '笔记收藏家', '晚自习之光', '竞赛老将', '学科带头人', '前途无量'],
  },
  {
    lowest: 40,
    highest: 78,
    titles: ['大学新生', '图书馆常客', '奖学金熟客', '社团创始人', '青年才俊', '了不起的大人'],
  },
];

export default table(
  'stage_evaluation',
  stages
    .flatMap(({ lowest, highest, titles }, index) =>
      titles.map((title, place) => {
        const [evaluation, lead] = typeof title === 'string' ? [title] : title;
        // The first steps are short, so that the second title comes soon.
        const level = Math.round(lowest + (highest - lowest) * (place / (titles.length - 1)) ** 1.15);
        const needs = (attribute: AttrType) => levelOf(attribute, index + 1, { lowest, highest, level, lead });
        return {
          stage_id: index + 1,
          evaluation,
          flower_num: 0,
          morality_lv: needs(Morality),
          wisdom_lv: needs(Wisdom),
          physical_lv: needs(Physical),
          taste_lv: needs(Taste),
          labour_lv: needs(Labour),
        };
      }),
    )
    .map((row, index): StageEvaluationRow => ({ id: index + 1, icon: headOf(index + 1), ...row })),
);

/** Rows 11 and 15 share a head, so the later ones are one behind. */
function headOf(id: number): string {
  const head = id < SHARING ? id : id === SHARING ? SHARED : id - 1;
  return `icon${1000 + head}.jpg`;
}

interface Step {
  lowest: number;
  highest: number;
  level: number;
  lead?: AttrType;
}

function levelOf(attribute: AttrType, stage: number, { lowest, highest, level, lead }: Step): number {
  // Morality and labour begin in the second stage.
  if (stage === 1 && (attribute === Morality || attribute === Labour)) return 1;
  if (lead === undefined) return level;
  if (attribute === lead) return Math.min(highest, level + Math.ceil((highest - lowest) * 0.1));
  return Math.max(lowest, level - Math.ceil((highest - lowest) * 0.12));
}
