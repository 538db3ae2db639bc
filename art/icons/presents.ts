/*
 * Builds little pictures as SVG strings, one function to each key, and draws nothing until an
 * entry is called. An entry joins its shapes in list order, and a later shape paints over an
 * earlier one, so the order decides what lies in front. Coordinates are centred on 0 0, and parts
 * that lean are drawn upright and then handed to turned. The helpers under the table draw the
 * smaller repeated parts; those kept in a const exist only after the module has loaded, so an
 * entry that uses them must not be called before then.
 */
import { emoji } from '#art/kit/emoji';
import { soft } from '#art/kit/light';
import { circle, down, ellipse, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import type { ToneName } from '#art/kit/tones';
import { dark, face, line, paper, steel, timber, turned } from './parts';

/**
 * Made once at load and shared by the bells, the pocket watch and the thimble, so a change of
 * colour here shows in all three.
 */
const gold = down('#FFE28A', '#E9A63A');
/**
 * Fills the pane of rose-on-glass. The white streaks there run out to x -34 and 30, past the
 * pane's sides at -28 and 28, and a clip cuts them off. Pane and clip repeat the same rectangle,
 * so they have to change together or the streaks spill onto the wooden frame.
 */
const glass = down('#EAF7FF', '#A9D8F5');

/** What is given to friends of his own age. */
export const presents = {
  'shoe-laces': () => {
    // Left loop, right loop, and both loose ends in one path. All of them start at 0 -6, where the
    // knot, drawn last, hides the joins. The list is drawn twice, first as wide green bands and
    // then as thin dashes; finishing all the green first keeps one lace from covering the dashes
    // of another where they meet. The steel tips sit near the ends at -28 38 and 28 38 and are
    // mirrored through side, so moving an end means moving its tip.
    const ways = [
      'M0 -6 Q-30 -44 -42 -20 Q-42 6 0 -6',
      'M0 -6 Q30 -44 42 -20 Q42 6 0 -6',
      'M0 -6 Q-8 18 -28 38 M0 -6 Q8 18 28 38',
    ];
    return [
      ...ways.map((d) => line(d, '#94D45F', 9)),
      ...ways.map((d) => path(d, { stroke: '#FFFDF0', strokeWidth: 2.6, dash: '6 7' })),
      ...[-1, 1].map((side) => turned(side * -42, rect(-4, -6, 8, 14, 3, steel), side * 30, 39)),
      rect(-8, -14, 16, 16, 6, { fill: '#74C64F', filter: soft(2.4) }),
    ].join('');
  },
  'bell-hair-tie': () =>
    [
      ellipse(0, -12, 38, 24, { stroke: '#F7666F', strokeWidth: 10 }),
      ellipse(0, -12, 38, 24, { stroke: '#FFC0BB', strokeWidth: 3, dash: '7 9' }),
      jingle(-13, 24, 15),
      jingle(15, 26, 17),
    ].join(''),
  /** Still wet from the day on which it fell. */
  'relay-baton': () =>
    turned(-40, [
      path('M-40 -13 H40 V13 H-40 Q-48 0 -40 -13Z', { fill: face('coral'), filter: soft(5) }),
      ...[-30, -19, 18].map((x) => rect(x, -12, 6, 24, 0, { fill: paper, filter: soft(2) })),
      ellipse(40, 0, 7, 13, face('coral')),
      ellipse(40, 0, 4.4, 9, '#A32C44'),
    ]) + [drop(-24, -8, 1), drop(16, 34, 1.3), drop(33, 8, 0.8)].join(''),
  'rain-boots': () => rainBoot(-17, -4, 'honey') + rainBoot(9, 5, 'honey'),
  'seed-packet': () =>
    turned(-7, [
      rect(-30, -42, 60, 84, 5, { fill: face('leaf'), filter: soft(5) }),
      path('M-30 -30 H30', { stroke: '#FFFDF8', strokeWidth: 3, dash: '5 6' }),
      circle(0, 6, 23, paper),
      path('M-8 -1 Q-8 -10 0 -10 Q9 -10 9 -2 Q9 4 0 7 V12', { stroke: '#F08A2C', strokeWidth: 6 }),
      circle(0, 21, 3.6, '#F08A2C'),
    ]),
  'tally-counter': () =>
    [
      line('M-4 -30 V-40', '#8E80AC', 10),
      rect(-12, -45, 20, 9, 4, { fill: face('coral'), filter: soft(2) }),
      circle(-2, 8, 36, { fill: steel, filter: soft(6) }),
      rect(-27, -7, 50, 25, 5, dark),
      ...[0, 3, 2].map((digit, i) => rect(-24 + i * 15.6, -4, 13.4, 19, 2.6, digit === 0 ? '#FFFDF8' : '#FFF3DF')),
      path('M-20.6 1 H-14 V10 H-20.6Z M-5 1 H1.6 V10 H-5 M-4 5.5 H1.6 M10.6 1 H17 V5.5 H10.6 V10 H17', {
        stroke: '#3D3156',
        strokeWidth: 2.4,
      }),
      circle(38, 8, 6, { stroke: '#B9B2CC', strokeWidth: 4 }),
    ].join(''),
  'cloth-rabbit': () =>
    [
      ...[-1, 1].map((side) =>
        turned(
          side * 10,
          [ellipse(0, -14, 8.5, 20, { fill: face('milk'), filter: soft(3) }), ellipse(0, -12, 4, 13, '#FFC0CC')],
          side * 12,
          -20,
        ),
      ),
      ellipse(0, 22, 25, 22, { fill: face('milk'), filter: soft(5) }),
      circle(0, -10, 22, { fill: face('milk'), filter: soft(5) }),
      circle(-8, -12, 3, '#4B3358'),
      path('M5 -15 L11 -9 M11 -15 L5 -9', { stroke: '#4B3358', strokeWidth: 2.6 }),
      path('M-3 -4 Q0 -1 3 -4', { stroke: '#F7666F', strokeWidth: 2.6 }),
      path('M-12 16 Q0 12 12 22', { stroke: '#B98A6A', strokeWidth: 2.4, dash: '4 4' }),
      ...[
        [12, 22, 6],
        [18, 27, 7],
        [10, 30, 6],
      ].map(([x, y, r]) => circle(x!, y!, r!, { fill: '#FFFFFF', filter: soft(2) })),
    ].join(''),
  'fabric-scraps': () =>
    [
      turned(
        -16,
        rect(-24, -24, 46, 46, 3, { fill: face('sky'), filter: soft(4) }) + dots('#FFFDF8', -16, 3),
        -14,
        -10,
      ),
      turned(
        12,
        rect(-21, -21, 42, 42, 3, { fill: face('honey'), filter: soft(4) }) +
          path('M-21 -8 H21 M-21 7 H21 M-8 -21 V21 M7 -21 V21', { stroke: '#E2762A', strokeWidth: 4, opacity: 0.7 }),
        17,
        -8,
      ),
      turned(
        -5,
        [
          path('M-24 -18 H22 L26 20 Q0 26 -22 18Z', { fill: face('rose'), filter: soft(4) }),
          path('M-18 -12 H17 L20 14 Q0 19 -17 13Z', { stroke: '#FFFDF8', strokeWidth: 2.6, dash: '5 5' }),
        ],
        0,
        20,
      ),
    ].join(''),
  // The tines share their top at y -26 and grow shorter by 0.7 for each unit away from the middle:
  // the one at x 0 is 36 long and ends at y 10, the ones at -24 and 24 are 19.2 long and end at
  // -6.8. The middle one thus stops 3 above the sound hole, whose upper edge is at 13. The dark
  // bar comes last because it has to lie across the tines.
  kalimba: () =>
    [
      path('M-32 -30 Q0 -40 32 -30 L37 34 Q0 46 -37 34Z', { fill: timber, filter: soft(6) }),
      circle(0, 22, 9, '#6F4023'),
      ...[-24, -16, -8, 0, 8, 16, 24].map((x) =>
        rect(x - 2.4, -26, 4.8, 36 - Math.abs(x) * 0.7, 2.4, { fill: steel, filter: soft(1.4) }),
      ),
      rect(-29, -21, 58, 6, 3, { fill: dark, filter: soft(1.6) }),
    ].join(''),
  'tuning-fork': () =>
    [
      turned(24, [line('M0 10 V42', '#B9B2CC', 8), line('M-12 -42 V-6 Q-12 10 0 10 Q12 10 12 -6 V-42', '#C9C2DA', 8)]),
      path('M-18 -38 Q-30 -26 -26 -10 M-28 -44 Q-45 -24 -38 0', { stroke: '#8F6BE8', strokeWidth: 3.4, opacity: 0.8 }),
      path('M42 -20 Q46 -4 36 8', { stroke: '#8F6BE8', strokeWidth: 3.4, opacity: 0.8 }),
    ].join(''),
  'twin-popsicle': () =>
    [
      ...[-13, 13].map((x) => rect(x - 4, 18, 8, 27, 4, { fill: timber, filter: soft(2) })),
      path('M-27 -22 Q-27 -44 -13 -44 Q0 -44 0 -34 Q0 -44 13 -44 Q27 -44 27 -22 V24 H-27Z', {
        fill: down('#FFB3A0', '#F2575F'),
        filter: soft(6),
      }),
      path('M0 -32 V22', { stroke: '#CC3F55', strokeWidth: 3, dash: '4 5' }),
      ...[-14, 12].map((x) => path(`M${x} -30 V4`, { stroke: '#fff', strokeWidth: 4, opacity: 0.5 })),
    ].join(''),
  'soil-bag': () =>
    [
      path('M-30 -18 Q-40 18 -34 36 Q0 46 34 36 Q40 18 30 -18Z', { fill: down('#E9C79A', '#C0925F'), filter: soft(6) }),
      ellipse(0, -18, 31, 12, '#A97C4E'),
      path('M-27 -18 Q-16 -38 -2 -32 Q14 -40 27 -18 Q0 -8 -27 -18Z', {
        fill: down('#7A5138', '#4A2D20'),
        filter: soft(3),
      }),
      emoji('seedling', 0, 14, 34),
    ].join(''),
  'cold-towel': () =>
    [
      path('M-44 -16 Q-44 -28 -32 -28 H30 Q42 -28 42 -16 V26 Q42 34 34 34 H-36 Q-44 34 -44 26Z', {
        fill: face('sky'),
        filter: soft(5),
      }),
      path('M-43 -6 H41 M-43 10 H41', { stroke: '#FFFDF8', strokeWidth: 4, opacity: 0.75 }),
      path('M-44 22 Q0 30 42 22', { stroke: '#2F79D2', strokeWidth: 2.6, opacity: 0.6 }),
      circle(16, 2, 17, paper),
      emoji('snowflake', 16, 2, 25),
    ].join(''),
  'pocket-watch': () =>
    [
      path('M8 -36 Q36 -46 40 -20 Q42 -2 32 6', { stroke: '#E9A63A', strokeWidth: 4, dash: '1 6' }),
      rect(-10, -44, 12, 12, 4, { fill: gold, filter: soft(2) }),
      circle(-4, 6, 36, { fill: gold, filter: soft(6) }),
      circle(-4, 6, 27, { fill: paper, filter: soft(2) }),
      ...[0, 90, 180, 270].map((angle) => turned(angle, rect(-1.6, -23, 3.2, 6, 1, '#8E80AC'), -4, 6)),
      path('M-4 6 V-9 M-4 6 L6 12', { stroke: '#4B3358', strokeWidth: 4 }),
      circle(-4, 6, 3, '#F7666F'),
    ].join(''),
  'rose-on-glass': () =>
    [
      rect(-36, -44, 72, 88, 7, { fill: timber, filter: soft(5) }),
      rect(-28, -36, 56, 72, 3, glass),
      group([path('M-20 34 L30 -30 M-34 20 L14 -40', { stroke: '#fff', strokeWidth: 7, opacity: 0.6 })], {
        clip: inside(rect(-28, -36, 56, 72, 3)),
      }),
      emoji('rose', 0, 0, 66),
    ].join(''),
  'broken-bowl': () =>
    [
      path('M-44 -14 H10 L18 2 L28 -14 H44 Q42 30 16 36 H-16 Q-42 30 -44 -14Z', { fill: face('sky'), filter: soft(6) }),
      path('M-24 -14 L-16 2 L-24 14 L-14 36 M18 2 L10 16 L18 36 M-16 2 L10 16', { stroke: '#FFF1F2', strokeWidth: 5 }),
      path('M-42 -14 H8 M30 -14 H42', { stroke: '#FFFDF8', strokeWidth: 5 }),
      turned(16, path('M-10 -9 H10 L0 9Z', { fill: face('sky'), filter: soft(3) }), 24, -32),
    ].join(''),
  // The paper reaches down to y 8 and the holder begins at y 4, so the two overlap and leave no
  // gap between them. In the red wave, T mirrors the control point before it: -14 -16 turned about
  // -8 -6 gives -2 4, which makes the second half dip where the first rose. Moving the first
  // control point therefore bends both halves.
  napkins: () =>
    [
      rect(-38, 4, 76, 34, 5, { fill: face('mint'), filter: soft(5) }),
      path('M-30 8 L-36 -26 Q-6 -18 0 -34 Q16 -16 36 -28 L30 8Z', { fill: paper, filter: soft(4) }),
      path('M-20 -6 Q-14 -16 -8 -6 T4 -6', { stroke: '#F7666F', strokeWidth: 3 }),
      circle(17, -9, 6, { stroke: '#F0A02C', strokeWidth: 3 }),
      path('M-24 21 H24', { stroke: '#FFFDF8', strokeWidth: 5, opacity: 0.8 }),
    ].join(''),
  'standing-desk': () =>
    [
      line('M-28 -14 V40 M28 -14 V40 M-40 41 H-16 M16 41 H40', '#A79DBE', 6),
      rect(-44, -22, 88, 11, 4, { fill: timber, filter: soft(3) }),
      rect(-12, -44, 34, 22, 3, { fill: face('sky'), filter: soft(2.4) }),
      rect(-34, -33, 15, 11, 3, { fill: face('coral'), filter: soft(2) }),
      path('M-10 12 H10 M0 12 V34 M-9 40 L0 33 L9 40', { stroke: '#8E80AC', strokeWidth: 4 }),
      ellipse(0, 10, 15, 5, { fill: face('honey'), filter: soft(2) }),
    ].join(''),
  // Each row of dents spreads a little wider than the one above, because the sides of the thimble
  // slope outwards. The spacing is 8 in the first row and 10.4 in the fourth, which puts the
  // outermost dents at 16 and 20.8 from the middle. flatMap is needed since a row is itself an
  // array: with a plain map, the final join would write commas between the dents of a row.
  thimble: () =>
    [
      path('M-22 -22 Q-20 -40 0 -40 Q20 -40 22 -22 L31 30 Q0 44 -31 30Z', { fill: gold, filter: soft(6) }),
      ...[-24, -13, -2, 9].flatMap((y, row) =>
        [-2, -1, 0, 1, 2].map((column) => circle(column * (8 + row * 0.8), y + 2, 2.2, '#B9741E')),
      ),
      path('M-29 21 Q0 34 29 21', { stroke: '#FFF6C9', strokeWidth: 5 }),
    ].join(''),
  // Both arms are drawn upright and turned together, so their distance stays the same whatever the
  // angle. At the bottom the left arm ends at x 0 and the right one begins at x 2, which leaves
  // the open tip. At the top they cross, and the dark cap is drawn after them to cover that. The
  // gear stands outside the turned group and so keeps upright.
  tweezers: () =>
    [
      turned(
        32,
        [
          path('M-3 -44 Q-13 -4 -3 42 L0 42 Q-4 0 2 -42Z', { fill: steel, filter: soft(2.4) }),
          path('M3 -44 Q17 -4 5 42 L2 42 Q8 0 -2 -42Z', { fill: steel, filter: soft(2.4) }),
          rect(-6, -46, 12, 10, 4, dark),
        ],
        6,
        -4,
      ),
      emoji('gear', -25, 30, 30),
    ].join(''),
  'two-mugs': () => [emoji('bouquet', 3, -16, 50), mug(-18, 12, 1, 'coral'), mug(25, 20, 0.72, 'sky')].join(''),
  // Paper, roller and body overlap from the top down: the roller covers the paper's lower edge,
  // and the body covers the roller's. Each row of keys is wider than the one above but stays
  // centred. Six keys have five gaps, so 0.6 more for a gap adds 3 to the row, and its start moves
  // left by half of that, 1.5. The first row runs from -25 to 25, the third from -28 to 28.
  // Changing the number of keys or either figure alone pushes the rows off centre.
  typewriter: () =>
    [
      rect(-24, -44, 48, 34, 3, { fill: paper, filter: soft(3) }),
      ...[-36, -28].map((y, i) => rect(-17, y, i ? 22 : 34, 3.4, 1.7, '#C9BDD8')),
      rect(-45, -16, 90, 12, 6, { fill: dark, filter: soft(3) }),
      path('M-34 -6 H34 L44 34 Q44 40 38 40 H-38 Q-44 40 -44 34Z', { fill: face('mint'), filter: soft(5) }),
      ...[7, 18, 29].flatMap((y, row) =>
        Array.from({ length: 6 }, (_, i) => circle(-25 - row * 1.5 + i * (10 + row * 0.6), y, 3.8, '#FFFDF8')),
      ),
    ].join(''),
  'cape-for-two': () =>
    [
      ...[-20, 20].map((x) => circle(x, -18, 23, { fill: face('sky'), filter: soft(5) })),
      path('M-40 -4 Q0 8 40 -4 L45 36 Q0 46 -45 36Z', { fill: face('sky'), filter: soft(5) }),
      ...[-20, 20].map((x) => emoji('smiling-face', x, -16, 31)),
      path('M0 2 V40', { stroke: '#2F79D2', strokeWidth: 3 }),
      ...[12, 26].map((y) => circle(8, y, 3.4, { fill: face('honey'), filter: soft(1.4) })),
    ].join(''),
  'tape-measure': () =>
    [
      path('M4 28 H45 V40 H4Z', { fill: face('honey'), filter: soft(2) }),
      path('M12 29 V34 M20 29 V37 M28 29 V34 M36 29 V37', { stroke: '#8A5230', strokeWidth: 2.4 }),
      circle(-6, 2, 38, { fill: face('honey'), filter: soft(6) }),
      ...[30, 22, 14].map((r) => circle(-6, 2, r, { stroke: '#D98A1E', strokeWidth: 2.4 })),
      circle(-6, 2, 8, { fill: paper, filter: soft(2) }),
    ].join(''),
  'wooden-bridge': () =>
    [
      path('M-45 22 Q0 -26 45 22 L45 34 Q0 -10 -45 34Z', { fill: timber, filter: soft(4) }),
      ...[-34, -17, 0, 17, 34].map((x) => {
        // The height of the deck's upper edge at x. That edge is the curve from -45 22 to 45 22
        // with its control point at 0 -26, and its crown lies halfway to the control point, at y
        // -2, hence the 24. At x 0 this gives -2, at x 34 about 11.7. A new arch in the path needs
        // new numbers here, or the posts float above it or sink into it.
        const foot = 22 - 24 * (1 - (x / 45) ** 2);
        // A post is 26 long but starts only 24 above the deck, so its last 2 units stand in the
        // wood and no gap shows on the slope. The handrail is drawn after the posts to hide their
        // tops: the middle post begins at -26, and the rail there covers -27 to -21.
        return rect(x - 3, foot - 24, 6, 26, 2, { fill: timber, filter: soft(1.8) });
      }),
      line('M-44 0 Q0 -48 44 0', '#C98348', 6),
      path('M-42 42 Q-30 36 -18 42 T6 42 T30 42 T44 40', { stroke: '#4FA6FA', strokeWidth: 4 }),
    ].join(''),
  'paint-roller': () =>
    [
      line('M-36 44 L-6 8', '#C98348', 8),
      line('M-6 8 L0 -4 H38 V-20', '#A79DBE', 5),
      rect(-38, -36, 70, 26, 8, { fill: down('#FFC46B', '#F08A2C'), filter: soft(5) }),
      path('M-30 -10 Q-28 4 -24 -10 M-8 -10 Q-5 0 -2 -10', { fill: '#F08A2C' }),
    ].join(''),
  'paint-bucket': () =>
    [
      path('M-30 -22 Q0 -66 30 -22', { stroke: '#8E80AC', strokeWidth: 4 }),
      path('M-33 -20 H33 L27 36 Q0 46 -27 36Z', { fill: steel, filter: soft(6) }),
      ellipse(0, -20, 33, 11, { fill: '#F08A2C', stroke: '#D8D0E6', strokeWidth: 4 }),
      path('M-24 -13 Q-22 14 -15 12 Q-10 10 -10 -9 Q-6 0 0 -9Z', '#F08A2C'),
      circle(10, 14, 9, face('honey')),
    ].join(''),
  'osmanthus-sprigs': () =>
    [
      line('M-30 42 Q-10 6 -14 -36 M22 42 Q8 10 24 -30', '#8A5230', 4.5),
      ...[
        [-30, 16, 40],
        [2, 22, -40],
        [-32, -16, 30],
        [34, 8, -30],
        [4, -12, 30],
        [38, -22, -20],
      ].map(([x, y, angle]) => turned(angle!, ellipse(0, 0, 7, 15, { fill: face('leaf'), filter: soft(2.4) }), x!, y!)),
      ...[
        [-18, 8],
        [-10, 2],
        [-16, -6],
        [-12, -20],
        [-20, -26],
        [-10, -32],
        [14, 14],
        [20, 6],
        [14, -2],
        [22, -14],
        [28, -22],
        [20, -28],
      ].map(([x, y]) => circle(x!, y!, 5, { fill: '#FFC84A', filter: soft(1.6) }) + circle(x!, y!, 1.6, '#E2762A')),
    ].join(''),
  'book-lamp': () =>
    [
      emoji('open-book', -2, 14, 80),
      path('M30 10 Q44 -30 12 -36', { stroke: '#8E80AC', strokeWidth: 4.5 }),
      path('M8 -30 L-30 14 H14Z', { fill: '#FFE28A', opacity: 0.55 }),
      turned(-40, path('M-11 8 Q-9 -9 0 -9 Q9 -9 11 8Z', { fill: face('coral'), filter: soft(2.6) }), 9, -35),
      rect(25, 6, 11, 14, 3, { fill: dark, filter: soft(2) }),
    ].join(''),
  'potted-rose': () =>
    [
      emoji('rose', 0, -15, 62),
      path('M-24 10 H24 L18 42 H-18Z', { fill: down('#F2A27A', '#C96442'), filter: soft(5) }),
      rect(-28, 4, 56, 12, 4, { fill: down('#F7B08C', '#D9774F'), filter: soft(3) }),
    ].join(''),
  'white-teapot': () =>
    [
      path('M26 -6 Q50 -12 44 14 Q38 28 24 26', { stroke: '#C9BDD8', strokeWidth: 8 }),
      path('M-20 22 Q-42 16 -36 -4 Q-36 -14 -45 -16 L-40 -22 Q-24 -20 -24 -2 Q-22 4 -14 4Z', {
        fill: paper,
        filter: soft(4),
      }),
      ellipse(2, 12, 32, 28, { fill: paper, filter: soft(6) }),
      ellipse(2, -13, 18, 7, { fill: paper, filter: soft(3) }),
      circle(2, -24, 6, { fill: face('sky'), filter: soft(2) }),
      path('M-26 8 Q2 20 30 8', { stroke: '#4FA6FA', strokeWidth: 3 }),
    ].join(''),
  'white-sneaker': () =>
    [
      path('M-42 -22 Q-34 -12 -22 -24 Q-8 -8 8 0 Q38 6 43 18 V26 H-42Z', { fill: paper, filter: soft(6) }),
      path('M-44 22 H45 Q46 38 34 38 H-36 Q-45 38 -44 22Z', { fill: down('#F1ECF8', '#C2B7D4'), filter: soft(3) }),
      path('M-14 -16 L-22 -8 M-5 -9 L-13 -1 M4 -3 L-4 5', { stroke: '#8FC6F5', strokeWidth: 4 }),
      path('M-38 4 Q-20 18 16 14', { stroke: '#8FC6F5', strokeWidth: 4 }),
    ].join(''),
  'white-roll': () =>
    [
      path('M-34 36 H45 V24 H0Z', { fill: paper, filter: soft(3) }),
      rect(-40, -36, 62, 72, 22, { fill: paper, filter: soft(6) }),
      ellipse(-6, -24, 30, 14, { fill: down('#FFFFFF', '#E4DBF0'), filter: soft(2.4) }),
      path('M-6 -24 q5 -4 9 0 q1 6 -10 6 q-14 -2 -10 -9 q8 -8 22 -3 q9 6 -2 11', {
        stroke: '#B9ACCB',
        strokeWidth: 2.6,
      }),
    ].join(''),
} satisfies Record<string, () => Svg>;

/**
 * The slit is measured in parts of r, so it fits a bell of any size, while its line stays 3 wide.
 * For the bell at -13 24 with r 15, the cross line runs from x -22 to -4 at y 26.25, and the short
 * line goes down from there to y 34.5.
 */
const jingle = (x: number, y: number, r: number): Svg =>
  circle(x, y, r, { fill: gold, filter: soft(4) }) +
  path(`M${x - r * 0.6} ${y + r * 0.15} H${x + r * 0.6} M${x} ${y + r * 0.15} V${y + r * 0.7}`, {
    stroke: '#A9631A',
    strokeWidth: 3,
  });

/**
 * Drawn about its own origin, with the tip at y -10 and a half circle of radius 7 below that
 * reaches y 12; x and y therefore name a point inside the drop and not its tip. relay-baton adds
 * the drops after the turned group, so they hang straight while the baton leans.
 */
const drop = (x: number, y: number, scale: number): Svg =>
  place(x, y, path('M0 -10 Q8 0 7 5 A7 7 0 0 1 -7 5 Q-8 0 0 -10Z', { fill: face('sky'), filter: soft(2) }), { scale });

/**
 * The toe points to the right for either boot, and the pair is the same shape drawn twice, the
 * second standing in front of the first. Sole and cuff are laid over the body to cover its edges:
 * the cuff spans y - 40 to y - 32 across the top edge at y - 38, and the sole starts 4 above the
 * lower edge. The tone colours only the body.
 */
const rainBoot = (x: number, y: number, tone: ToneName): Svg =>
  path(
    `M${x - 14} ${y - 38} H${x + 10} V${y + 4} Q${x + 12} ${y + 12} ${x + 26} ${y + 16} Q${x + 34} ${y + 20} ${x + 32} ${y + 34} H${x - 16} Q${x - 18} 0 ${x - 14} ${y - 38}Z`,
    { fill: face(tone), filter: soft(5) },
  ) +
  rect(x - 17, y + 30, 50, 7, 3, '#E2762A') +
  rect(x - 16, y - 40, 28, 8, 4, { fill: face('milk'), filter: soft(1.8) });

/**
 * x and y are the middle of the body, without the handle. The handle is dark blue for the tone sky
 * and red for any other, so a further tone needs its own colour here if red does not suit it.
 */
function mug(x: number, y: number, scale: number, tone: ToneName): Svg {
  // At a scale of 0.72 the body is 28.8 wide and 30.24 high. The handle's curve and line width
  // take the same scale, so a small mug keeps its proportions; only the soft(4) filter stays as it
  // is.
  const [w, h] = [40 * scale, 42 * scale];
  // Turns the handle away from the middle of the picture, so that two mugs side by side do not
  // push their handles into each other. An x of 0 counts as right.
  const side = x < 0 ? -1 : 1;
  // The handle comes first so that the body hides its inner edge. It leaves the side a quarter of
  // the height above the middle, swings out by 12 and back by 13 times the scale, and so ends just
  // inside the body. At scale 1 it starts 10.5 above the middle and ends 11.34 below it.
  return [
    path(
      `M${x + (side * w) / 2} ${y - h * 0.25} q${side * 14 * scale} 0 ${side * 12 * scale} ${h * 0.3} q0 ${h * 0.25} ${-side * 13 * scale} ${h * 0.22}`,
      {
        stroke: tone === 'sky' ? '#2F79D2' : '#CC3F55',
        strokeWidth: 6 * scale,
      },
    ),
    rect(x - w / 2, y - h / 2, w, h, 7 * scale, { fill: face(tone), filter: soft(4) }),
  ].join('');
}

/** Nine of them, `gap` apart from a corner on. */
const dots = (fill: string, from: number, radius: number): Svg =>
  [0, 1, 2]
    .flatMap((row) => [0, 1, 2].map((column) => circle(from + column * 15, from + row * 15, radius, fill)))
    .join('');
