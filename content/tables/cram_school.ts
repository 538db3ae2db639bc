import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    cram_school: CramSchoolRow;
  }
}

/** The cram school's room of a stage; places are "x,y". */
export interface CramSchoolRow {
  stage_id: number;
  scene_pic: string;
  read_pic: string;
  sleep_pic: string;
  /** Place of the child's picture among the daily activities. */
  pic_coordinate: string;
  read_motion: string;
  sleep_motion: string;
  sleeping_motion: string;
  wake_motion: string;
  drink_motion: string;
  read_motion_coordinate: string;
  sleep_motion_coordinate: string;
  sleeping_motion_coordinate: string;
  wake_motion_coordinate: string;
  drink_motion_coordinate: string;
}

export default table('cram_school', []);
