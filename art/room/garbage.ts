/*
 * Builds small pieces of litter as SVG strings and lists them under the numbers 1 to 8, four for
 * each. The makers draw around x 0 with the floor at y 0 and hand their shapes to lying, which
 * lays a blurred ellipse beneath them, a fifth as high as it is wide. The whole table is put
 * together when the module loads, so the makers run once for each entry and a reader gets finished
 * drawings.
 */
import { icon } from '#art/kit/icon';
import { blur, soft } from '#art/kit/light';
import { circle, ellipse, path, place, rect, type Svg } from '#art/kit/svg';
import { colours, darken, lighten } from '#art/kit/tones';

/** A piece of garbage lies flat on the floor: its shadow is small and close. */
const lying = (width: number, content: Svg | readonly Svg[]): Svg =>
  ellipse(0, 3, width, width * 0.2, { fill: colours.plum, opacity: 0.28, filter: blur(3) }) +
  (typeof content === 'string' ? content : content.join(''));

/**
 * The print goes between the paper and the creases, so that the folds run across the writing. The
 * outline in the paper's own colour widens the ball by 2.5 all round.
 */
const crumpled = (fill = '#FFFDF8', print = ''): Svg =>
  lying(26, [
    path('M-22 -14 L-14 -32 L4 -37 L20 -28 L24 -10 L12 1 L-12 2Z', {
      fill,
      stroke: fill,
      strokeWidth: 5,
      filter: soft(4, { light: 0.4 }),
    }),
    print,
    path('M-14 -30 L-2 -18 L18 -26 M-2 -18 L-8 0 M-2 -18 L12 -4', { stroke: darken(fill, 0.2), strokeWidth: 3 }),
  ]);

const sock = (fill: string): Svg =>
  lying(26, [
    path('M-8 -40 H10 V-16 Q10 -10 18 -8 Q28 -4 24 3 Q22 6 12 5 L-6 2 Q-12 0 -10 -10Z', { fill, filter: soft(4) }),
    path('M-8 -34 H10 M-8 -27 H10', { stroke: lighten(fill, 0.6), strokeWidth: 4 }),
  ]);

/**
 * Each crumb is x, y and radius. Together they reach from -24 to 25, which the shadow of 26 just
 * covers; a wider scatter needs a wider shadow.
 */
const crumbs = (fill: string): Svg =>
  lying(
    26,
    [
      [-18, -3, 6],
      [-8, -8, 8],
      [4, -4, 7],
      [14, -8, 5],
      [21, -2, 4],
      [-2, 1, 5],
    ].map(([x, y, r]) => circle(x, y, r, { fill, filter: soft(2.4) })),
  );

/**
 * Shadow and lift follow the size: at 50 the shadow reaches 22 to each side and the icon is placed
 * 18 above the floor. The rotation turns the icon alone, never the shadow.
 */
const thing = (name: string, size = 50, rotate = 0): Svg =>
  lying(size * 0.44, icon(name, 0, -size * 0.36, size, { rotate, flat: true }));

/**
 * Drawn lying along the x axis, then tilted as a whole. Body, neck and cap overlap by 2 and 1 so
 * that no gap opens between them, and they span -32 to 32, the same reach as the shadow.
 */
const bottle = (fill: string): Svg =>
  lying(
    32,
    place(
      0,
      -12,
      [
        rect(-32, -12, 46, 24, 10, { fill, opacity: 0.9, filter: soft(4) }),
        rect(12, -7, 12, 14, 4, { fill: lighten(fill, 0.3), filter: soft(2.4) }),
        rect(23, -9, 9, 18, 4, { fill: '#4FA6FA', filter: soft(2.4) }),
        rect(-22, -12, 18, 24, 3, { fill: '#fff', opacity: 0.55 }),
      ],
      { rotate: -8 },
    ),
  );

/**
 * The plug and the round end are painted last because they hide the two open ends of the line, at
 * 28 and -28.
 */
const cable = (fill: string): Svg =>
  lying(30, [
    path('M-28 -4 C-30 -28 8 -32 10 -14 C12 0 -16 2 -14 -10 C-12 -24 26 -26 28 -6', { stroke: fill, strokeWidth: 5 }),
    rect(22, -10, 12, 14, 4, { fill: darken(fill, 0.15), filter: soft(2) }),
    circle(-28, -3, 6, { fill: darken(fill, 0.15), filter: soft(2) }),
  ]);

/**
 * The twisted ends meet the middle part exactly at -20 and 20. The stroke in the same colour runs
 * over those seams.
 */
const wrapper = (fill: string): Svg =>
  lying(30, [
    path('M-20 -20 H20 V2 H-20Z M-20 -18 L-32 -24 V4 L-20 0Z M20 -18 L32 -24 V4 L20 0Z', {
      fill,
      stroke: fill,
      strokeWidth: 4,
      filter: soft(4),
    }),
    path('M-12 -16 l6 14 M0 -18 l6 18 M10 -16 l5 12', { stroke: lighten(fill, 0.5), strokeWidth: 4 }),
  ]);

const dummy: Svg = lying(24, [
  ellipse(0, -14, 22, 14, { fill: '#FF9FB4', filter: soft(4) }),
  circle(0, -18, 9, { fill: '#FFE3C2', filter: soft(3) }),
  circle(0, -30, 9, { stroke: '#5FB3FA', strokeWidth: 5 }),
]);

/**
 * Each note turns about its own centre, written out as the last two numbers of the rotation: the
 * first spans -24 to 4 and -26 to 2, hence -10 and -12. Moving a note means changing these as
 * well.
 */
const stickyNotes: Svg = lying(28, [
  rect(-24, -26, 28, 28, 3, { fill: '#FFE08A', transform: 'rotate(-12 -10 -12)', filter: soft(3) }),
  rect(-2, -24, 28, 28, 3, { fill: '#FFB9C8', transform: 'rotate(10 12 -10)', filter: soft(3) }),
  path('M-18 -16 l16 -4 M-16 -9 l14 -3', { stroke: '#C99A4A', strokeWidth: 2.6 }),
]);

/** What lies about at each age, in the order of its numbers. */
export const garbage: Record<number, readonly Svg[]> = {
  1: [dummy, thing('teddy-bear', 54, -20), crumpled(), thing('baby-bottle', 52, 60)],
  2: [thing('puzzle-piece', 46), crumbs('#D9A05C'), thing('crayon', 46, 20), sock('#5FB3FA')],
  3: [thing('small-airplane', 50, 12), crumpled('#8FD8C4'), wrapper('#F7666F'), thing('puzzle-piece', 44, 40)],
  4: [
    crumpled('#FFFDF8', path('M-10 -24 l12 -3 M-12 -12 l18 -4', { stroke: '#9CC0E8', strokeWidth: 3 })),
    crumbs('#C98F62'),
    thing('banana', 52),
    lying(16, circle(0, -14, 15, { fill: '#9170F2', filter: soft(4) })),
  ],
  5: [
    thing('open-book', 52, -14),
    thing('beverage-box', 52, 70),
    sock('#FFC24D'),
    lying(14, circle(0, -13, 14, { fill: '#FFFDF8', filter: soft(4) })),
  ],
  6: [
    cable('#4A4560'),
    wrapper('#FFC24D'),
    thing('running-shirt', 56, -12),
    crumpled('#FFF6DA', path('M-8 -25 l10 -3 M-10 -13 l16 -4', { stroke: '#D9A05C', strokeWidth: 3 })),
  ],
  7: [thing('pen', 46, 50), thing('cup-with-straw', 50, 80), crumpled(), stickyNotes],
  8: [thing('package', 58), cable('#7D6A86'), bottle('#BFE6FF'), thing('scroll', 52, 30)],
};
