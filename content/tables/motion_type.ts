import type { Held } from '#game/figure/rig';
import { MotionCategory } from '#protocol/enums/MotionCategory';
import { stages } from '../economy/stages';
import { doingWith, seenFromNear } from '../items/doings';
import { hasCat, OUTING, roomMiddle, STANDS_AT } from '../items/rooms';
import { type StudyItem, studyItems } from '../items/studyItems';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    motion_type: MotionTypeRow;
  }
}

/** Something the child does, as the room shows it. */
export interface MotionTypeRow {
  /** Its stage and a number of two digits, or the build of what he learns with. */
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
  /** What he learns with, as he has it: in the folder "learning" of his stage. */
  thing: string;
  /** Where he has it. */
  held: Held | '';
  /** 0: close-up in the middle of the screen, else in the room. */
  motion_type: number;
  /** Place in the room, "x,y". */
  coordinate: string;
  /** Point above the head, seen from the figure, "x,y". */
  s_coordinate: string;
  sound: string;
  /** Seconds between two times, 0 to play it once. */
  sound_space: number;
  /** Row of `decorate_type` that the figure is drawn just above; the build finds it. */
  above_decorate_id: number;
  /** What the cat does meanwhile, 0 for no cat. */
  cat_motion_id: number;
}

/** How high he reaches in the room, by how he holds himself, in each stage; away from home it is only his note. */
const heights = {
  stands: [265, 295, 344, 383, 424, 466, 502, 526],
  sits: [347, 358, 383, 392, 407, 420, 432, 442],
  lies: [319, 319, 319, 319, 319, 319, 319, 319],
  kneels: [265, 274, 301, 318, 332, 346, 358, 368],
  away: [90, 90, 90, 90, 90, 90, 90, 90],
};
const postures: Readonly<Record<string, keyof typeof heights>> = {
  ...Object.fromEntries(
    ['write', 'pram', 'calculate', 'build', 'code', 'together', 'perform'].map((motion) => [motion, 'sits']),
  ),
  sleep: 'lies',
  assemble: 'kneels',
  away: 'away',
};

/** What is heard while he does it, and the seconds between two times. */
const sounds: Readonly<Record<string, readonly [file: string, space: number]>> = {
  rattle: ['rattle.mp3', 8],
  cards: ['page.mp3', 9],
  read: ['page.mp3', 13],
  write: ['pencil.mp3', 7],
  paint: ['pencil.mp3', 9],
  sweep: ['sweeping.mp3', 6],
  bubbles: ['bubbles.mp3', 9],
};

/** A pastime that a piece of furniture brings. Its things are among those of his room, which are there from the start. */
const withFurniture: Readonly<Record<number, readonly [name: string, motion: string, build: number]>> = {
  1: ['摇铃铛', 'rattle', 10004],
  2: ['看绘本', 'read', 10010],
  3: ['对着画板画画', 'paint', 10015],
  4: ['翻漫画书', 'read', 10025],
  5: ['翻闲书', 'read', 10032],
  6: ['看唱片封面', 'read', 10043],
  7: ['练力气', 'lift', 10051],
  8: ['扫阳台', 'sweep', 10061],
};

/** Until then he spins a hoop, and blows bubbles. */
const LAST_WITH_HOOP = 5;
const LAST_WITH_BUBBLES = 4;

export default table(
  'motion_type',
  stages.flatMap(({ id: stage }) => {
    const { Study, Leisure, Rest } = MotionCategory;
    if (stage === 1)
      return [
        row(1, 11, Leisure, '发呆', 'idle'),
        row(1, 12, Leisure, '抛皮球', 'play'),
        row(1, 13, Leisure, '手舞足蹈', 'cheer'),
        row(1, 15, Leisure, '闹脾气', 'sulk'),
        row(1, 21, Rest, '睡觉', 'sleep'),
        ...besideFurniture(1),
        row(1, OUTING, Study, '外出', 'away'),
        ...withThings(1),
      ];
    return [
      row(stage, 11, Leisure, '发呆', 'idle', 1),
      row(stage, 12, Leisure, '玩球', 'play', 3),
      row(stage, 13, Leisure, '哼歌', 'hum', 2),
      stage <= LAST_WITH_BUBBLES
        ? row(stage, 14, Leisure, '吹泡泡', 'bubbles', 3)
        : row(stage, 14, Leisure, '欢呼', 'cheer', 3),
      row(stage, 15, Leisure, '生闷气', 'sulk', 1),
      ...(stage <= LAST_WITH_HOOP ? [row(stage, 17, Leisure, '转呼啦圈', 'hoop', 2)] : []),
      ...besideFurniture(stage),
      row(stage, 21, Rest, '睡觉', 'sleep', 4),
      row(stage, OUTING, Study, '外出', 'away'),
      ...withThings(stage),
    ];
  }),
  { thing: (row) => `stage${row.stage_id}/learning/` },
);

function besideFurniture(stage: number): MotionTypeRow[] {
  const pastime = withFurniture[stage];
  if (!pastime) return [];
  const [name, motion, build] = pastime;
  return [{ ...row(stage, 16, MotionCategory.Leisure, name, motion, 2), build_id: `${build}:1` }];
}

function withThings(stage: number): MotionTypeRow[] {
  return studyItems.filter((item) => item.stage === stage).map(learning);
}

function learning(item: StudyItem): MotionTypeRow {
  const { name, motion, held } = doingWith(item);
  return {
    ...row(item.stage, 0, MotionCategory.Study, name, motion),
    id: item.build,
    thing: `${item.build}.png`,
    held,
    motion_type: seenFromNear.has(item.build) ? 0 : 1,
  };
}

/** `cat` is the place of the cat's motion among those of its stage. */
function row(
  stage: number,
  number: number,
  type: MotionCategory,
  name: string,
  motion: string,
  cat = 0,
): MotionTypeRow {
  const [sound, sound_space] = sounds[motion] ?? ['', 0];
  return {
    id: stage * 100 + number,
    stage_id: stage,
    name,
    type,
    build_id: '',
    role: `role${stage}.ani`,
    motion,
    thing: '',
    held: '',
    motion_type: 1,
    coordinate: `${roomMiddle(stage)},${STANDS_AT}`,
    s_coordinate: `0,${-20 - heights[postures[motion] ?? 'stands'][stage - 1]!}`,
    sound,
    sound_space,
    above_decorate_id: 0,
    cat_motion_id: cat > 0 && hasCat(stage) ? stage * 100 + cat : 0,
  };
}
