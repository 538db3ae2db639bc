/*
 * Draws the beds of all ages as text of SVG, each from 0, 0 on the floor upwards into negative y.
 * `bed`, `bunk` and `loft` take a level from 1 to 5, ask `finish` for the colours of that level
 * and add parts as it rises. All three put the same made-up mattress from `made` into their own
 * frame, so a change there shows in each of them. The order of the parts is the order of painting,
 * with later ones on top.
 */
import { blur, soft } from '#art/kit/light';
import { circle, ellipse, group, path, place, rect, type Svg } from '#art/kit/svg';
import { colours, darken, lighten } from '#art/kit/tones';
import {
  checks,
  cloth,
  cushion,
  dots,
  drawer,
  type Furniture,
  fairyLights,
  finish,
  GOLD,
  goldStar,
  plank,
  scattered,
  sparkles,
  standing,
  stripes,
  things,
} from './joinery';

/**
 * What differs between beds of the same build. `bunk` and `loft` fill it in themselves.
 */
interface BedLook {
  /**
   * Also colours the second cushion from level 4 on and the padded head.
   */
  accent: string;
  /**
   * Shown at full strength from level 3 on; before that it is lightened.
   */
  quilt: string;
  /** Little pictures on the quilt, or the cloth of older years. */
  print: string;
  /**
   * The name of a picture; it lies on the bed from level 3 on.
   */
  toy: string;
  /** A padded head for those who read in bed. */
  padded?: boolean;
}

/**
 * Stays within x -56 to 138 and y -138 to -32. The checks and stripes cover -56 to 144 and -140 to
 * -30, just beyond it, so they have to grow with this outline or bare cloth would show at its
 * edge.
 */
const QUILT =
  'M-46 -118 C-8 -138 92 -138 130 -116 C138 -94 138 -54 132 -40 C72 -32 2 -32 -50 -40 C-56 -62 -56 -98 -46 -118Z';

/**
 * `plainness` is the level: 1 is a plain pale quilt and 2 has white dots. These two return first,
 * so the print doesn't matter until level 3. From there `checks` and `stripes` are patterns, and
 * any other print is taken as the name of a picture and strewn over six points.
 */
function quilted(quilt: string, print: string, plainness: number): Svg {
  if (plainness === 1) return cloth(QUILT, lighten(quilt, 0.5), undefined);
  if (plainness === 2) return cloth(QUILT, lighten(quilt, 0.22), dots(-50, -132, 190, 100, '#FFFFFF', 40));
  if (print === 'checks') return cloth(QUILT, quilt, checks(-56, -140, 200, 110, lighten(quilt, 0.55)));
  if (print === 'stripes') return cloth(QUILT, quilt, stripes(-56, -140, 200, 110, lighten(quilt, 0.4)));
  const spots = scattered(print, 30, [-8, -96], [44, -66], [90, -98], [-18, -54], [108, -58], [38, -112]);
  return cloth(QUILT, quilt, spots);
}

/** The mattress with all that lies on it; shared by beds and bunks. */
function made({ accent, quilt, print, toy }: BedLook, level: number): Svg {
  // The accent cushion comes before the white one and so peeps out behind it. The turned-down
  // strip follows the quilt because it covers the quilt's left edge; at level 5 it turns golden.
  return [
    rect(-124, -114, 252, 54, 20, { fill: '#FFFDF8', filter: soft(6, { light: 0.4, shade: 0.7 }) }),
    level >= 4 ? group(cushion(-112, -176, 78, 50, accent), { transform: 'rotate(-14 -74 -150)' }) : '',
    group(cushion(-120, -162, 92, 56, '#FFF3E6'), { transform: 'rotate(-8 -74 -130)' }),
    quilted(quilt, print, level),
    path('M-46 -119 C-52 -98 -55 -64 -50 -39 L-24 -36 C-30 -64 -28 -100 -20 -125Z', {
      fill: level === 5 ? '#FFE9A8' : '#FFFDF8',
      filter: soft(4),
    }),
    level >= 3 ? things(-124, [toy, -92, 72]) : '',
  ].join('');
}

/**
 * Takes the look first and the level later, so one look serves for all five levels.
 */
export const bed =
  (look: BedLook): Furniture =>
  (level) => {
    const ends = finish(level, look.accent);
    const { body, knob } = ends;
    // Grows by 9 a level, from 185 to 221. At level 5 the star sits 26 above that, at 247, which
    // has to stay within the reach of 268 given in the table of buildings.
    const head = 176 + level * 9;
    // Below level 3 even a padded bed has the wooden head. A padded head gets no knob, so the knob
    // below asks for this too.
    const padded = look.padded && level >= 3;
    // The mattress comes after the side board and covers its upper edge. From level 4 on that
    // board is 60 high instead of 38, which makes room for two drawers.
    return [
      standing(170),
      padded
        ? rect(-164, -head - 14, 54, head + 10, 26, { fill: look.accent, filter: soft(8) }) +
          [0.82, 0.56, 0.3]
            .map((share) =>
              circle(-137, -head * share, 5, { fill: level === 5 ? GOLD : darken(look.accent, 0.2), filter: soft(2) }),
            )
            .join('')
        : plank(-156, -head, 40, head - 2, body[0], 20, 6),
      plank(122, -128, 34, 126, body[0], 17, 6),
      level >= 4
        ? plank(-128, -68, 258, 60, body[1], 10, 5) + drawer(-114, -50, 108, 34, ends) + drawer(6, -50, 108, 34, ends)
        : plank(-128, -68, 258, 38, body[1], 10, 5),
      made(look, level),
      level >= 2 && !padded ? circle(-136, -head, 15, { fill: knob, filter: soft(4) }) : '',
      level >= 2 ? circle(139, -128, 12, { fill: knob, filter: soft(4) }) : '',
      level === 5
        ? goldStar(-137, -head - 26, 14) +
          fairyLights(-150, -head + 8, 286, 22) +
          sparkles([160, -170, 11], [-176, -120, 9])
        : '',
    ].join('');
  };

/** A mattress on the floor, for the time before there is a bed. Whatever bed comes hides it. */
export const floorBed = (quilt: string): Svg =>
  [
    ellipse(0, -38, 128, 9, { fill: colours.plum, opacity: 0.24, filter: blur(4) }),
    rect(-124, -80, 246, 44, 16, { fill: '#FFFDF8', filter: soft(6, { light: 0.4, shade: 0.7 }) }),
    cushion(-114, -104, 84, 46, '#FFF3E6'),
    cloth(
      'M-34 -92 C4 -104 88 -104 116 -90 C122 -76 122 -52 118 -38 C66 -34 4 -34 -38 -38 C-42 -52 -42 -78 -34 -92Z',
      lighten(quilt, 0.22),
      dots(-44, -106, 170, 74, '#FFFFFF', 40),
    ),
  ].join('');

/** Two floors: below he sleeps, above is the captain's bridge. */
export const bunk: Furniture = (level) => {
  // The star print shows from level 3 on; before that `made` draws its plain and dotted quilts.
  const look: BedLook = { accent: '#5FB3FA', quilt: '#7DB4F5', print: 'star', toy: 'teddy-bear' };
  const { body, knob } = finish(level, look.accent);
  // The posts stand at -150 and 138, so the middle of the bunk is at -6. The mattress and the
  // roof's tip are moved by the same 6.
  const posts = [-150, 138].map((x) => plank(x - 12, -294, 24, 292, body[0], 12, 5)).join('');
  // The posts are painted after the boards to cover their ends, and the ladder after the posts.
  // The roof's tip at -346 with half its stroke comes to about 352, inside the reach of 366.
  return [
    standing(176),
    plank(-142, -68, 274, 34, body[1], 10, 5),
    place(-6, 0, made(look, level)),
    rect(-136, -238, 262, 44, 18, { fill: '#FFFDF8', filter: soft(5) }),
    path('M-120 -246 C-60 -264 70 -264 120 -246 L122 -208 L-122 -208Z', {
      fill: level === 1 ? '#FFF3DF' : lighten('#FFC24D', 0.2),
      filter: soft(6),
    }),
    plank(-142, -216, 274, 26, body[1], 10, 5),
    plank(-142, -272, 274, 16, body[0], 8, 4),
    ...[-70, 0, 70].map((x) => plank(x - 5, -268, 10, 54, body[0], 5, 2.6)),
    posts,
    // The ladder.
    ...[74, 116].map((x) => plank(x - 6, -222, 12, 220, body[2], 6, 3)),
    ...[-44, -88, -132, -176].map((y) => plank(74, y, 42, 11, body[1], 5, 2.6)),
    level >= 2 ? [-150, 138].map((x) => circle(x, -296, 15, { fill: knob, filter: soft(4) })).join('') : '',
    level >= 3 ? things(-270, ['rocket', -92, 66]) : '',
    level >= 4 ? things(-270, ['globe-showing-asia-australia', -26, 52], ['telescope', 36, 62]) : '',
    // A roof as flat as the boards on the wall behind allow.
    level === 5
      ? path('M-160 -308 L-6 -346 L148 -308 Z', {
          fill: '#F7666F',
          stroke: '#F7666F',
          strokeWidth: 12,
          filter: soft(6),
        }) +
        goldStar(-6, -322, 13) +
        fairyLights(-150, -298, 288, 12)
      : '',
  ].join('');
};

/** The student's: desk below, bed above. */
export const loft: Furniture = (level) => {
  const look: BedLook = { accent: '#4FA6A0', quilt: '#6FBDB2', print: 'stripes', toy: 'teddy-bear' };
  const { body, knob } = finish(level, look.accent);
  // The bed is raised by 148, which puts the mattress's lower edge at -208. The board painted
  // after it begins at -216 and hides those last 8, so both have to move together. Things on the
  // desk come before the bed and stay behind it.
  return [
    standing(176),
    plank(-140, -112, 200, 18, body[1], 9, 4),
    plank(-134, -96, 14, 94, body[1], 6, 3),
    things(-112, ['laptop', -84, 62]),
    level >= 2 ? things(-112, ['books', -20, 58]) : '',
    level >= 3 ? things(-112, ['hot-beverage', 34, 44]) : '',
    place(0, -148, made(look, level)),
    plank(-146, -216, 290, 30, body[1], 10, 5),
    plank(-146, -272, 184, 14, body[0], 7, 3),
    ...[-152, 144].map((x) => plank(x - 12, -314, 24, 312, body[0], 12, 5)),
    ...[92, 130].map((x) => plank(x - 5, -218, 10, 216, body[2], 5, 3)),
    ...[-42, -84, -126, -168].map((y) => plank(92, y, 38, 10, body[1], 5, 2.4)),
    level >= 3 ? [-152, 144].map((x) => circle(x, -316, 14, { fill: knob, filter: soft(4) })).join('') : '',
    level >= 4 ? fairyLights(-144, -210, 284, 12) : '',
    level === 5
      ? [-152, 144].map((x) => goldStar(x, -332, 17)).join('') +
        [-100, -36, 28].map((x) => goldStar(x, -201, 11)).join('') +
        sparkles([166, -250, 11], [-176, -230, 9])
      : '',
  ].join('');
};
