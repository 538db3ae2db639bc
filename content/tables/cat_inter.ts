import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    cat_inter: CatInterRow;
  }
}

/** Something to do with the cat. */
export interface CatInterRow {
  id: number;
  /** 0 for what it does by itself. */
  stage_id: number;
  /** Picture in the folder "petIcon" and name of the cat's motion. */
  img_inter: string;
  inter_name: string;
  /** 1: coins, 2: advert, 3: only as a reward, 4: flowers. */
  way: number;
  cost: number;
  /** Other way and how often it is offered: "percent:way:flowers". */
  way2: string;
  /** Pictures in the folder "catAction", separated by ",". */
  cartoon_inter: string;
  add_mood: number;
  add_close: number;
  /** Times a day. */
  max_inter_num: number;
  music_inter: string;
}

type Way = 1 | 2 | 3;

const FIRST_STAGE = 3;

/**
 * The number of each play in the five stages with a cat, 0 where it isn't played. Players keep their toys by it, and other
 * tables give some of them away.
 */
const ids = {
  喂食: [2, 6, 12, 22, 30],
  洗澡: [3, 7, 13, 23, 31],
  逗猫棒: [4, 8, 14, 24, 32],
  撸猫: [5, 9, 15, 25, 33],
  猫球: [20, 10, 16, 26, 34],
  梳毛: [21, 11, 17, 27, 35],
  激光笔: [0, 0, 18, 28, 36],
  抓板: [0, 0, 19, 29, 37],
} as const;

interface Play {
  name: keyof typeof ids;
  picture: string;
  way: Way;
  /** Coins in stage 3; each stage after it asks 110 times as many. */
  cost?: number;
  way2?: string;
  mood: number;
  closeness: number;
  timesADay: number;
}

const plays: readonly Play[] = [
  { name: '喂食', picture: 'cw_01', way: 1, cost: 150_000_000, way2: '50:4:5', mood: 2, closeness: 40, timesADay: 4 },
  { name: '洗澡', picture: 'cw_02', way: 1, cost: 300_000_000, way2: '50:4:10', mood: 4, closeness: 100, timesADay: 4 },
  { name: '逗猫棒', picture: 'cw_03', way: 2, way2: '50:4:5', mood: 2, closeness: 40, timesADay: 2 },
  { name: '撸猫', picture: 'cw_04', way: 2, way2: '50:4:10', mood: 4, closeness: 100, timesADay: 2 },
  { name: '猫球', picture: 'cw_05', way: 3, mood: 2, closeness: 50, timesADay: 3 },
  { name: '梳毛', picture: 'cw_06', way: 3, mood: 2, closeness: 50, timesADay: 3 },
  { name: '激光笔', picture: 'cw_07', way: 3, mood: 2, closeness: 50, timesADay: 3 },
  { name: '抓板', picture: 'cw_08', way: 3, mood: 2, closeness: 50, timesADay: 3 },
];

/** It likes being fed, stroked and combed best. */
const PURRS = ['cw_01', 'cw_04', 'cw_06'];

const atRest: CatInterRow = {
  id: 1,
  stage_id: 0,
  img_inter: 'cw_00',
  inter_name: '默认动作',
  way: 0,
  cost: 0,
  way2: '',
  cartoon_inter: '',
  add_mood: 0,
  add_close: 0,
  max_inter_num: 0,
  music_inter: '',
};

export default table(
  'cat_inter',
  [atRest, ...[0, 1, 2, 3, 4].flatMap((later) => plays.flatMap((play) => row(play, later)))],
  { img_inter: 'petIcon/' },
);

/** What the play is like so many stages after the first with a cat. */
function row(
  { name, picture, way, cost = 0, way2 = '', mood, closeness, timesADay }: Play,
  later: number,
): CatInterRow[] {
  const id = ids[name][later];
  if (!id) return [];
  return [
    {
      ...atRest,
      id,
      stage_id: FIRST_STAGE + later,
      img_inter: picture,
      inter_name: name,
      way,
      cost: cost * 110 ** later,
      way2,
      add_mood: mood,
      add_close: closeness,
      max_inter_num: timesADay,
      music_inter: PURRS.includes(picture) ? 'purr.mp3' : '',
    },
  ];
}
