import { MotionCategory } from '#protocol/enums/MotionCategory';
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

const studyNames = [
  ['', '看图卡', '练翻身', '听铃铛', ''],
  ['学分享', '认字卡', '拍皮球', '画圈圈', '收玩具'],
  ['听故事', '数手指', '学跳绳', '捏泥人', '浇花苗'],
  ['读成语', '背口诀', '练投篮', '写毛笔字', '缝扣子'],
  ['读名人传', '解难题', '练长跑', '弹古筝', '装电路'],
  ['读时事', '记单词', '练排球', '弹吉他', '修单车'],
  ['写演讲稿', '做真题', '练划船', '画油画', '做模型'],
  ['写报告', '查论文', '练体能', '剪短片', '改方案'],
];

export default table(
  'motion_type',
  studyNames.flatMap((names, index) => {
    const stage = index + 1;
    return [
      ...names.flatMap((name, attribute) =>
        name ? [row(stage, attribute + 1, MotionCategory.Study, name, 'study', { motion_type: 0 })] : [],
      ),
      row(stage, 11, MotionCategory.Leisure, '发呆', 'idle'),
      row(stage, 12, MotionCategory.Leisure, '玩玩具', 'play'),
      row(stage, 21, MotionCategory.Rest, '睡觉', 'sleep'),
      // Shown while he is out, and never drawn among the things he does at home.
      row(stage, 31, MotionCategory.Study, '外出', 'out'),
    ];
  }),
);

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
    motion_type: 1,
    coordinate: '750,1200',
    s_coordinate: '0,-300',
    sound: '',
    sound_space: 0,
    above_decorate_id: 0,
    cat_motion_id: 0,
    ...more,
  };
}
