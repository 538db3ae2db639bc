/*
 * Draws the larger pieces for pastimes and rest, from piano to balcony, and a dustbin with its
 * plates. Nearly all are functions from a level to a string of SVG, with 0, 0 on the floor in the
 * middle and heights negative. Higher levels keep what `level >= n` has added and put more on top,
 * while colours are picked from lists of five by `level - 1`. The order of the strings is the
 * order of painting, so moving an entry changes what hides what. Nothing is stored or random, so
 * the same level gives the same picture.
 */
import { icon } from '#art/kit/icon';
import { soft, softLine } from '#art/kit/light';
import { circle, down, ellipse, path, place, rect, type Svg } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';
import {
  cushion,
  drawer,
  type Furniture,
  fairyLights,
  finish,
  GOLD,
  glow,
  goldStar,
  type Level,
  pane,
  plank,
  sparkles,
  standing,
  things,
} from './joinery';

const STEEL = '#C4C8DC';

export const piano: Furniture = (level) => {
  // Each row is a light and a dark tone for one level. `as const` keeps the rows as pairs, which
  // lets `wood` be spread into `down` as two arguments.
  const wood = (
    [
      ['#E6C79A', '#C29A66'],
      ['#C98A68', '#9A5B46'],
      ['#FFFDF8', '#E9DCCD'],
      ['#8F74E8', '#6A4BCB'],
      ['#5A4560', '#3F2F4A'],
    ] as const
  )[level - 1];
  return [
    standing(134),
    rect(-120, -212, 240, 208, 18, { fill: down(...wood), filter: soft(8) }),
    plank(-128, -224, 256, 24, wood[0], 12, 4),
    rect(-104, -188, 208, 64, 12, { fill: darken(wood[1], 0.08), filter: soft(4, { light: 0.3 }) }),
    rect(-34, -182, 68, 46, 6, { fill: '#FFFDF6', filter: soft(2, { light: 0.2, shade: 0.5 }) }),
    ...[-170, -160, -150].map((y) => path(`M-26 ${y} h52`, { stroke: '#D9BFB0', strokeWidth: 2 })),
    plank(-130, -114, 260, 34, wood[0], 10, 4),
    rect(-116, -110, 232, 24, 5, '#FFFDF8'),
    ...Array.from({ length: 14 }, (_, i) => rect(-100 + i * 15.5, -110, 1.6, 24, 0, '#D9C3B4')),
    ...[0, 1, 3, 4, 5, 7, 8, 10, 11, 12].map((i) => rect(-105 + i * 15.5, -110, 9, 14, 3, '#5B3A4C')),
    ...[-112, 112].map((x) => plank(x - 12, -82, 24, 80, wood[0], 10, 4)),
    level >= 2
      ? cushion(-46, -42, 92, 26, '#F7866F') + [-36, 26].map((x) => plank(x, -22, 10, 22, wood[1], 4, 2)).join('')
      : '',
    level >= 3 ? things(-224, ['potted-plant', -86, 52]) : '',
    level >= 4 ? things(-224, ['trophy', 84, 52], ['violin', 10, 56]) : '',
    level === 5
      ? goldStar(0, -156, 13) +
        [-112, 112].map((x) => circle(x, -98, 8, { fill: GOLD, filter: soft(2) })).join('') +
        sparkles([-126, -250, 11], [130, -240, 12])
      : '',
  ].join('');
};

export const hoop: Furniture = (level) => {
  // Only the accent is taken from the finish: softened at levels 1 and 2, full from level 3.
  const { accent } = finish(level, '#F7803F');
  // Grows from 244 at level 1 to 276 at level 5. Board, ring, net and stars are all measured from
  // it and rise together.
  const height = 236 + level * 8;
  // The pole is `height - 16` long, so its lower end stays at -16, inside the base, at each level.
  // The board is drawn twice, first filled and then as an outline in the accent. The net comes
  // before the ring because its strings start behind the ring, 3 above its lower edge, and would
  // otherwise lie over it.
  return [
    standing(58),
    plank(-50, -22, 100, 20, level === 1 ? '#C29A66' : '#4E5F94', 10, 4),
    plank(-7, -height, 14, height - 16, STEEL, 7, 3),
    rect(-62, -height - 42, 124, 88, 12, { fill: '#FFFDF8', filter: soft(5) }),
    rect(-62, -height - 42, 124, 88, 12, { stroke: accent, strokeWidth: level >= 3 ? 8 : 5 }),
    rect(-24, -height - 14, 48, 36, 4, { stroke: '#F7666F', strokeWidth: 5 }),
    path(
      `M-28 ${-height + 52} L-17 ${-height + 92} M-10 ${-height + 52} L-6 ${-height + 95} M10 ${-height + 52} L6 ${-height + 95} M28 ${-height + 52} L17 ${-height + 92} M-25 ${-height + 66} H25 M-20 ${-height + 80} H20`,
      { stroke: '#fff', strokeWidth: 3.4 },
    ),
    plank(-32, -height + 44, 64, 11, '#F7803F', 5, 2.6),
    things(0, ['basketball', 46, 50]),
    level >= 3 ? icon('star', 0, -height - 28, 20, { flat: true }) : '',
    level >= 4 ? things(0, ['running-shoe', -48, 50]) : '',
    level === 5 ? goldStar(0, -height - 58, 15) + sparkles([74, -height - 30, 12], [-74, -height, 10]) : '',
  ].join('');
};

/** A window of its own with a bench in it, for rain and books. */
export const bayWindow: Furniture = (level) => {
  const look = finish(level, '#5CCBAE');
  // Must hold five colours, since the cushions pick theirs with `% 5`.
  const tints = ['#F2E4D0', '#FFD9A0', '#FFB9A8', '#C9B9F2', '#FFC3D8'];
  // The landscape goes on the pane before the bars, so that it seems to lie outside. For the
  // curtains, `side` mirrors one outline: with -1 it starts at -112 and runs inwards to -58, with
  // 1 from 112 to 58. There are three places for loose cushions, so the count stops at 3 even at
  // levels 4 and 5. Their colours shift with the level: level 3 takes tints 3, 4 and 0, level 4
  // takes 4, 0 and 1.
  return [
    standing(122),
    rect(-108, -362, 216, 276, 22, { fill: look.body[0], filter: soft(6) }),
    pane(-94, -348, 188, 250, 12, '#8FC6FF', '#E9F3FF'),
    ellipse(-40, -100, 78, 42, '#A6E08A'),
    ellipse(52, -98, 62, 36, '#8AD070'),
    plank(-5, -352, 10, 262, look.body[0], 4, 2.6),
    plank(-100, -236, 200, 9, look.body[0], 4, 2.6),
    level >= 3
      ? [-1, 1]
          .map((side) =>
            path(`M${side * 112} -366 h${-side * 54} C${-side * -62} -250 ${side * 84} -190 ${side * 112} -180Z`, {
              fill: look.accent,
              filter: soft(6),
            }),
          )
          .join('')
      : '',
    plank(-120, -74, 240, 70, look.body[1], 14, 6),
    ...[-108, 4].map((x) => drawer(x, -56, 104, 40, look)),
    cushion(-122, -96, 244, 30, level === 1 ? '#F2E4D0' : look.accent),
    ...Array.from({ length: Math.min(3, level) }, (_, i) =>
      cushion([-112, 58, -58][i], -136, 54, 46, tints[(i + level) % 5]),
    ),
    level >= 2 ? things(-92, ['open-book', 18, 46]) : '',
    level >= 4 ? things(-92, ['teddy-bear', -10, 56]) + fairyLights(-104, -350, 208, 10) : '',
    level === 5
      ? goldStar(0, -376, 15) +
        icon('rainbow', 0, -290, 84, { opacity: 0.85 }) +
        sparkles([-116, -300, 11], [118, -260, 12])
      : '',
  ].join('');
};

export const stereo: Furniture = (level) => {
  const look = finish(level, '#9170F2');
  // One loudspeaker, with x as its middle. The cones sit at 36 and 74 hundredths of the height, so
  // they keep their proportions as the box grows; the box itself always ends at -4.
  const box = (x: number, height: number) =>
    plank(x - 34, -height, 68, height - 4, level === 1 ? '#B99B78' : level === 5 ? '#4A3F78' : '#5A4560', 12, 5) +
    circle(x, -height * 0.36, 24, { fill: '#8C8FA8', filter: soft(3) }) +
    circle(x, -height * 0.36, 11, level >= 3 ? look.accent : '#5A4560') +
    circle(x, -height * 0.74, 14, { fill: '#8C8FA8', filter: soft(2.6) }) +
    circle(x, -height * 0.74, 6, level >= 3 ? look.accent : '#5A4560');
  // 134 at level 1 and 182 at level 5; the notes and stars above use it too, so they stay clear of
  // the boxes.
  const height = 122 + level * 12;
  // The five bars on the display share one foot at -45: what `(i * 5) % 9` adds to the height it
  // also takes from y. The remainders 0, 5, 1, 6, 2 give heights of 4, 9, 5, 10 and 6, uneven but
  // the same at every drawing, and low enough for the display, which starts at -58.
  return [
    standing(112),
    box(-74, height),
    level >= 2 ? box(74, height) : '',
    plank(-36, -66, 72, 62, look.body[1], 10, 4),
    rect(-28, -58, 56, 18, 5, '#3F6F66'),
    ...[0, 1, 2, 3, 4].map((i) => rect(-24 + i * 10, -46 - (3 + ((i * 5) % 9)), 7, 4 + ((i * 5) % 9), 1.5, '#9BE8B4')),
    ...[-14, 14].map((x) => circle(x, -22, 8, { fill: look.knob, filter: soft(2) })),
    level >= 3 ? things(-68, ['headphone', 0, 52]) : '',
    level >= 4 ? icon('musical-notes', 0, -height - 12, 48) : '',
    level === 5
      ? goldStar(-74, -height - 12, 13) + goldStar(74, -height - 12, 13) + sparkles([0, -height - 60, 12])
      : '',
  ].join('');
};

export const guitars: Furniture = (level) => {
  const { body } = finish(level, '#F7803F');
  // The base widens by 6 to each side per level, from 124 to 172 in all, and stays centred because
  // x moves by half of what the width gains. That makes room for the instruments added further
  // out.
  return [
    standing(64 + level * 8),
    plank(-56 - level * 6, -16, 112 + level * 12, 14, body[1], 7, 3),
    icon('guitar', -24, -92, 156, { rotate: -6 }),
    level >= 2 ? icon('banjo', 34, -84, 132, { rotate: 6 }) : '',
    level >= 3 ? things(-4, ['musical-score', 66, 50]) : '',
    level >= 4 ? icon('violin', 78, -104, 104, { rotate: 10 }) : '',
    level === 5
      ? goldStar(-24, -186, 14) + icon('studio-microphone', -86, -66, 84) + sparkles([60, -176, 12], [-92, -140, 9])
      : '',
  ].join('');
};

export const treadmill: Furniture = (level) => {
  const { accent } = finish(level, '#4FA6FA');
  // Plain grey at first, the shared steel from level 2 to 4, and dark at level 5.
  const frame = level === 1 ? '#B9BCCB' : level === 5 ? '#4A4560' : STEEL;
  // The belt slopes up to the right, and the light strip of level 4 follows the same slope. The
  // post is painted after the belt and before the console, which hides its bent end at -146.
  return [
    standing(116),
    path('M-96 -20 L96 -34 V-12 L-96 -2Z', { fill: frame, stroke: frame, strokeWidth: 8, filter: soft(4) }),
    path('M-84 -24 L84 -36 L84 -28 L-84 -14Z', '#4A4560'),
    path('M72 -30 L86 -146 H46', { stroke: frame, strokeWidth: 11, filter: softLine(3) }),
    rect(30, -174, 76, 40, 10, { fill: accent, filter: soft(4) }),
    rect(38, -167, 60, 25, 5, '#3F6F66'),
    path('M42 -152 l8 -8 l8 6 l10 -10 l10 8 l10 -6', { stroke: '#9BE8B4', strokeWidth: 3 }),
    level >= 2 ? icon('cup-with-straw', 112, -124, 38) : '',
    level >= 3 ? things(0, ['running-shoe', -78, 54]) : '',
    level >= 4 ? path('M-88 -8 L88 -18', { stroke: '#86E6C4', strokeWidth: 5 }) + icon('stopwatch', 24, -190, 38) : '',
    level === 5 ? goldStar(80, -192, 13) + sparkles([-40, -60, 11], [0, -90, 9]) : '',
  ].join('');
};

/**
 * x is the middle and `size` sets all the rest; the foot is on the floor. The rim is wider than
 * the body, 0.96 against 0.84 of the size, and covers the body's upper edge: for a size of 84 it
 * runs from about -76 to -55.
 */
const pot = (x: number, size: number, colour: string): Svg =>
  path(`M${x - size * 0.42} ${-size * 0.8} H${x + size * 0.42} L${x + size * 0.32} -4 Q${x} 4 ${x - size * 0.32} -4Z`, {
    fill: colour,
    filter: soft(5),
  }) + plank(x - size * 0.48, -size * 0.9, size * 0.96, size * 0.24, lighten(colour, 0.3), size * 0.12, 3);

/**
 * x, y is the root that all five leaves share. Each leaf swings out to its tip, 16 above `dy`, and
 * back to the root, so the first one ends at -44, -106 before scaling. Draw the pot afterwards, so
 * that its rim hides the root.
 */
const leaves = (x: number, y: number, scale: number, colour = '#6FC06A'): Svg =>
  place(
    x,
    y,
    [
      [-44, -90, -24],
      [-20, -136, -8],
      [16, -144, 8],
      [44, -98, 24],
      [0, -92, 0],
    ].map(([dx, dy]) =>
      path(
        `M0 0 C${dx * 0.4 - 24} ${dy * 0.6} ${dx - 18} ${dy} ${dx} ${dy - 16} C${dx + 18} ${dy} ${dx * 0.4 + 26} ${dy * 0.6} 0 0Z`,
        { fill: colour, filter: soft(6) },
      ),
    ),
    { scale },
  );

/**
 * The big plant's scale goes from 0.91 to 1.11. Both plants root at a height within their pot's
 * rim, -66 for the pot of 84 and -50 for the one of 62; when a pot's size changes, the root has to
 * move with it.
 */
export const plants: Furniture = (level) =>
  [
    standing(60 + level * 12),
    leaves(-18, -66, 0.86 + level * 0.05) + pot(-18, 84, level === 5 ? GOLD : '#F58E7C'),
    level >= 2 ? things(0, ['cactus', 56, 74]) : '',
    level >= 3 ? things(0, ['sunflower', -92, 96]) : '',
    level >= 4 ? leaves(92, -50, 0.62, '#4FB07A') + pot(92, 62, '#9170F2') : '',
    level === 5 ? things(0, ['tulip', 24, 66]) + icon('butterfly', 46, -168, 40) + sparkles([-70, -170, 11]) : '',
  ].join('');

export const stargazing: Furniture = (level) => {
  const tube = ['#B9A58E', '#5FB3FA', '#4E5F94', '#9170F2', GOLD][level - 1];
  // The tube is drawn lying flat around its own axis and then tilted as a whole. Its parts grow by
  // 1 above and 1 below per level, so they stay centred on that axis: at level 3 the main part
  // reaches from -23 to 23. It comes after the legs and covers the point at -102 where they meet.
  return [
    standing(62),
    path('M0 -102 L-50 0 M0 -102 L50 0 M0 -102 L4 -6', { stroke: '#C98F62', strokeWidth: 10, filter: softLine(3) }),
    place(
      0,
      -112,
      [
        plank(-66, -20 - level, 118, 40 + level * 2, tube, 12, 6),
        plank(48, -26 - level, 24, 52 + level * 2, lighten(tube, 0.3), 9, 4),
        plank(-88, -11, 26, 22, '#5A4560', 8, 3),
      ],
      { rotate: -28 },
    ),
    level >= 2 ? things(0, ['world-map', 72, 54]) : '',
    level >= 3 ? icon('crescent-moon', 56, -196, 46) : '',
    level >= 4 ? icon('ringed-planet', -58, -176, 56) + icon('star', 4, -218, 28) : '',
    level === 5 ? goldStar(92, -158, 12) + icon('comet', -14, -250, 54) + sparkles([-96, -130, 10]) : '',
  ].join('');
};

/**
 * The cabinet under both coffee pieces. `half` is half its width without the top board, which juts
 * out 8 more on each side. The board's upper edge is at -104, and callers set their things by that
 * height.
 */
const counter = (level: Level, accent: string, half: number): Svg => {
  const look = finish(level, accent);
  // Each door is `half - 18` wide, which leaves 12 at the outer edges and 12 between the two: with
  // a half of 84 they run from -72 to -6 and from 6 to 72.
  return [
    standing(half + 8),
    plank(-half, -92, half * 2, 88, look.body[1], 14, 6),
    drawer(-half + 12, -78, half - 18, 62, look),
    drawer(6, -78, half - 18, 62, look),
    plank(-half - 8, -104, half * 2 + 16, 20, look.body[0], 10, 4),
  ].join('');
};

/**
 * The shelf comes at level 3, and what level 4 adds depends on it: two more things stand at its
 * height of -196, and the lights hang from -182, just below its lower edge. Raising the shelf
 * means moving all of these.
 */
export const coffeeCorner: Furniture = (level) =>
  [
    counter(level, '#C98A5A', 84),
    things(-104, ['hot-beverage', -44, 52]),
    level >= 2 ? things(-104, ['teapot', 20, 58]) : '',
    level >= 3
      ? things(-104, ['cookie', 62, 40]) +
        plank(-84, -196, 168, 13, '#C98A5A', 6, 3) +
        things(-196, ['honey-pot', -54, 46])
      : '',
    level >= 4 ? things(-196, ['shortcake', 0, 48], ['potted-plant', 54, 48]) + fairyLights(-82, -182, 164, 6) : '',
    level === 5 ? goldStar(0, -256, 14) + sparkles([-80, -240, 10], [86, -230, 12]) : '',
  ].join('');

export const espresso: Furniture = (level) => {
  const machine = ['#B9BCCB', '#F7866F', '#5CCBAE', '#5A4560', '#D9A13A'][level - 1];
  // The cup is painted before the tray, whose front then covers its foot: the tray spans -112 to
  // -103 and the cup stands at -106. From level 3 steam rises above the machine, and the star of
  // level 5 is painted over it.
  return [
    counter(level, '#7D6A86', 78),
    rect(-50, -204, 92, 100, 14, { fill: machine, filter: soft(6) }),
    rect(-40, -194, 72, 26, 7, '#3F4A5C'),
    ...[0, 1, 2].map((i) => circle(-28 + i * 14, -181, 4, ['#86E6C4', GOLD, '#F7666F'][i])),
    plank(-16, -164, 22, 14, '#5A4560', 5, 2.4),
    things(-106, ['hot-beverage', -6, 40]),
    plank(-46, -112, 84, 9, '#5A4560', 4, 2),
    level >= 2 ? things(-104, ['cup-with-straw', 60, 46]) : '',
    level >= 3
      ? path('M-14 -214 q-8 -14 0 -26 q8 -12 0 -24 M8 -212 q-8 -14 0 -26', {
          stroke: '#FFFDF8',
          strokeWidth: 6,
          opacity: 0.75,
        })
      : '',
    level >= 4 ? things(-104, ['croissant', -66, 42]) : '',
    level === 5 ? goldStar(-4, -216, 13) + sparkles([60, -190, 12], [-70, -180, 9]) : '',
  ].join('');
};

export const punchBag: Furniture = (level) => {
  const colour = ['#C9A27A', '#F7866F', '#E2434F', '#4E5F94', '#5A4560'][level - 1];
  // The strap goes under the bag so that its two ends disappear behind the upper edge at -200. The
  // bag ends at -52 and so hangs clear of the floor. At level 5 the gold bands repeat the place
  // and size of the two plain ones and cover them exactly; move both lists together.
  return [
    standing(70),
    path('M-62 0 V-244 H0 V-214', { stroke: level === 1 ? '#C29A66' : STEEL, strokeWidth: 12, filter: softLine(3.4) }),
    plank(-84, -12, 110, 12, level === 1 ? '#C29A66' : STEEL, 6, 3),
    path('M-12 -196 L0 -218 L12 -196', { stroke: '#8C8FA8', strokeWidth: 4 }),
    rect(-32, -200, 64, 148, 24, { fill: colour, filter: soft(7) }),
    ...[-172, -88].map((y) => rect(-32, y, 64, 14, 0, lighten(colour, level === 5 ? 0 : 0.4))),
    level === 5 ? [-172, -88].map((y) => rect(-32, y, 64, 14, 0, GOLD)).join('') : '',
    level >= 2 ? things(0, ['boxing-glove', 56, 54]) : '',
    level >= 3 ? icon('star', 0, -126, 34, { flat: true }) : '',
    level >= 4 ? things(0, ['bucket', -34, 44]) + icon('trophy', 54, -78, 48) : '',
    level === 5 ? goldStar(-62, -260, 14) + sparkles([56, -190, 12]) : '',
  ].join('');
};

export const sofa: Furniture = (level) => {
  const colour = ['#DCC9B2', '#9CC8F2', '#F7A08F', '#4FA6A0', '#9170F2'][level - 1];
  // From 122 to 138; nearly everything is placed from it, so the sofa widens evenly on both sides.
  const half = 118 + level * 4;
  // Painted from back to front: the back, the two seats, the base over their lower edge, then the
  // arms over their outer ends. Each seat is `half - 26` wide, which leaves a gap of 4 in the
  // middle: at level 1 they run from -98 to -2 and from 2 to 98.
  return [
    standing(half + 10),
    rect(-half + 12, -136, half * 2 - 24, 96, 34, { fill: colour, filter: soft(8) }),
    cushion(-half + 24, -82, half - 26, 48, lighten(colour, 0.22)),
    cushion(2, -82, half - 26, 48, lighten(colour, 0.22)),
    plank(-half + 10, -46, half * 2 - 20, 34, colour, 14, 6),
    ...[-half, half - 42].map((x) => rect(x, -104, 42, 92, 20, { fill: colour, filter: soft(6) })),
    ...[-half + 14, half - 28].map((x) => plank(x, -14, 14, 14, level === 5 ? GOLD : '#8F5634', 4, 2)),
    level >= 2 ? cushion(-half + 40, -112, 54, 46, '#FFE08A') : '',
    level >= 3 ? cushion(half - 96, -112, 54, 46, '#FFC3D8') : '',
    level >= 4
      ? things(-78, ['teddy-bear', 0, 60]) +
        path(`M${half - 86} -134 q30 14 56 0 v72 q-26 12 -52 0Z`, { fill: '#FFF3DF', filter: soft(4) })
      : '',
    level === 5 ? goldStar(0, -148, 14) + sparkles([-half, -130, 11], [half + 4, -124, 12]) : '',
  ].join('');
};

/**
 * The rack of level 3 is painted before the bicycle so that it stands behind it. Later additions
 * rely on its measures: the scooter hangs below the bar at -206, the skateboard lies above it, and
 * the stars of level 5 sit over the posts at -78 and 78.
 */
export const bicycles: Furniture = (level) =>
  [
    standing(96),
    plank(-88, -14, 176, 12, level === 1 ? '#C29A66' : STEEL, 6, 3),
    level >= 3 ? path('M-78 -4 V-206 H78 V-4', { stroke: STEEL, strokeWidth: 9, filter: softLine(3) }) : '',
    icon('bicycle', 0, -64, 142),
    level >= 2 ? things(-4, ['rescue-workers-helmet', -92, 48]) : '',
    level >= 3 ? icon('kick-scooter', 0, -166, 84) : '',
    level >= 4 ? things(-4, ['toolbox', 92, 46]) + icon('skateboard', 0, -222, 70) : '',
    level === 5 ? goldStar(-78, -216, 13) + goldStar(78, -216, 13) + sparkles([106, -150, 12], [-102, -100, 10]) : '',
  ].join('');

/** A glass door to a balcony that gets greener. */
export const balcony: Furniture = (level) =>
  [
    rect(-96, -318, 192, 316, 16, { fill: '#FFFDF8', filter: soft(6) }),
    pane(-84, -306, 168, 292, 8, '#8FD3FF', '#EAF8FF'),
    ellipse(-30, -60, 62, 34, '#A6E08A'),
    ellipse(44, -54, 44, 30, '#8AD070'),
    path('M-84 -106 H84 M-60 -106 V-14 M-30 -106 V-14 M0 -106 V-14 M30 -106 V-14 M60 -106 V-14', {
      stroke: '#FFFDF8',
      strokeWidth: 6,
    }),
    plank(-5, -312, 10, 306, '#FFFDF8', 4, 2.6),
    things(0, ['potted-plant', -78, 76]),
    level >= 2 ? things(0, ['sunflower', 78, 92]) : '',
    level >= 3 ? icon('blossom', -52, -118, 34) + icon('tulip', -24, -120, 38) + icon('blossom', 40, -118, 34) : '',
    level >= 4 ? things(0, ['cactus', -34, 58], ['hibiscus', 36, 50]) + icon('bird', 42, -238, 42) : '',
    level === 5
      ? glow(0, -230, 70, 50) +
        icon('rainbow', -30, -236, 76, { opacity: 0.85 }) +
        fairyLights(-90, -314, 180, 8) +
        goldStar(0, -330, 15)
      : '',
  ].join('');

/** The can itself; its plate is a picture of its own, since it changes while the room is being cleaned. */
export const dustbin: Svg = [
  standing(42),
  path('M-36 -92 H36 L30 -2 Q0 4 -30 -2Z', { fill: '#9CC8E8', filter: soft(6) }),
  path('M-24 -84 L-20 -8 M24 -84 L20 -8', { stroke: '#7FB0D4', strokeWidth: 4, opacity: 0.6 }),
  plank(-42, -106, 84, 20, '#6FA8D4', 10, 4),
  plank(-12, -114, 24, 12, '#4F86B8', 6, 2.6),
].join('');

/**
 * Measured from its own upper left corner, unlike the furniture. The middle is at 35, 18, and the
 * content has to be centred there.
 */
const plate = (fill: string, content: Svg): Svg => rect(2, 2, 66, 32, 10, { fill, filter: soft(3) }) + content;

/**
 * The pale field of the second plate is centred like the symbol of the first: 7 + 56 / 2 is 35,
 * and 7 + 22 / 2 is 18.
 */
export const dustbinPlates = {
  idle: plate('#FFFDF8', icon('recycling-symbol', 35, 18, 24, { flat: true })),
  working: plate('#BFF3C8', rect(7, 7, 56, 22, 6, { fill: '#fff', opacity: 0.5 })),
};
