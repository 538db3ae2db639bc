import type { MotionCategory } from '#protocol/enums/MotionCategory';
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

export default table('motion_type', []);
