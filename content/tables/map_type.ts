import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    map_type: MapTypeRow;
  }
}

/** A place on the partners' map. */
export interface MapTypeRow {
  id: number;
  stage_id: number;
  name: string;
  /** Action points for meeting somebody there. */
  mobility: number;
  /** Place on the map, "x,y". */
  coordinate: string;
  /** Picture in the folder "NpcScene". */
  img: string;
  /** What can be done there, one bit for each `NpcChatFunc`. */
  open_func: number;
}

export default table(
  'map_type',
  [
    { id: 1, stage_id: 6, name: '学校操场', mobility: 3, coordinate: '359,437', img: 'place_001.jpg', open_func: 19 },
    { id: 2, stage_id: 6, name: '小卖部', mobility: 3, coordinate: '512,230', img: 'place_002.jpg', open_func: 7 },
    { id: 3, stage_id: 6, name: '公园', mobility: 3, coordinate: '196,246', img: 'place_003.jpg', open_func: 11 },
    { id: 4, stage_id: 7, name: '电影院', mobility: 3, coordinate: '227,639', img: 'place_004.jpg', open_func: 35 },
    { id: 5, stage_id: 7, name: '小卖部', mobility: 3, coordinate: '512,230', img: 'place_002.jpg', open_func: 7 },
    { id: 6, stage_id: 7, name: '公园', mobility: 3, coordinate: '196,246', img: 'place_003.jpg', open_func: 11 },
    { id: 7, stage_id: 8, name: '美食城', mobility: 3, coordinate: '229,479', img: 'place_006.jpg', open_func: 67 },
    { id: 8, stage_id: 8, name: '购物中心', mobility: 3, coordinate: '334,787', img: 'place_005.jpg', open_func: 7 },
    { id: 9, stage_id: 8, name: '公园', mobility: 3, coordinate: '196,246', img: 'place_003.jpg', open_func: 11 },
  ],
  { img: 'NpcScene/' },
);
