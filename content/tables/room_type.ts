import { ROOM_HEIGHT, roomMiddle, roomWidth } from '../items/rooms';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    room_type: RoomTypeRow;
  }
}

/** A stage of life and the room the child lives in meanwhile. */
export interface RoomTypeRow {
  id: number;
  stage_id: number;
  stage_name: string;
  /** The empty room, in the folder "stage" + stage + "/bigIcon". */
  img: string;
  /** Its size, width and height joined by ":". */
  img_size: string;
  /** Room music, in the folder "music". */
  music: string;
  /** Where the bed can be tapped, "x,y". */
  sleep_coordinate: string;
  /** Where the cat is called from, "x,y". */
  find_cat_coordinate: string;
  /** Most points an attribute gains from garbage in the stage. */
  clean_max: number;
  /** Most points an attribute gains from the cat in the stage. */
  cat_max: number;
  /** Flowers for a point of action on the partners' map. */
  mobility_cost: number;
  friend_max: number;
}

const room = (id: number, stage_name: string, places: Partial<RoomTypeRow> = {}): RoomTypeRow => ({
  id,
  stage_id: id,
  stage_name,
  img: `room_${id}.png`,
  img_size: `${roomWidth(id)}:${ROOM_HEIGHT}`,
  music: `room${id}.mp3`,
  sleep_coordinate: `${roomMiddle(id) - 236},984`,
  find_cat_coordinate: `${roomMiddle(id)},1100`,
  clean_max: 400 + 100 * id,
  cat_max: 400 + 100 * id,
  mobility_cost: 0,
  friend_max: 20,
  ...places,
});

export default table(
  'room_type',
  [
    room(1, '婴儿', { sleep_coordinate: '704,952' }),
    room(2, '幼儿'),
    room(3, '幼儿园', { find_cat_coordinate: '810,1426' }),
    room(4, '低年级', { find_cat_coordinate: '149,635' }),
    room(5, '高年级', { find_cat_coordinate: '560,782' }),
    room(6, '初中', { find_cat_coordinate: '1891,879', mobility_cost: 3 }),
    room(7, '高中', { find_cat_coordinate: '1063,961', mobility_cost: 4 }),
    room(8, '大学', { mobility_cost: 4 }),
  ],
  { img: (row) => `stage${row.id}/bigIcon/` },
);
