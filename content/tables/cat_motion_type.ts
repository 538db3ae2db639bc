import { roomMiddle, STANDS_AT } from '../items/rooms';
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
  /** Place in the room, "x,y". */
  coordinate: string;
  sound: string;
  /** Seconds between two times, 0 for none. */
  sound_space: number;
  /** Row of `decorate_type` that the cat is drawn just above; the build finds it. */
  above_decorate_id: number;
}

const names: Readonly<Record<string, string>> = {
  maodaha: '打哈欠',
  maosi: '打盹',
  tjh: '扑球',
  maotianzhua: '舔爪',
  cf: '吃饭',
  maozoulu: '散步',
};

/** What the cat does in each stage; the fourth goes with the sleeping child. */
const stages: Readonly<Record<number, readonly string[]>> = {
  3: ['maodaha', 'maotianzhua', 'tjh', 'maosi', 'cf'],
  4: ['maotianzhua', 'maodaha', 'tjh', 'maosi'],
  5: ['maosi', 'maozoulu', 'cf', 'maosi'],
  6: ['maodaha', 'tjh', 'maotianzhua', 'maosi'],
  7: ['maosi', 'maodaha', 'cf', 'maotianzhua'],
};

/** It sits beside him, and a little further off when he is in bed. */
const BESIDE = 186;
const BESIDE_BED = 236;
const A_LITTLE_BEHIND = 10;

export default table(
  'cat_motion_type',
  Object.entries(stages).flatMap(([stageId, motions]) =>
    motions.map((motion, index): CatMotionTypeRow => {
      const stage = Number(stageId);
      const side = index === 3 ? BESIDE_BED : index % 2 ? -BESIDE : BESIDE;
      return {
        id: stage * 100 + index + 1,
        name: names[motion]!,
        role: 'cat.ani',
        motion,
        coordinate: `${roomMiddle(stage) + side},${STANDS_AT - A_LITTLE_BEHIND}`,
        sound: '',
        sound_space: 0,
        above_decorate_id: 0,
      };
    }),
  ),
);
