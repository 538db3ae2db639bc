import type { Stage } from '#art/figure/proportions';
import { blur, shadow, soft } from '#art/kit/light';
import { piece } from '#art/kit/piece';
import { circle, down, ellipse, group, path, place, radial, rect, type Svg } from '#art/kit/svg';
import { colours, darken, lighten } from '#art/kit/tones';
import { floorBed } from './furniture/beds';
import { patterns } from './patterns';
import { type Theme, themes } from './themes';
import { bareWindow, curtains, type Frame } from './window';
import type { Wood } from './woods';

export const ROOM_HEIGHT = 1624;
/** Where the floor begins. */
const FLOOR = 1000;
/** His feet in the room. */
export const STANDS_AT = 1262;

/** Foot of the bed, from the middle of the room; the newborn's cot has a place of its own. */
export const BED = [-222, 1132] as const;

/** Width of each room, and the line that the boy and the window stand on. */
export const plans: Record<Stage, { width: number; middle: number }> = {
  1: { width: 1200, middle: 546 },
  2: { width: 1760, middle: 880 },
  3: { width: 1760, middle: 880 },
  4: { width: 1760, middle: 880 },
  5: { width: 1760, middle: 880 },
  6: { width: 2000, middle: 1000 },
  7: { width: 1760, middle: 880 },
  8: { width: 1760, middle: 880 },
};

export const windowOf = (stage: Stage): Frame => ({
  x: plans[stage].middle - 116,
  y: stage === 1 ? 548 : 576,
  w: 232,
  h: 218,
});

const WAINSCOT = 848;

function wall(
  { wall: paper, pattern, panel = ['#FFFDF6', '#F6EBDC'], boards }: Theme,
  width: number,
  middle: number,
): Svg {
  const figures: Svg[] = [];
  for (let row = 0; row < 15; row++) {
    for (let column = 0; column * 76 < width + 40; column++) {
      const x = column * 76 + (row % 2 ? 38 : 0);
      const y = row * 58 + 20;
      figures.push(row % 2 ? circle(x, y, 4.5, '#FFFFFF') : patterns[pattern](x, y));
    }
  }
  const line = darken(panel[1], 0.08);
  const panels: Svg[] = [];
  for (let x = boards ? 20 : -26; x < width; x += boards ? 49 : 98) {
    panels.push(
      boards
        ? path(`M${x} 872 V974`, { stroke: line, strokeWidth: 4 }) +
            path(`M${x + 3} 872 V974`, { stroke: '#fff', strokeWidth: 2, opacity: 0.7 })
        : rect(x, 880, 82, 86, 14, { stroke: line, strokeWidth: 4 }) +
            rect(x + 2, 882, 82, 86, 14, { stroke: '#fff', strokeWidth: 2, opacity: 0.8 }),
    );
  }
  const rail = down('#FFFFFF', ['#FFFDF8', 0.5], ['#E9D8CE', 1]);
  return [
    rect(0, 0, width, FLOOR, 0, down(...paper)),
    group(figures, { opacity: 0.34 }),
    ellipse(
      middle,
      600,
      760,
      560,
      radial(
        [
          ['#FFF7D8', 0, 0.62],
          ['#FFF7D8', 0.45, 0.38],
          ['#FFF7D8', 1, 0],
        ],
        0.5,
        0.5,
        0.5,
      ),
    ),
    rect(0, WAINSCOT + 8, width, FLOOR - WAINSCOT - 8, 0, down(...panel)),
    rect(-20, WAINSCOT, width + 40, 16, 8, rail),
    ...panels,
    rect(-20, 978, width + 40, 24, 8, rail),
  ].join('');
}

/** Planks that run towards a point above the window, their joints staggered. */
function floor({ floor: boards }: Theme, width: number, middle: number): Svg {
  const depth = ROOM_HEIGHT - FLOOR + 6;
  const seam = { stroke: darken(boards[1], 0.2), strokeWidth: 3, opacity: 0.42 };
  const gleam = { stroke: lighten(boards[0], 0.6), strokeWidth: 2.4, opacity: 0.5 };
  const joints = [
    [0.14, 0.55],
    [0.32, 0.8],
    [0.05, 0.68],
    [0.42, 0.9],
  ];
  const planks: Svg[] = [];
  const count = Math.ceil((width / 2 + Math.abs(width / 2 - middle)) / 78) + 1;
  for (let i = -count; i <= count; i++) {
    const top = middle + i * 78;
    const bottom = middle + i * 172;
    planks.push(
      path(`M${top} ${FLOOR} L${bottom} ${FLOOR + depth}`, seam),
      path(`M${top + 3} ${FLOOR} L${bottom + 5} ${FLOOR + depth}`, gleam),
    );
    for (const share of joints[(i + 400) % 4]) {
      const y = FLOOR + share * share * depth + 14;
      const along = (y - FLOOR) / depth;
      planks.push(path(`M${top + (bottom - top) * along} ${y} H${top + 78 + (bottom + 94 - top) * along}`, seam));
    }
  }
  return [
    rect(0, FLOOR, width, ROOM_HEIGHT - FLOOR, 0, down(...boards)),
    ...planks,
    rect(0, FLOOR, width, 46, 0, down([colours.plum, 0, 0.26], [colours.plum, 1, 0])),
  ].join('');
}

/** The light that the window throws on the floor. */
const beam = (x: number, colour = '#FFF6CE') =>
  [
    [0, 104, 40, 210],
    [120, 218, 240, 416],
  ]
    .map(([a, b, c, d]) =>
      path(`M${x + a} ${FLOOR + 2} L${x + b} ${FLOOR + 2} L${x + d} ${FLOOR + 390} L${x + c} ${FLOOR + 390}Z`, {
        fill: down([colour, 0, 0.6], [colour, 0.7, 0.28], [colour, 1, 0]),
        filter: blur(3),
      }),
    )
    .join('');

export const rug = (x: number, y: number, w: number, h: number, [rim, ground, middle]: Theme['rug']): Svg =>
  [
    ellipse(x, y + 7, w, h, darken(rim, 0.3)),
    ellipse(x, y, w, h, { fill: rim, filter: soft(6, { light: 0.5, shade: 0.5 }) }),
    ellipse(x, y, w * 0.86, h * 0.84, ground),
    ellipse(x, y, w * 0.8, h * 0.77, { stroke: rim, strokeWidth: 4, dash: '14 11' }),
    ellipse(x, y, w * 0.62, h * 0.58, { fill: middle, opacity: 0.75 }),
    ellipse(x, y, w * 0.5, h * 0.46, { fill: ground, opacity: 0.5 }),
  ].join('');

/** An empty board on the wall: what he learns with finds its place there. */
const board = (x: number, y: number, width: number, wood: Wood): Svg =>
  rect(x, y, width, 15, 7.5, { fill: wood[1], filter: shadow(8, 5, 0.22) }) +
  rect(x, y, width, 15, 7.5, { fill: wood[1], filter: soft(3.4) }) +
  [0.14, 0.86].map((share) => rect(x + width * share - 5, y + 13, 10, 16, 5, wood[2])).join('');

function bunting(width: number, y: number): Svg {
  const flags = ['#F7666F', '#FFC24D', '#3FC6A4', '#5FB3FA', '#9170F2'];
  const sag = 380;
  const parts: Svg[] = [];
  let colour = 0;
  for (let x = -30; x < width; x += sag) {
    parts.push(path(`M${x} ${y} Q${x + sag / 2} ${y + 54} ${x + sag} ${y}`, { stroke: '#C98F62', strokeWidth: 4 }));
    for (let i = 0; i < 6; i++) {
      const t = (i + 0.5) / 6;
      const fx = x + sag * t;
      const fy = y + 108 * t * (1 - t);
      const fill = flags[colour++ % flags.length];
      parts.push(
        path(`M${fx - 19} ${fy} L${fx + 19} ${fy} L${fx} ${fy + 40}Z`, {
          fill,
          stroke: fill,
          strokeWidth: 5,
          filter: soft(3.4),
        }),
      );
    }
  }
  return parts.join('');
}

function door(x: number, wood: Wood): Svg {
  return place(x, FLOOR - 2, [
    rect(-98, -430, 196, 430, 18, { fill: '#FFFDF8', filter: soft(5, { light: 0.4, shade: 0.6 }) }),
    rect(-82, -414, 164, 414, 12, { fill: down(wood[0], wood[1]), filter: soft(6) }),
    rect(-62, -390, 124, 164, 14, { stroke: wood[2], strokeWidth: 5, opacity: 0.5 }),
    rect(-62, -200, 124, 170, 14, { stroke: wood[2], strokeWidth: 5, opacity: 0.5 }),
    circle(58, -206, 11, { fill: '#FFD25E', filter: soft(4) }),
  ]);
}

const doorAt = (stage: Stage) => (stage === 1 ? plans[1].width - 120 : 112);

/** Where the boards hang: left end and height. Items stand on them in `studyItems`. */
export function boardsOf(stage: Stage): { x: number; y: number; width: number }[] {
  const { middle } = plans[stage];
  if (stage === 1) return [{ x: middle + 176, y: 640, width: 176 }];
  return [
    { x: middle - 352, y: 640, width: 186 },
    { x: middle - 352, y: 752, width: 186 },
    { x: middle + 166, y: 640, width: 186 },
    { x: middle + 166, y: 752, width: 186 },
  ];
}

/** The empty room: what was there before anything was bought. */
export function emptyRoom(stage: Stage): Svg {
  const theme = themes[stage];
  const { width, middle } = plans[stage];
  const frame = windowOf(stage);
  return [
    wall(theme, width, middle),
    stage <= 4 ? piece(0, 360, width, 120, bunting(width, 372)) : '',
    floor(theme, width, middle),
    piece(doorAt(stage) - 110, FLOOR - 440, 220, 450, door(doorAt(stage), theme.wood)),
    piece(frame.x - 50, frame.y - 50, frame.w + 100, frame.h + 90, [
      bareWindow(frame, theme.view),
      // In the newborn's room the curtains are a piece of furniture of their own.
      stage === 1 ? '' : curtains(frame, theme.curtain, theme.tie, theme.wood),
    ]),
    ...boardsOf(stage).map(({ x, y, width: length }) =>
      piece(x - 10, y - 10, length + 20, 60, board(x, y, length, theme.wood)),
    ),
    piece(middle - 130, FLOOR, 560, 400, beam(middle - 116, theme.light)),
    stage === 1
      ? ''
      : piece(middle + BED[0] - 140, BED[1] - 120, 280, 100, place(middle + BED[0], BED[1], floorBed(theme.curtain))),
    piece(middle - 320, STANDS_AT - 100, 640, 220, rug(middle, STANDS_AT + 6, 300, 86, theme.rug)),
  ].join('');
}
