/*
 * Lists the furniture of the eight rooms, each piece under its number with its stage, its point in
 * the room, its reach around that point and the function that draws it. For stages 2 to 8 `room`
 * makes small helpers that turn distances from the middle of the room into room coordinates. The
 * pieces of the first stage are written out in room coordinates instead. The drawing functions
 * come from the furniture files; those that take colours or contents are called here first and
 * return the function that later receives the level.
 */
import type { Stage } from '#art/figure/proportions';
import type { Svg } from '#art/kit/svg';
import { bed, bunk, loft } from './furniture/beds';
import { drawers, shelves, wardrobe } from './furniture/cabinets';
import { desk, lowCabinet, table, television } from './furniture/desks';
import {
  balcony,
  bayWindow,
  bicycles,
  coffeeCorner,
  dustbin,
  espresso,
  guitars,
  hoop,
  piano,
  plants,
  punchBag,
  sofa,
  stargazing,
  stereo,
  treadmill,
} from './furniture/hobbies';
import type { Furniture } from './furniture/joinery';
import { globeLamp, readingLamp, starLamp, tableLamp } from './furniture/lamps';
import { cot, lowTable, nurseryCurtains, photoWall, playMat, rocker, toyShelf } from './furniture/nursery';
import {
  aquarium,
  beanBag,
  blockTable,
  carpet,
  catTree,
  drawingBoard,
  playKitchen,
  ruler,
  slide,
  tent,
} from './furniture/play';
import { awards, cinema, countdown, records, whiteboard } from './furniture/walls';
import { BED, plans, windowOf } from './shell';

/** How far something reaches from the point that it stands on or hangs from. */
interface Reach {
  /**
   * Distances are positive in all four directions, so `up: 340` at y 1124 reaches to y 784. The
   * helpers below give one half width as `left` and leave `right` out; the nursery curtains, whose
   * point isn't in their middle, state both.
   */
  left: number;
  up: number;
  right?: number;
  down: number;
}

/** A piece of furniture with its place in the room. */
export interface Building {
  /**
   * Tells which of the eight rooms the piece belongs to. The number in the table doesn't show it:
   * 10028 is of stage 4 and 10030 of stage 5.
   */
  stage: Stage;
  /** The point of the room that is 0, 0 of its drawing. */
  at: readonly [x: number, y: number];
  /**
   * Has to hold the piece at its highest level, as the same numbers apply to all levels: a bed's
   * head grows from 185 to 221 while its reach stays 268.
   */
  reach: Reach;
  /**
   * Called with the level and gives the drawing around 0, 0. For pieces made by `fixed` it ignores
   * the level.
   */
  draw: Furniture;
  /** Without levels it always looks the same. */
  levels?: 1;
  /** Place in the drawing order, where it isn't told by where it stands. */
  order?: number;
}

/** Lies on the floor: below everything that stands. */
const FLAT = 60;
/** Hangs on the wall: below that. */
const HUNG = 50;

/**
 * The curtains hang from the window's own corner. With a reach of 56 to the left and of the width
 * plus 56 to the right they overlap the window equally on both sides, so they follow when the
 * window is moved or resized in the plan.
 */
const inNursery = windowOf(1);

/** Places are counted from the middle of the room, where the boy stands. */
const room = (stage: Stage) => {
  // Only x is moved by the middle; y is a height in the room as it stands. If the middle were 800,
  // a desk at 226, 1124 would stand at 1026, 1124.
  const { middle } = plans[stage];
  // For pieces that stand on the floor. `half` is half the width, and the 22 below the point
  // leaves space for what is drawn under the feet. `more` is spread last, so its fields replace
  // those set here.
  const stands = (
    x: number,
    y: number,
    half: number,
    height: number,
    draw: Furniture,
    more: Partial<Building> = {},
  ): Building => ({
    stage,
    at: [middle + x, y],
    reach: { left: half, up: height, down: 22 },
    draw,
    ...more,
  });
  // The three helpers share the stage and the middle of this one room, so an entry made with the
  // wrong room's helper lands in that other room without any error.
  return {
    stands,
    // For pieces on the wall, whose point can lie anywhere within them. That is why `up` and
    // `down` are given separately: awards at y 590 with 186 and 144 cover 404 to 734. The fixed
    // order puts them behind everything on the floor, however low they hang.
    hangs: (x: number, y: number, half: number, up: number, down: number, draw: Furniture): Building => ({
      stage,
      at: [middle + x, y],
      reach: { left: half, up, down },
      draw,
      order: HUNG,
    }),
    // For pieces without levels. It takes a finished drawing, not a function, so the drawing is
    // made once when the table is built and the same text is returned at each call.
    fixed: (x: number, y: number, half: number, height: number, svg: Svg) =>
      stands(x, y, half, height, () => svg, { levels: 1 }),
  };
};

/**
 * The names are matched to the stages by position alone, so both lists must keep the same order
 * and length. Here `middle` is the helper of stage 6; inside `room` the same word means the x of
 * the room's middle.
 */
const [toddler, kindergarten, primary, upper, middle, high, grown] = ([2, 3, 4, 5, 6, 7, 8] as const).map(room);

/** The places that most rooms share. The bed and the desk frame the boy, the others are found by looking around. */
const DESK = [226, 1124] as const;
/**
 * Only 142 from FAR_LEFT, so a lamp overlaps a shelf there: in the stage 5 room the shelf reaches
 * to -466 and the lamp begins at -616. Its y is 8 larger, which puts the lamp in front.
 */
const LAMP = [-440, 1120] as const;
/**
 * Pieces here and at FAR_RIGHT share y 1112 and so stand in one row, a little behind the desk at
 * 1124.
 */
const FAR_LEFT = [-582, 1112] as const;
/**
 * In the stage 5 room the piano here reaches to 644 and the bay window at RIGHT_BACK begins at
 * 624, so the two overlap by 20.
 */
const FAR_RIGHT = [500, 1112] as const;
/**
 * The smallest y of these shared places, so what stands here is furthest back. The balcony uses
 * the same x but has its own y of 1012.
 */
const RIGHT_BACK = [752, 1066] as const;
/**
 * Shares its y with LEFT_FRONT, 236 further in. Two pieces there stay apart while their half
 * widths add up to no more than that: the play kitchen's 112 and the cat tree's 100 leave 24.
 */
const LEFT_END = [-720, 1262] as const;
/**
 * Lies 228 from RIGHT_FRONT. In the stage 5 room the table there reaches to 598 and the glass
 * shelf here begins at 592, so they overlap by 6.
 */
const RIGHT_END = [704, 1262] as const;
/**
 * A half width of up to 110 keeps a piece clear of the dustbin, which begins at -374. The cat tree
 * with 100 ends at -384, while the guitars with 130 reach behind it to -354.
 */
const LEFT_FRONT = [-484, 1262] as const;
/**
 * Its y is 12 smaller than at RIGHT_END, so where the two overlap the piece at the end lies in
 * front.
 */
const RIGHT_FRONT = [476, 1250] as const;
/**
 * Taken in the rooms of stages 2 to 8 with the same reach of 48. No shared place is used twice
 * within one room, so a new piece needs a free one.
 */
const DUSTBIN = [-326, 1222] as const;

/**
 * Goes first in a shelf's list, so the books fill the upper boards and the names after them come
 * later. On the stage 4 shelf with two things to a board, the t-rex is sixth: it lands on the
 * third board, which is there from level 3 on.
 */
const BOOKS = ['books', 'closed-book', 'green-book', 'orange-book', 'blue-book'];

/**
 * Numbers that begin with 1 have levels; those that begin with 4 or 5 look the same always. A
 * number without an entry gives undefined. The spread places fill the first two arguments, x and
 * y, so what follows begins with the half width. Entries written out in full, such as the carpet
 * of stage 4, get no middle added and have to include it themselves.
 */
export const buildings: Record<number, Building> = {
  // 1 婴儿
  10001: { stage: 1, at: [546, 1044], reach: { left: 176, up: 350, down: 18 }, draw: cot },
  10002: {
    stage: 1,
    at: [inNursery.x, inNursery.y],
    reach: { left: 56, up: 48, right: inNursery.w + 56, down: inNursery.h + 40 },
    draw: nurseryCurtains,
    order: HUNG,
  },
  10003: { stage: 1, at: [546, 1268], reach: { left: 346, up: 112, down: 122 }, draw: playMat, order: FLAT },
  10004: { stage: 1, at: [826, 1092], reach: { left: 104, up: 346, down: 20 }, draw: toyShelf },
  10005: { stage: 1, at: [262, 1124], reach: { left: 106, up: 240, down: 24 }, draw: rocker },
  10006: { stage: 1, at: [270, 640], reach: { left: 144, up: 160, down: 156 }, draw: photoWall, order: HUNG },
  40001: { stage: 1, at: [1010, 1240], reach: { left: 106, up: 76, down: 18 }, draw: () => lowTable, levels: 1 },

  // 2 幼儿
  10007: toddler.stands(
    ...BED,
    186,
    268,
    bed({ accent: '#8FD8C4', quilt: '#8FD8C4', print: 'duck', toy: 'teddy-bear' }),
  ),
  10008: toddler.stands(...FAR_LEFT, 110, 350, wardrobe('#FFC24D', 230)),
  10009: toddler.stands(...RIGHT_FRONT, 108, 220, blockTable),
  10010: toddler.stands(
    ...DESK,
    106,
    340,
    shelves({
      accent: '#F7866F',
      width: 180,
      rows: [1, 2, 2, 3, 3],
      on: ['orange-book', 'teddy-bear', 'green-book', 'duck', 'blue-book', 'rabbit-face'],
    }),
  ),
  10011: toddler.stands(...FAR_RIGHT, 134, 300, tent),
  10012: toddler.hangs(640, 930, 76, 370, 12, ruler),
  10013: toddler.stands(...LEFT_END, 142, 310, slide),
  40002: toddler.fixed(...RIGHT_END, 118, 170, lowCabinet('#FFC24D')),
  50004: toddler.fixed(...DUSTBIN, 48, 124, dustbin),

  // 3 幼儿园
  10014: kindergarten.stands(...BED, 190, 366, bunk),
  10015: kindergarten.stands(...RIGHT_FRONT, 84, 252, drawingBoard),
  10016: kindergarten.stands(
    ...DESK,
    152,
    340,
    desk({
      accent: '#FF9C93',
      lamp: '#3FC6A4',
      width: 236,
      on: [
        ['crayon', -62, 40],
        ['abacus', 46, 58],
        ['open-book', -8, 46],
        ['potted-plant', 88, 48],
        ['pencil', 14, 34],
      ],
    }),
  ),
  10017: kindergarten.stands(
    ...FAR_RIGHT,
    110,
    300,
    drawers('#FFC24D', ['teddy-bear', 'robot', 'soccer-ball', 'rocket', 't-rex']),
  ),
  10018: kindergarten.stands(...LAMP, 112, 320, globeLamp),
  10019: kindergarten.stands(...LEFT_END, 112, 316, playKitchen),
  10020: kindergarten.stands(...RIGHT_END, 112, 214, aquarium),
  10021: kindergarten.stands(...LEFT_FRONT, 100, 306, catTree),
  40003: kindergarten.fixed(...RIGHT_BACK, 146, 226, television('#5FB3FA')),
  50005: kindergarten.fixed(...DUSTBIN, 48, 124, dustbin),

  // 4 小学
  10022: primary.stands(...BED, 186, 268, bed({ accent: '#FFB84D', quilt: '#3F5F9E', print: 'rocket', toy: 't-rex' })),
  10023: primary.stands(
    ...DESK,
    152,
    340,
    desk({
      accent: '#5FB3FA',
      lamp: '#F7666F',
      width: 248,
      on: [
        ['pencil', -50, 38],
        ['books', 54, 58],
        ['globe-showing-asia-australia', 0, 52],
        ['alarm-clock', 92, 42],
        ['ringed-planet', -20, 38],
      ],
    }),
  ),
  10024: primary.stands(
    ...FAR_LEFT,
    106,
    396,
    shelves({ accent: '#FFC24D', width: 180, rows: [2, 2, 3, 3, 4], on: [...BOOKS, 't-rex', 'soccer-ball'] }),
  ),
  10025: primary.stands(...RIGHT_FRONT, 116, 186, beanBag),
  10026: primary.stands(...LAMP, 100, 240, tableLamp),
  10027: primary.stands(...FAR_RIGHT, 110, 376, wardrobe('#5FB3FA', 258)),
  10028: { stage: 4, at: [plans[4].middle, 1268], reach: { left: 350, up: 122, down: 128 }, draw: carpet, order: FLAT },
  10029: primary.hangs(566, 590, 158, 186, 144, awards),
  40004: primary.fixed(...RIGHT_END, 122, 172, table('#FFC24D', ['red-apple', -40, 44], ['glass-of-milk', 18, 46])),
  50001: primary.fixed(...DUSTBIN, 48, 124, dustbin),

  // 5 小学高年级
  10030: upper.stands(
    ...BED,
    186,
    268,
    bed({ accent: '#9170F2', quilt: '#8F74E8', print: 'stripes', toy: 'open-book' }),
  ),
  10031: upper.stands(
    ...DESK,
    152,
    340,
    desk({
      accent: '#5CCBAE',
      lamp: '#9170F2',
      width: 252,
      screen: 1,
      on: [
        ['computer-mouse', 62, 32],
        ['puzzle-piece', -86, 36],
        ['test-tube', 92, 40],
        ['books', -70, 52],
        ['joystick', 40, 34],
      ],
    }),
  ),
  10032: upper.stands(
    ...FAR_LEFT,
    116,
    396,
    shelves({ accent: '#9170F2', width: 200, rows: [2, 3, 3, 4, 4], on: [...BOOKS, 'microscope'] }),
  ),
  10033: upper.stands(...FAR_RIGHT, 144, 296, piano),
  10034: upper.stands(...LEFT_END, 92, 360, hoop),
  10035: upper.stands(...LAMP, 176, 370, starLamp),
  10036: upper.stands(...RIGHT_BACK, 128, 420, bayWindow),
  10037: upper.stands(
    ...RIGHT_END,
    112,
    400,
    shelves({
      accent: '#4FA6FA',
      width: 190,
      rows: [1, 2, 3, 3, 4],
      on: ['rocket', 'sailboat', 'locomotive', 'racing-car', 'helicopter', 't-rex'],
      glass: true,
    }),
  ),
  40005: upper.fixed(...RIGHT_FRONT, 122, 172, table('#5CCBAE', ['watermelon', -36, 48], ['glass-of-milk', 24, 44])),
  50006: upper.fixed(...DUSTBIN, 48, 124, dustbin),

  // 6 初中
  10038: middle.stands(
    ...BED,
    186,
    268,
    bed({ accent: '#4F6FA8', quilt: '#4F6FA8', print: 'stripes', toy: 'headphone' }),
  ),
  10039: middle.stands(
    ...DESK,
    152,
    340,
    desk({
      accent: '#F7803F',
      lamp: '#4F6FA8',
      width: 256,
      screen: 3,
      on: [
        ['notebook', -40, 44],
        ['books', 60, 58],
        ['pen', 10, 34],
        ['cup-with-straw', 98, 42],
        ['game-die', -88, 30],
      ],
    }),
  ),
  10040: middle.stands(...FAR_LEFT, 124, 270, stereo),
  10041: middle.stands(...LEFT_FRONT, 130, 216, guitars),
  10042: middle.stands(...FAR_RIGHT, 138, 222, treadmill),
  10043: middle.hangs(560, 590, 158, 186, 144, records),
  10044: middle.stands(...RIGHT_END, 134, 264, plants),
  10045: middle.stands(...LEFT_END, 120, 292, stargazing),
  40006: middle.fixed(...RIGHT_BACK, 146, 226, television('#F7803F')),
  50007: middle.fixed(...DUSTBIN, 48, 124, dustbin),

  // 7 高中
  10046: high.stands(
    ...BED,
    186,
    268,
    bed({ accent: '#8FA873', quilt: '#8FA873', print: 'checks', toy: 'open-book', padded: true }),
  ),
  10047: high.stands(
    ...DESK,
    166,
    340,
    desk({
      accent: '#93AE7E',
      lamp: '#E8A24A',
      width: 284,
      on: [
        ['memo', -52, 44],
        ['books', 64, 62],
        ['hot-beverage', 12, 38],
        ['books', 108, 52],
        ['hourglass-not-done', -92, 36],
      ],
    }),
  ),
  10048: high.stands(
    ...FAR_LEFT,
    112,
    396,
    shelves({
      accent: '#8FA873',
      width: 192,
      rows: [2, 3, 3, 4, 4],
      on: ['file-folder', 'card-file-box', 'books', 'ledger', 'closed-book'],
    }),
  ),
  10049: high.hangs(560, 560, 136, 122, 90, whiteboard),
  10050: high.stands(...FAR_RIGHT, 104, 290, coffeeCorner),
  10051: high.stands(...LEFT_END, 104, 292, punchBag),
  10052: high.stands(...LAMP, 92, 232, readingLamp),
  10053: high.hangs(-520, 580, 118, 104, 136, countdown),
  40007: high.fixed(...RIGHT_END, 122, 172, table('#93AE7E', ['green-apple', -38, 42], ['bread', 22, 46])),
  50008: high.fixed(...DUSTBIN, 48, 124, dustbin),

  // 8 成年
  10054: grown.stands(...BED, 192, 362, loft),
  10055: grown.stands(
    ...DESK,
    158,
    340,
    desk({
      accent: '#D9825F',
      lamp: '#7D6A86',
      width: 268,
      screen: 1,
      on: [
        ['hot-beverage', 62, 42],
        ['potted-plant', 104, 50],
        ['notebook', -76, 40],
        ['camera', -36, 38],
        ['pen', 84, 30],
      ],
    }),
  ),
  10056: grown.stands(
    ...FAR_LEFT,
    128,
    396,
    shelves({ accent: '#C9785A', width: 224, rows: [2, 3, 3, 4, 4], on: [...BOOKS, 'potted-plant'] }),
  ),
  10057: grown.stands(...FAR_RIGHT, 100, 286, espresso),
  10058: grown.stands(...RIGHT_END, 156, 180, sofa),
  10059: grown.hangs(560, 560, 170, 140, 96, cinema),
  10060: grown.stands(...LEFT_END, 130, 276, bicycles),
  10061: grown.stands(752, 1012, 122, 356, balcony),
  40008: grown.fixed(...RIGHT_FRONT, 122, 172, table('#D9825F', ['pizza', -34, 48], ['bubble-tea', 28, 48])),
  50009: grown.fixed(...DUSTBIN, 48, 124, dustbin),
};
