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

export default table('cat_inter', []);
