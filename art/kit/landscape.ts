import { blur, soft } from './light';
import { circle, down, ellipse, group, path, place, radial, rect, type Svg } from './svg';
import { colours, lighten } from './tones';

/** What stands outdoors in several pictures. */

/** A hill with the light on its upper edge. Filters would take minutes on shapes of this size. */
export const hill = (d: string, top: string, bottom: string): Svg =>
  path(d, { fill: lighten(top, 0.45) }) + place(0, 7, path(d, down(top, bottom)));

export function cloud(x: number, y: number, scale: number): Svg {
  const puffs = [
    [0, 0, 62, 26],
    [-34, -12, 34, 28],
    [16, -24, 42, 36],
    [48, -4, 30, 20],
  ] as const;
  const white = puffs.map(([dx, dy, rx, ry]) => ellipse(dx, dy, rx, ry, colours.white));
  return place(x, y, group(white, { filter: soft(7, { light: 0.6, shade: 0.5 }) }), { scale });
}

export const tree = (x: number, y: number, scale: number, leaves = '#74C66A'): Svg =>
  place(x, y, rect(-6, -26, 12, 30, 5, '#B57A4E') + ellipse(0, -50, 30, 35, { fill: leaves, filter: soft(6) }), {
    scale,
  });

/** The low sun of the game with its glow, which reaches `reach` around it. */
export const sun = (x: number, y: number, radius: number, reach: number): Svg =>
  circle(
    x,
    y,
    reach,
    radial(
      [
        ['#FFF7CF', 0, 0.95],
        ['#FFF7CF', 0.35, 0.6],
        ['#FFF7CF', 1, 0],
      ],
      0.5,
      0.5,
      0.5,
    ),
  ) + circle(x, y, radius, { fill: '#FFE27A', filter: soft(8) });

export const sky = (w: number, h: number, ...stops: string[]): Svg =>
  rect(0, 0, w, h, 0, stops.length > 1 ? down(...stops) : down('#8CCBF4', '#C9EBFA', '#FFF3D8'));

/** The dark foot that something casts on the ground. */
export const groundShadow = (x: number, y: number, width: number): Svg =>
  ellipse(x, y, width / 2, width / 12, { fill: colours.plum, opacity: 0.18, filter: blur(4) });
