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

interface Play {
  name: string;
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

/** The number of each play by stage; other tables give some of them away as rewards. */
const ids: Readonly<Record<number, readonly number[]>> = {
  3: [2, 3, 4, 5, 20, 21],
  4: [6, 7, 8, 9, 10, 11],
  5: [12, 13, 14, 15, 16, 17, 18, 19],
  6: [22, 23, 24, 25, 26, 27, 28, 29],
  7: [30, 31, 32, 33, 34, 35, 36, 37],
};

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
  [
    atRest,
    ...Object.entries(ids).flatMap(([stage, numbers]) =>
      numbers.map((id, index): CatInterRow => {
        const { name, picture, way, cost = 0, way2 = '', mood, closeness, timesADay } = plays[index]!;
        return {
          ...atRest,
          id,
          stage_id: Number(stage),
          img_inter: picture,
          inter_name: name,
          way,
          cost: cost * 110 ** (Number(stage) - 3),
          way2,
          add_mood: mood,
          add_close: closeness,
          max_inter_num: timesADay,
          music_inter: PURRS.includes(picture) ? 'purr.mp3' : '',
        };
      }),
    ),
  ],
  { img_inter: 'petIcon/' },
);
