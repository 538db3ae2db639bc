import { AttrType } from '#protocol/enums/AttrType';
import { MotionCategory } from '#protocol/enums/MotionCategory';
import { stages } from '../economy/stages';
import { roomMiddle } from '../items/rooms';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    motion_type: MotionTypeRow;
  }
}

/** Something the child does, as the room shows it. */
export interface MotionTypeRow {
  id: number;
  stage_id: number;
  name: string;
  type: MotionCategory;
  /** Only for leisure: build and level joined by ":" that it needs, or empty. */
  build_id: string;
  /** File of the figure. */
  role: string;
  /** Motion of that file, played over and over. */
  motion: string;
  /** Pictures that change with the outfit, separated by ",". */
  motion_img: string;
  /** Pictures that all outfits share, separated by ",". */
  currency_motion_img: string;
  /** 0: close-up in the middle of the screen, else in the room. */
  motion_type: number;
  /** Place in the room, "x,y". */
  coordinate: string;
  /** Point above the head, seen from the figure, "x,y". */
  s_coordinate: string;
  sound: string;
  /** Seconds between two times, 0 to play it once. */
  sound_space: number;
  /** Row of `decorate_type` that the figure is drawn just above. */
  above_decorate_id: number;
  /** What the cat does meanwhile, 0 for no cat. */
  cat_motion_id: number;
}

/** What he does when he studies each attribute: the motion, and what it is called in each stage from the second on. */
const studies: readonly { attribute: AttrType; motions: readonly [young: string, old: string]; names: string }[] = [
  {
    attribute: AttrType.Morality,
    motions: ['read', 'read'],
    names: '读绘本 读故事 读成语 读名人传 读时事 读哲学 读伦理学',
  },
  {
    attribute: AttrType.Wisdom,
    motions: ['write', 'write'],
    names: '学写字 写数字 写口算 解难题 记单词 做真题 写论文',
  },
  {
    attribute: AttrType.Physical,
    motions: ['hoop', 'lift'],
    names: '转圈圈 转呼啦圈 转呼啦圈 转呼啦圈 举哑铃 举哑铃 举哑铃',
  },
  {
    attribute: AttrType.Taste,
    motions: ['paint', 'paint'],
    names: '画太阳 画彩虹 画全家福 画水粉 画漫画 画油画 画设计图',
  },
  {
    attribute: AttrType.Labour,
    motions: ['sweep', 'sweep'],
    names: '学扫地 扫饼干渣 扫地板 大扫除 理房间 理房间 扫宿舍',
  },
];

/** From this stage on he trains with dumbbells. */
const FIRST_OLD_STAGE = 6;
const STANDING_HEIGHTS = [221, 246, 287, 319, 353, 388, 418, 438];

export default table(
  'motion_type',
  stages.flatMap(({ id: stage }) => [
    ...(stage === 1 ? firstStudies() : laterStudies(stage)),
    row(stage, 11, MotionCategory.Leisure, '发呆', 'idle'),
    row(stage, 12, MotionCategory.Leisure, '玩玩具', 'play'),
    row(stage, 13, MotionCategory.Leisure, '生闷气', 'sulk'),
    ...(stage === 1 ? [] : [row(stage, 14, MotionCategory.Leisure, '哼歌', 'hum')]),
    row(stage, 21, MotionCategory.Rest, '睡觉', 'sleep'),
    // Shown while he is out, and never drawn among the things he does at home.
    row(stage, 31, MotionCategory.Study, '外出', stage === 1 ? 'pram' : 'out', { motion_type: 1 }),
  ]),
);

function firstStudies(): MotionTypeRow[] {
  return [
    row(1, AttrType.Wisdom, MotionCategory.Study, '看图卡', 'cards'),
    row(1, AttrType.Physical, MotionCategory.Study, '摇铃铛', 'rattle'),
    row(1, AttrType.Taste, MotionCategory.Study, '弹小琴', 'keyboard'),
  ];
}

function laterStudies(stage: number): MotionTypeRow[] {
  return studies.map(({ attribute, motions: [young, old], names }) => {
    const name = names.split(' ')[stage - 2]!;
    return row(stage, attribute, MotionCategory.Study, name, stage < FIRST_OLD_STAGE ? young : old);
  });
}

function row(
  stage: number,
  number: number,
  type: MotionCategory,
  name: string,
  motion: string,
  more: Partial<MotionTypeRow> = {},
): MotionTypeRow {
  return {
    id: stage * 100 + number,
    stage_id: stage,
    name,
    type,
    build_id: '',
    role: `role${stage}.ani`,
    motion,
    motion_img: '',
    currency_motion_img: '',
    motion_type: type === MotionCategory.Study ? 0 : 1,
    coordinate: `${roomMiddle(stage)},1262`,
    s_coordinate: `0,${-20 - STANDING_HEIGHTS[stage - 1]!}`,
    sound: '',
    sound_space: 0,
    above_decorate_id: 0,
    cat_motion_id: 0,
    ...more,
  };
}
