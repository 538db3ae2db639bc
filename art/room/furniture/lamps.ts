/*
 * Draws four lamps, each standing on the same little cupboard, at levels 1 to 5. The cupboard's
 * upper edge is at -96, and lamp feet and small things are set by that height. Light meant to fall
 * behind a lamp is painted before the cupboard, light meant to fall on things after them. Sizes
 * that grow with the level are worked out first, and the parts around them are placed from those
 * values.
 */
import { icon } from '#art/kit/icon';
import { soft } from '#art/kit/light';
import { circle, ellipse, path, place, rect, type Svg } from '#art/kit/svg';
import { lighten } from '#art/kit/tones';
import { deskLamp } from './desks';
import {
  drawer,
  type Furniture,
  finish,
  GOLD,
  glow,
  goldStar,
  type Level,
  plank,
  sparkles,
  standing,
  things,
} from './joinery';

/** A little cupboard that carries a lamp. */
const bedside = (level: Level, accent: string): Svg => {
  const look = finish(level, accent);
  return [
    standing(56),
    plank(-48, -86, 96, 82, look.body[1], 14, 6),
    drawer(-38, -74, 76, 30, look),
    drawer(-38, -40, 76, 30, look),
    plank(-54, -96, 108, 18, look.body[0], 9, 4),
  ].join('');
};

export const globeLamp: Furniture = (level) => {
  // The globe's radius, 39 at level 1 and 59 at level 5.
  const r = 34 + level * 5;
  // The globe's middle is at `-104 - r`, so it grows upwards while its lowest point stays on the
  // stand. Bracket, aircraft and star use `r` too and move outwards with it.
  return [
    level >= 2 ? glow(0, -96 - r - 10, r * 1.35) : '',
    bedside(level, '#5FB3FA'),
    plank(-24, -106, 48, 12, level === 5 ? GOLD : '#C98F62', 6, 3),
    icon('globe-showing-asia-australia', 0, -104 - r, r * 2),
    path(`M${-r * 0.3} ${-104 - r * 2.05} A${r * 1.1} ${r * 1.1} 0 0 1 ${r * 0.66} ${-104 - r * 0.1}`, {
      stroke: level === 5 ? GOLD : '#C98F62',
      strokeWidth: 7,
    }),
    level >= 3 ? icon('airplane', -r - 16, -120 - r * 1.5, 34) : '',
    level >= 4 ? icon('rocket', r + 20, -112 - r, 34) : '',
    level === 5 ? goldStar(0, -118 - r * 2, 11) + sparkles([-r - 30, -100 - r, 10], [r + 34, -150 - r, 12]) : '',
  ].join('');
};

export const tableLamp: Furniture = (level) => {
  const shade = ['#F3E2C8', '#FFE08A', '#F7866F', '#5FB3FA', '#FFC24D'][level - 1];
  // The upper end of the pole, not of the shade, which reaches 56 higher. The pole is `-top - 98`
  // long, so it always ends at the foot: 26 at level 1, 50 at level 5.
  const top = -118 - level * 6;
  return [
    glow(0, top + 6, 80 + level * 8, 62),
    bedside(level, '#FFC24D'),
    ellipse(0, -98, 28, 7, { fill: '#C98F62', filter: soft(3) }),
    plank(-6, top, 12, -top - 98, level === 5 ? GOLD : '#C98F62', 6, 3),
    path(`M-32 ${top - 56} H32 L52 ${top + 4} Q0 ${top + 16} -52 ${top + 4}Z`, { fill: shade, filter: soft(6) }),
    level >= 3
      ? path(`M-42 ${top - 22} Q0 ${top - 12} 42 ${top - 22}`, { stroke: lighten(shade, 0.6), strokeWidth: 7 })
      : '',
    level >= 2 ? things(-96, ['alarm-clock', 32, 36]) : '',
    level >= 4 ? icon('star', 0, top - 34, 26, { flat: true }) : '',
    level === 5 ? goldStar(0, top - 72, 13) + sparkles([66, top - 40, 11], [-66, top - 20, 9]) : '',
  ].join('');
};

/** Throws stars on the wall. */
export const starLamp: Furniture = (level) => {
  const stars = Array.from({ length: 3 + level * 4 }, (_, i) => {
    // A turn of 2.4 radians, about 137 degrees, puts each star well away from the one before.
    const angle = i * 2.4;
    // The remainder scatters the distances without chance, so the sky stays the same at every
    // drawing. A higher level pushes the same stars outwards: the third is about 91 away at level
    // 1 and 133 at level 5.
    const far = 44 + ((i * 37) % 100) * (0.5 + level * 0.14);
    return icon(
      i % 5 === 3 ? 'crescent-moon' : 'star',
      Math.cos(angle) * far * 1.05,
      -214 + Math.sin(angle) * far * 0.72,
      16 + (i % 3) * 7,
      { flat: true, opacity: 0.85 },
    );
  });
  return [
    glow(0, -206, 80 + level * 8, 70 + level * 6, '#D9C9FF'),
    ...stars,
    bedside(level, '#9170F2'),
    circle(0, -124, 27, { fill: level === 5 ? GOLD : '#8F74E8', filter: soft(5) }),
    ...[-11, 0, 11].map((x, i) => circle(x, -128 - (i % 2) * 8, 3.4, '#FFF6CE')),
    rect(-20, -106, 40, 11, 5, { fill: '#5A4560', filter: soft(2.4) }),
  ].join('');
};

/** Kind to the eyes of those who read long. */
export const readingLamp: Furniture = (level) => {
  const colour = ['#CDBBA6', '#7FB8A4', '#4FA6FA', '#5CCBAE', '#F2B53C'][level - 1];
  // The lamp is drawn at its own origin and then moved onto the cupboard. It is lit at every
  // level; level 4 only adds a wider light over the book.
  return [
    bedside(level, '#8FA873'),
    place(-34, -96, deskLamp(0, 0, colour)),
    things(-96, ['open-book', 18, 46]),
    level >= 3 ? things(-96, ['hot-beverage', 42, 32]) : '',
    level >= 4 ? glow(10, -130, 70, 44, '#FFF6CE') : '',
    level === 5 ? goldStar(-2, -202, 12) + sparkles([58, -170, 11], [-62, -180, 9]) : '',
  ].join('');
};
