import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    weekend_puzzle_activity: WeekendPuzzleActivityRow;
  }
}

export interface WeekendPuzzleActivityRow {
  id: number;
  event_friends_id: number;
  img_puzzle: string;
  /** Nine pictures in the folder "springPuzzle", separated by ",". */
  fragment: string;
  illustration_id: number;
}

export default table('weekend_puzzle_activity', [
  {
    id: 1,
    event_friends_id: 529,
    img_puzzle: 'zmxd1.jpg',
    fragment:
      'zmxd1_01.jpg,zmxd1_02.jpg,zmxd1_03.jpg,zmxd1_04.jpg,zmxd1_05.jpg,zmxd1_06.jpg,zmxd1_07.jpg,zmxd1_08.jpg,zmxd1_09.jpg',
    illustration_id: 127,
  },
  {
    id: 2,
    event_friends_id: 530,
    img_puzzle: 'zmxd2.jpg',
    fragment:
      'zmxd2_01.jpg,zmxd2_02.jpg,zmxd2_03.jpg,zmxd2_04.jpg,zmxd2_05.jpg,zmxd2_06.jpg,zmxd2_07.jpg,zmxd2_08.jpg,zmxd2_09.jpg',
    illustration_id: 128,
  },
]);
