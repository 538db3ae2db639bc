import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    cat_motion_type: CatMotionTypeRow;
  }
}

export interface CatMotionTypeRow {
  id: number;
  name: string;
  role: string;
  motion: string;
  /** Pictures in the folder "cat", separated by ",". */
  motion_img: string;
  /** Place in the room, "x,y". */
  coordinate: string;
  sound: string;
  /** Seconds between two times, 0 for none. */
  sound_space: number;
  /** Row of `decorate_type` that the cat is drawn just above. */
  above_decorate_id: number;
}

export default table('cat_motion_type', []);
