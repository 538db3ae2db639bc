/*
 * Draws desks, a table, a television and a low cabinet as strings of SVG, put together from the
 * shared parts in joinery. Each piece is measured from the middle of its foot on the floor, so
 * heights are negative numbers. Strings are joined in painting order: the floor shadow first, then
 * the frame, then whatever covers it or stands on it. A desk takes two calls, one with its look
 * and one with a level, while the table, television and cabinet have no levels.
 */
import { soft } from '#art/kit/light';
import { ellipse, path, place, rect, type Svg } from '#art/kit/svg';
import { lighten } from '#art/kit/tones';
import {
  drawer,
  type Furniture,
  fairyLights,
  finish,
  glow,
  goldStar,
  type Level,
  niche,
  pane,
  plank,
  sparkles,
  standing,
  things,
} from './joinery';

type Thing = [name: string, x: number, size: number];

/** A lamp on a bent neck; its light falls on what lies there. */
export const deskLamp = (x: number, y: number, colour: string, isOn = true): Svg =>
  place(x, y, [
    ellipse(0, -3, 25, 7, { fill: colour, filter: soft(3) }),
    path('M0 -6 Q-10 -44 18 -66', { stroke: colour, strokeWidth: 8 }),
    isOn ? glow(46, -36, 46, 32) : '',
    path('M4 -76 Q22 -96 42 -78 L58 -50 Q36 -36 2 -50Z', { fill: lighten(colour, 0.2), filter: soft(4) }),
    ellipse(30, -46, 14, 6, '#FFF3B8'),
  ]);

/**
 * x, y is the middle of the foot, and the height follows from the width. The case ends at -0.06 ×
 * width - 14, about -19 for a width of 84, just where the neck starts at -20. Changing 0.72 or
 * 0.66 alone would part the two.
 */
const screen = (x: number, y: number, width: number, isLarge = false): Svg =>
  place(x, y, [
    plank(-8, -20, 16, 18, '#C4C8DC', 4, 2),
    plank(-26, -6, 52, 8, '#C4C8DC', 4, 2),
    rect(-width / 2, -width * 0.72 - 14, width, width * 0.66, 9, { fill: '#5A4560', filter: soft(4) }),
    pane(-width / 2 + 6, -width * 0.72 - 8, width - 12, width * 0.66 - 12, 5, '#9CCBFF', '#D9EEFF'),
    path(`M${-width * 0.3} ${-width * 0.46} h${width * 0.34} M${-width * 0.3} ${-width * 0.34} h${width * 0.5}`, {
      stroke: '#fff',
      strokeWidth: 5,
    }),
    isLarge ? path(`M${width * 0.16} ${-width * 0.5} l10 12 l-14 4Z`, '#FFC24D') : '',
  ]);

interface DeskLook {
  /**
   * First seen at level 3 on the drawer knobs; from level 4 it also tints the wood.
   */
  accent: string;
  lamp: string;
  /** What lies on it: one thing more with each level. */
  on: readonly Thing[];
  /** From this level on. */
  screen?: Level;
  /**
   * Legs, tower, shelf and lamp are placed from the edges and follow this width; the screen and
   * the things in `on` keep their own x.
   */
  width?: number;
}

export const desk =
  ({ accent, lamp, on, screen: screenFrom, width = 268 }: DeskLook): Furniture =>
  (level) => {
    const look = finish(level, accent);
    const { body } = look;
    const half = width / 2;
    const hasTower = level >= 2;
    // The tower holds drawers at -118 and -81; from level 3 it is taller, so that a third at -44
    // still ends inside it. Level 1 shows the first two entries of `on` and level 5 up to six; a
    // shorter list simply runs out.
    return [
      standing(half + 10),
      ...[-half + 18, half - 46].map((x) => plank(x, -134, 28, 132, body[1], 10, 5)),
      hasTower ? plank(half - 118, -130, 96, level >= 3 ? 122 : 92, body[1], 12, 5) : '',
      ...(hasTower
        ? Array.from({ length: level >= 3 ? 3 : 2 }, (_, i) => drawer(half - 110, -118 + i * 37, 80, 31, look))
        : []),
      plank(-half, -148, width, 26, body[0], 13, 5),
      // A shelf over the desk for those who have much to do.
      level >= 4
        ? [-half + 10, half - 22].map((x) => plank(x, -262, 12, 116, body[1], 6, 3)).join('') +
          plank(-half + 4, -268, width - 8, 16, body[0], 8, 4) +
          things(-268, ['books', -half + 48, 56], ['trophy', half - 46, 52])
        : '',
      screenFrom && level >= screenFrom ? screen(-6, -146, level === 5 ? 104 : 84, level === 5) : '',
      things(-146, ...on.slice(0, level + 1)),
      level >= 3 ? deskLamp(-half + 38, -146, lamp) : '',
      level === 5
        ? fairyLights(-half + 10, -250, width - 24, 8) +
          goldStar(0, -284, 13) +
          sparkles([-half - 8, -200, 10], [half + 4, -220, 12])
        : '',
    ].join('');
  };

/** The family's table: always there, never for sale. */
export const table = (accent: string, ...on: Thing[]): Svg =>
  [
    standing(112),
    ...[-84, 62].map((x) => plank(x, -92, 22, 90, '#EDB273', 9, 4)),
    plank(-112, -110, 224, 26, '#FBD3A0', 13, 5),
    path(
      'M-70 -110 h140 l10 34 q-12 10 -24 0 q-12 10 -24 0 q-12 10 -24 0 q-12 10 -24 0 q-12 10 -24 0 q-12 10 -24 0 q-10 8 -16 0Z',
      {
        fill: lighten(accent, 0.4),
        filter: soft(4),
      },
    ),
    things(-108, ...on),
  ].join('');

export const television = (accent: string): Svg => {
  // Fixed at level 3 for white wood, so the accent shows only on the knobs.
  const look = finish(3, accent);
  return [
    standing(136),
    plank(-132, -66, 264, 62, look.body[1], 16, 6),
    drawer(-118, -52, 112, 38, look),
    drawer(6, -52, 112, 38, look),
    plank(-138, -76, 276, 18, look.body[0], 9, 4),
    plank(-34, -92, 68, 12, '#5A4560', 6, 3),
    rect(-98, -214, 196, 124, 14, { fill: '#5A4560', filter: soft(6) }),
    pane(-88, -204, 176, 104, 8, '#8FD3FF', '#D9F3FF'),
    path('M-88 -120 Q-30 -150 20 -124 Q60 -146 88 -122 V-104 Q88 -100 84 -100 H-84 Q-88 -100 -88 -104Z', '#8AD070'),
    things(-118, ['giraffe', -20, 54], ['elephant', 40, 48]),
  ].join('');
};

export const lowCabinet = (accent: string): Svg => {
  const look = finish(2, accent);
  // The niche ends at -16, which is why the bear's feet are set there.
  return [
    standing(108),
    plank(-104, -92, 208, 88, look.body[1], 16, 6),
    niche(-92, -80, 86, 64, look),
    things(-16, ['teddy-bear', -50, 56]),
    drawer(6, -80, 86, 30, look),
    drawer(6, -46, 86, 30, look),
    plank(-110, -102, 220, 18, look.body[0], 9, 4),
    things(-102, ['potted-plant', 74, 54], ['framed-picture', -60, 56]),
  ].join('');
};
