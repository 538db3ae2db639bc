/*
 * Draws nursery furniture as SVG strings: a piece takes a level, written for 1 to 5, and joins a
 * list of fragments into one string. The level indexes small tables with level - 1 and switches
 * extra parts on, with an empty string for a part that is not there yet. Later fragments paint
 * over earlier ones, so the order of a list is the depth of the drawing, from back to front.
 * Pieces that stand have the floor at y 0 and grow towards negative y, while the photo wall
 * spreads around its own centre. The low table takes no level and is built once, when the module
 * loads.
 */
import { icon } from '#art/kit/icon';
import { shadow, soft, softLine } from '#art/kit/light';
import { circle, down, ellipse, group, path, place, rect, type Svg } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';
import { star } from '../patterns';
import { rug, windowOf } from '../shell';
import { curtains } from '../window';
import { woods } from '../woods';
import {
  cushion,
  dots,
  type Furniture,
  fairyLights,
  finish,
  GOLD,
  goldStar,
  niche,
  plank,
  scattered,
  sparkles,
  standing,
  things,
} from './joinery';

/**
 * Shared by the cot, one ball of the rocker and the frames of the photo wall; the curtains and the
 * play mat spell the same colour out, so a change here does not reach them.
 */
const PINK = '#FF9FB4';

/** The cot of the newborn: bars in front of a made bed. */
export const cot: Furniture = (level) => {
  const { body, accent, knob } = finish(level, PINK);
  // Takes the centre of the bar and its two end heights, and turns them into the corner, width and
  // height that plank wants.
  const bar = (x: number, from: number, to: number, shade = body[0]) =>
    plank(x - 5, from, 10, to - from, shade, 5, 2.6);
  // Eleven bars 23.4 apart run from -117 to 117, so the row is symmetric about the middle. Leaving
  // out the shade passes undefined on, and bar then falls back to body[0].
  const bars = (from: number, to: number, shade?: string) =>
    Array.from({ length: 11 }, (_, i) => bar(-117 + i * 23.4, from, to, shade)).join('');
  const quilt = 'M-54 -116 C-8 -136 82 -136 128 -118 L128 -50 L-54 -50Z';
  // The cot is built in layers: the back bars and rail, then the mattress, pillow and quilt, then
  // the front bars, rails and posts. Moving the second bars call above the quilt would put the
  // bedding in front of the cot.
  return [
    standing(166),
    level >= 4 ? mobile(0, -262, level) : '',
    rect(-141, -158, 282, 112, 10, { fill: darken(body[1], 0.2), opacity: 0.35 }),
    bars(-176, -44, body[1]),
    plank(-141, -184, 282, 16, body[1]),
    rect(-137, -102, 274, 54, 18, { fill: '#FFFDF8', filter: soft(5, { light: 0.4, shade: 0.7 }) }),
    group(cushion(-124, -132, 84, 46, level > 1 ? '#FFE9EC' : '#F4E8DA'), { transform: 'rotate(-6 -82 -110)' }),
    path(quilt, { fill: accent, filter: soft(7) }),
    level >= 2 ? dots(-44, -108, 150, 44, '#FFFFFF') : '',
    level >= 3 ? scattered('cherry-blossom', 22, [0, -88], [46, -100], [88, -84], [24, -66], [70, -64]) : '',
    level >= 3 ? icon('rabbit-face', -84, -140, 58) : '',
    bars(-122, -28),
    plank(-143, -136, 286, 20, body[0]),
    plank(-143, -50, 286, 24, body[1], 10),
    ...[-139, 139].map(
      (x) =>
        plank(x - 12, -204, 24, 202, body[0], 12, 5) +
        (level > 1 ? circle(x, -206, 15, { fill: knob, filter: soft(4) }) : ''),
    ),
    level === 5
      ? [-96, -48, 0, 48, 96].map((x) => goldStar(x, -126, 8)).join('') + sparkles([-150, -250, 10], [152, -236, 12])
      : '',
  ].join('');
};

/** Moon, stars and clouds over the cot. */
function mobile(x: number, y: number, level: number): Svg {
  // The length says how far an icon hangs below the disc. Its thread ends 30% of the icon's size
  // short of that: the first star has length 40 and size 36, so the thread stops at 29.2 and the
  // icon is placed at 44.
  const hanging: [dx: number, name: string, length: number, size: number][] = [
    [-78, 'star', 40, 36],
    [-28, 'crescent-moon', 64, 38],
    [26, 'cloud', 44, 42],
    [78, 'star', 38, 34],
  ];
  // Everything inside is measured from the hub of the disc. The arm starts at y 262, which cancels
  // the -262 the cot passes, so its foot meets the floor; a change to one of the two numbers needs
  // the same change to the other.
  return place(x, y, [
    path('M150 262 C166 120 150 -30 60 -36 Q0 -40 0 -6', {
      stroke: woods.oak[1],
      strokeWidth: 11,
      filter: softLine(3),
    }),
    ellipse(0, 0, 96, 11, { fill: level === 5 ? GOLD : woods.oak[0], filter: soft(4) }),
    ...hanging.map(
      ([dx, name, length, size]) =>
        path(`M${dx} 2 V${length - size * 0.3}`, { stroke: '#D9A877', strokeWidth: 2.6 }) +
        icon(name, dx, length + 4, size),
    ),
  ]);
}

/** Hang on the window, so they are drawn from its upper left corner. */
export const nurseryCurtains: Furniture = (level) => {
  const { w, h } = windowOf(1);
  const frame = { x: 0, y: 0, w, h };
  const colour = ['#F3E7D8', '#FFE1E6', '#FFC6D2', '#FFB0C2', '#FF9FB4'][level - 1];
  const wood = level < 3 ? woods.pine : level === 5 ? ([GOLD, '#F2B53C', '#D9902A'] as const) : woods.birch;
  // The lower edge runs back from right to left in six scallops, each a sixth of w + 80 wide, so
  // they end exactly at the left side, x -40. With w 200 each is about 46.7 wide. The control
  // point lies 26 down, which makes a quadratic curve sag by 13.
  const pelmet = `M-40 -30 H${w + 40} V6 ${Array.from({ length: 6 }, () => `q${-(w + 80) / 12} 26 ${-(w + 80) / 6} 0`).join(' ')}Z`;
  return [
    curtains(frame, colour, level === 1 ? '#E0CDB6' : level === 5 ? GOLD : '#FFFDF8', wood),
    level >= 3 ? path(pelmet, { fill: lighten(colour, 0.35), filter: soft(5) }) : '',
    level >= 4
      ? Array.from({ length: 6 }, (_, i) =>
          icon('cherry-blossom', -14 + (i * (w + 28)) / 5, -8, 24, { flat: true }),
        ).join('')
      : '',
    level === 5 ? fairyLights(-40, 8, w + 80, 14) + sparkles([-30, 120, 9], [w + 34, 90, 11]) : '',
  ].join('');
};

/** Lies on the floor under the child. */
export const playMat: Furniture = (level) => {
  const tiles = ['#FFB9A8', '#FFE08A', '#A8E6D2', '#B5DBFF'];
  // Each case draws its own rug and hands the same width and height on to edge, so that the motifs
  // follow the rim of that rug. There is no default branch: a further level needs a case of its
  // own.
  switch (level) {
    case 1:
      return rug(0, 0, 312, 92, ['#FFC8A6', '#FFF6E9', '#FFE2C6']);
    case 2:
      return (
        rug(0, 0, 318, 94, ['#FFD27A', '#FFFAEC', '#FFEBB8']) + edge(318, 94, (x, y) => circle(x, y, 7, '#FFB58E'))
      );
    case 3:
      return (
        rug(0, 0, 324, 96, ['#8FD8C4', '#FFFDF6', '#D6F3E9']) + edge(324, 96, (x, y, i) => star(x, y, 9, tiles[i % 4]))
      );
    case 4:
      return (
        rug(0, 0, 330, 98, ['#FF9FB4', '#FFF8F4', '#FFE0E6']) +
        edge(330, 98, (x, y, i) =>
          icon(['hatching-chick', 'rabbit-face', 'bear', 'frog'][i % 4], x, y - 5, 34, { flat: true }),
        )
      );
    case 5:
      return (
        ellipse(0, 8, 340, 104, '#D9902A') +
        ellipse(0, 0, 340, 102, { fill: GOLD, filter: soft(5, { light: 0.5, shade: 0.5 }) }) +
        rug(0, -2, 322, 94, ['#FF8FA8', '#FFFBF6', '#FFE3D2']) +
        edge(322, 94, (x, y, i) =>
          icon(['unicorn', 'star', 'rainbow', 'crescent-moon'][i % 4], x, y - 5, 36, { flat: true }),
        )
      );
  }
};

/**
 * Calls draw for twelve points on an ellipse and joins the results; the index lets the caller
 * cycle through colours or icons, and lists of four come out even, three rounds in twelve. As a
 * const below playMat it exists only once the module has loaded this far, so playMat must not be
 * called earlier.
 */
const edge = (w: number, h: number, draw: (x: number, y: number, i: number) => Svg): Svg =>
  Array.from({ length: 12 }, (_, i) => {
    // The half step keeps the motifs off the axes: they sit at 15, 45, 75 degrees and so on. For a
    // rug of 318 by 94 the first lands at about x 227, y 17.5.
    const angle = ((i + 0.5) / 12) * 2 * Math.PI;
    return draw(Math.cos(angle) * w * 0.74, Math.sin(angle) * h * 0.72, i);
  }).join('');

/** More boards and more friends with every level. */
export const toyShelf: Furniture = (level) => {
  const look = finish(level, '#7DC3E8');
  const { body } = look;
  const rows = [1, 2, 2, 3, 3][level - 1];
  // Each row takes 82, a niche of 70 and a gap of 12, and 30 is left for the top and bottom: 112,
  // 194 or 276 in all.
  const height = 30 + rows * 82;
  // One list for each row, counted from the top, as name, x and size. A size of 0 marks an entry
  // that is filtered out before drawing.
  const friends: [string, number, number][][] = [
    [
      ['teddy-bear', -42, 60],
      ['balloon', 0, 0],
      ['baby-bottle', 34, 46],
    ],
    [
      ['hatching-chick', -44, 46],
      ['nesting-dolls', 4, 50],
      ['rabbit-face', 48, 46],
    ],
    [
      ['elephant', -38, 58],
      ['rocking-horse', 0, 0],
      ['carousel-horse', 38, 60],
    ],
  ];
  return [
    standing(92),
    plank(-84, -height, 168, height - 4, body[1], 18, 7),
    ...Array.from({ length: rows }, (_, row) => {
      // Counts down from the top of the shelf. With two rows the niches start at -178 and -96, and
      // whatever the number of rows the lowest one ends at -26.
      const y = -height + 16 + row * 82;
      // The empty entries go first and the cut comes after, so level 1 gets one real toy, the
      // teddy bear. From level 2 on the limit of 3 cuts nothing.
      const shown = friends[row].filter(([, , size]) => size).slice(0, level === 1 ? 1 : 3);
      return niche(-70, y, 140, 70, look) + things(y + 70, ...shown);
    }),
    plank(-92, -height - 10, 184, 20, body[0], 10),
    level >= 2 ? things(-height - 10, ['potted-plant', 52, 46]) : '',
    level >= 4 ? things(-height - 10, ['musical-keyboard', -24, 54]) + fairyLights(-84, -height + 6, 168, 8) : '',
    level === 5 ? goldStar(-78, -height - 12, 13) + goldStar(80, -height - 12, 13) : '',
  ].join('');
};

/** A chair to be rocked in. */
export const rocker: Furniture = (level) => {
  const { body, accent, knob } = finish(level, '#8FD8C4');
  // The hood of level 3 comes before the back so that it stays behind it, and the armrests come
  // after the cushions. The three balls of level 4 top out at -155, right under the arc, whose
  // middle is at -160.
  return [
    standing(88),
    path('M-92 -22 Q0 30 92 -22', { stroke: body[2], strokeWidth: 13, filter: softLine(3) }),
    ...[-44, 44].map((x) => plank(x - 7, -62, 14, 58, body[1], 6)),
    level >= 3 ? path('M-66 -150 C-96 -232 96 -232 66 -150 Q0 -196 -66 -150Z', { fill: accent, filter: soft(6) }) : '',
    plank(-58, -176, 116, 112, body[1], 42, 6),
    cushion(-46, -164, 92, 94, level === 1 ? '#F2E4D0' : lighten(accent, 0.45)),
    cushion(-64, -92, 128, 40, level === 1 ? '#E4D2BC' : accent),
    ...[-70, 70].map((x) => plank(x - 9, -112, 18, 46, body[0], 9)),
    level >= 2 ? icon('teddy-bear', 0, -112, 50) : '',
    level >= 4
      ? path('M-66 -142 Q0 -178 66 -142', { stroke: knob, strokeWidth: 8, filter: softLine(2.4) }) +
        [-26, 0, 26].map((x, i) => circle(x, -146, 9, { fill: [GOLD, PINK, '#93D6FF'][i], filter: soft(2.6) })).join('')
      : '',
    level === 5 ? goldStar(0, -214, 15) + sparkles([-84, -190, 9], [86, -200, 11]) : '',
  ].join('');
};

/** The print of both feet, the first picture of all. */
export function soles(x: number, y: number): Svg {
  const pink = '#FF9F97';
  // Offset and radius of each toe, from the smallest to the big one on the right. This is one
  // foot; the other is its mirror image.
  const toes = [
    [-9, -8, 1.9],
    [-5.6, -11.6, 2],
    [-1.4, -13.8, 2.2],
    [3.4, -14.5, 2.4],
    [9.2, -12.8, 3.6],
  ];
  // The side both moves and mirrors the foot. For -1 it keeps its shape and its big toe lands at x
  // - 4.8; for 1 it is flipped and the toe lands at x + 4.8, so both big toes point inwards.
  return [-1, 1]
    .map((side) =>
      place(
        x + side * 14,
        y,
        [
          path('M-9 -2 C-9 -10 9 -10 9.6 -2 C10 6 6.4 9 6.8 14 C7 23 -6.4 23 -6.8 14 C-6.4 7 -9 6 -9 -2Z', pink),
          ...toes.map(([dx, dy, r]) => circle(dx, dy, r, pink)),
        ],
        { scaleX: -side, scaleY: 1 },
      ),
    )
    .join('');
}

/** The first year in pictures: one frame more, and more, until they make a heart. */
export const photoWall: Furniture = (level) => {
  // Here x and y are the centre of a frame, not its corner. The order is the order of appearance,
  // because a level shows the first few entries.
  const pictures: [x: number, y: number, w: number, h: number, name: string, ground: string][] = [
    [0, 0, 86, 100, 'soles', '#FFF0F0'],
    [-84, 24, 66, 66, 'baby-bottle', '#EAF6FF'],
    [84, 20, 66, 72, 'birthday-cake', '#FFF6DA'],
    [-58, -92, 64, 58, 'rainbow', '#EAF8FF'],
    [48, -96, 74, 62, 'baby-chick', '#F0FADB'],
    [-44, 108, 62, 58, 'red-heart', '#FFEDF1'],
    [42, 108, 62, 58, 'duck', '#E4FAF1'],
  ];
  const count = [1, 2, 3, 5, 7][level - 1];
  // Needs at least two entries: from level 3 on the frames alternate between them by index, while
  // below that only the second is used.
  const wood = level === 5 ? [GOLD, '#F2B53C'] : level >= 3 ? ['#FFFDF8', PINK] : woods.oak;
  // The name soles is no icon but a call to the function above, which draws at a fixed size; icons
  // take 56% of the shorter side, 36.96 for a 66 by 66 frame. The shadow sits on the group, so a
  // frame and its picture cast a single one.
  return [
    ...pictures
      .slice(0, count)
      .map(([x, y, w, h, name, ground], i) =>
        group(
          [
            rect(x - w / 2, y - h / 2, w, h, 12, { fill: level >= 3 ? wood[i % 2] : wood[1], filter: soft(4) }),
            rect(x - w / 2 + 8, y - h / 2 + 8, w - 16, h - 16, 7, ground),
            name === 'soles' ? soles(x, y) : icon(name, x, y, Math.min(w, h) * 0.56, { flat: true }),
          ],
          { filter: shadow(5, 4, 0.22) },
        ),
      ),
    level >= 4 ? fairyLights(-124, -140, 248, 10) : '',
    level === 5 ? sparkles([-128, 70, 10], [128, 84, 12]) : '',
  ].join('');
};

/** Always there: low enough for somebody who crawls. */
export const lowTable: Svg = [
  standing(92),
  ...[-66, 66].map((x) => plank(x - 9, -50, 18, 50, woods.oak[1], 8)),
  plank(-92, -66, 184, 26, woods.birch[0], 13, 5),
  rect(-80, -44, 160, 6, 3, down(darken(woods.birch[2], 0.1), woods.birch[2])),
].join('');
