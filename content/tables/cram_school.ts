import { stages } from '../economy/stages';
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

/** Where he sits: below the middle of the board. */
const SEAT = '238,616';
const FIRST_STAGE = 2;
const FIRST_IN_SECOND_ROOM = 5;

export default table(
  'cram_school',
  stages
    .filter(({ id }) => id >= FIRST_STAGE)
    .map(
      ({ id }): CramSchoolRow => ({
        stage_id: id,
        scene_pic: id < FIRST_IN_SECOND_ROOM ? 'room1.png' : 'room2.png',
        read_pic: 'read.png',
        sleep_pic: 'sleep.png',
        pic_coordinate: '375,448',
        read_motion: 'listen',
        sleep_motion: 'nodOff',
        sleeping_motion: 'doze',
        wake_motion: 'wake',
        drink_motion: 'drink',
        read_motion_coordinate: SEAT,
        sleep_motion_coordinate: SEAT,
        sleeping_motion_coordinate: SEAT,
        wake_motion_coordinate: SEAT,
        drink_motion_coordinate: SEAT,
      }),
    ),
  { scene_pic: 'cram/' },
);
