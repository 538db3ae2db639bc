import { icon } from '#art/kit/icon';
import { blur, soft } from '#art/kit/light';
import { circle, down, ellipse, group, inside, path, rect, type Svg } from '#art/kit/svg';
import { colours, darken, lighten, mix } from '#art/kit/tones';
import { star } from '../patterns';
import { type Wood, woods } from '../woods';

export type Level = 1 | 2 | 3 | 4 | 5;
export const levels: readonly Level[] = [1, 2, 3, 4, 5];

/** Draws one piece of furniture at a level. It stands on 0, 0, or hangs there. */
export type Furniture = (level: Level) => Svg;

export const GOLD = '#FFD25E';

export interface Finish {
  body: Wood;
  /** Cloth and small coloured parts. */
  accent: string;
  knob: string;
}

/**
 * What a level is made of: raw pine, warm oak, white paint, the piece's own colour, and at last gold on it. So each
 * purchase shows, whatever the piece.
 */
export function finish(level: Level, accent: string): Finish {
  const painted: Wood = [lighten(accent, 0.55), lighten(accent, 0.28), darken(accent, 0.08)];
  switch (level) {
    case 1:
      return { body: woods.pine, accent: mix(accent, '#FBEBD6', 0.62), knob: woods.pine[2] };
    case 2:
      return { body: woods.oak, accent: mix(accent, '#FFF3DF', 0.4), knob: woods.oak[2] };
    case 3:
      return { body: woods.white, accent, knob: accent };
    case 4:
      return { body: painted, accent, knob: '#FFFDF8' };
    case 5:
      return { body: ['#FFE39A', painted[1], painted[2]], accent, knob: GOLD };
  }
}

/** The shadow of something that stands on the floor, so wide to each side. */
export const standing = (halfWidth: number, y = 2): Svg =>
  ellipse(0, y, halfWidth, halfWidth * 0.08 + 5, { fill: colours.plum, opacity: 0.28, filter: blur(5) });

export const plank = (
  x: number,
  y: number,
  w: number,
  h: number,
  fill: string,
  radius = Math.min(w, h) / 2,
  strength = 4,
): Svg => rect(x, y, w, h, radius, { fill, filter: soft(strength, { light: 0.5 }) });

/** A drawer or a door with its knob. */
export const drawer = (x: number, y: number, w: number, h: number, { body, knob }: Finish): Svg =>
  plank(x, y, w, h, body[0], 9, 3.2) + circle(x + w / 2, y + h / 2, 6, { fill: knob, filter: soft(2) });

/** Things of the emoji set on a board, their feet at y. */
export const things = (y: number, ...list: [name: string, x: number, size: number, rotate?: number][]): Svg =>
  list.map(([name, x, size, rotate = 0]) => icon(name, x, y - size * 0.44, size, { rotate })).join('');

/** An open compartment with its inner shadow. */
export const niche = (x: number, y: number, w: number, h: number, { body }: Finish): Svg =>
  rect(x, y, w, h, 9, darken(body[1], 0.22)) +
  rect(x, y, w, Math.min(16, h / 3), 7, { fill: colours.plum, opacity: 0.14 });

export const cushion = (x: number, y: number, w: number, h: number, fill: string): Svg =>
  rect(x, y, w, h, Math.min(w, h) * 0.45, { fill, filter: soft(6) });

/** A string of little lamps that hangs between two points. */
export function fairyLights(x: number, y: number, width: number, sag = 16): Svg {
  const lamps = ['#FFD25E', '#FF9FB4', '#86E6C4', '#93D6FF'];
  const count = Math.max(4, Math.round(width / 34));
  return (
    path(`M${x} ${y} Q${x + width / 2} ${y + sag * 2} ${x + width} ${y}`, { stroke: '#C98F62', strokeWidth: 2.6 }) +
    Array.from({ length: count }, (_, i) => {
      const t = (i + 0.5) / count;
      const cx = x + width * t;
      const cy = y + 4 * sag * t * (1 - t) + 6;
      const fill = lamps[i % lamps.length];
      return (
        circle(cx, cy, 11, { fill, opacity: 0.35, filter: blur(3) }) +
        ellipse(cx, cy, 5, 6.5, { fill, filter: soft(1.8) })
      );
    }).join('')
  );
}

/** The last level sparkles. */
export const sparkles = (...spots: [x: number, y: number, size: number][]): Svg =>
  spots
    .map(([x, y, size]) =>
      path(
        `M${x} ${y - size} Q${x + size * 0.16} ${y - size * 0.16} ${x + size} ${y} Q${x + size * 0.16} ${y + size * 0.16} ${x} ${y + size} Q${x - size * 0.16} ${y + size * 0.16} ${x - size} ${y} Q${x - size * 0.16} ${y - size * 0.16} ${x} ${y - size}Z`,
        { fill: '#FFF3B0', filter: soft(1.6) },
      ),
    )
    .join('');

export const goldStar = (x: number, y: number, size: number): Svg =>
  group(star(x, y, size, GOLD), { filter: soft(size * 0.22) });

/** Cloth with its print: plain, dotted, striped, checked or with little pictures. */
export function cloth(outline: string, fill: string, print: string | undefined, strength = 8): Svg {
  return group([path(outline, fill), print ? group(print, { clip: inside(path(outline)) }) : ''], {
    filter: soft(strength),
  });
}

export const dots = (x: number, y: number, w: number, h: number, fill = '#FFFFFF', gap = 34): Svg =>
  Array.from({ length: Math.ceil(h / gap) * 2 }, (_, row) =>
    Array.from({ length: Math.ceil(w / gap) + 1 }, (_, column) =>
      circle(x + column * gap + (row % 2 ? gap / 2 : 0), y + (row * gap) / 2, 5, { fill, opacity: 0.8 }),
    ).join(''),
  ).join('');

export const stripes = (x: number, y: number, w: number, h: number, fill: string, gap = 22): Svg =>
  Array.from({ length: Math.ceil(w / gap) }, (_, i) =>
    rect(x + i * gap, y, gap / 2, h, 0, { fill, opacity: 0.7 }),
  ).join('');

export const checks = (x: number, y: number, w: number, h: number, fill: string, gap = 28): Svg =>
  stripes(x, y, w, h, fill, gap) +
  Array.from({ length: Math.ceil(h / gap) }, (_, i) =>
    rect(x, y + i * gap, w, gap * 0.4, 0, { fill, opacity: 0.5 }),
  ).join('');

export const scattered = (name: string, size: number, ...spots: [x: number, y: number][]): Svg =>
  spots.map(([x, y], i) => icon(name, x, y, size, { flat: true, rotate: ((i * 37) % 50) - 20 })).join('');

/** Light that a lamp throws. */
export const glow = (x: number, y: number, rx: number, ry = rx, fill = '#FFE9A0'): Svg =>
  ellipse(x, y, rx, ry, { fill, opacity: 0.5, filter: blur(Math.min(rx, ry) * 0.32) });

export const pane = (x: number, y: number, w: number, h: number, radius: number, ...fill: [string, string]): Svg =>
  rect(x, y, w, h, radius, down(...fill));
