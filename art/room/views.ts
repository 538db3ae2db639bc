/*
 * Paints the scenes behind the window as SVG strings, in a space that runs from 0, 0 to w, h.
 * Positions are mostly shares of w and h, so a scene follows the size of the window, while icons,
 * clouds, trees and the sun keep fixed sizes. Each scene paints from far to near: sky, then what
 * hangs in it, then land and the things on it. Shapes may run past the edges, because bareWindow
 * moves the scene into place and clips it to the glass.
 */
import { icon } from '#art/kit/icon';
import { blur, soft } from '#art/kit/light';
import { circle, down, ellipse, path, place, rect, type Svg } from '#art/kit/svg';
import { cloud } from './patterns';

/**
 * Takes any number of colours from top to bottom; sunset passes three.
 */
const sky = (w: number, h: number, ...colours: string[]) => rect(0, 0, w, h, 0, down(...colours));

/**
 * The blurred glow goes first, so the disc keeps a sharp edge on top of it.
 */
const sun = (x: number, y: number, disc = '#FFD968', glow = '#FFF3B8') =>
  circle(x, y, 54, { fill: glow, opacity: 0.8, filter: blur(12) }) + circle(x, y, 25, disc);

/**
 * Both hills are ellipses centred on or just below the bottom edge, so only their upper parts
 * show. With h 200 the left one peaks at 144 and the right one at 156. They overlap between 0.32
 * and 0.65 of the width, so no sky shows through at the bottom, and the right one lies in front.
 */
const hills = (w: number, h: number, left: [string, string], right: [string, string]) =>
  ellipse(w * 0.2, h, w * 0.45, h * 0.28, down(...left)) +
  ellipse(w * 0.8, h * 1.02, w * 0.48, h * 0.24, down(...right));

const meadow = (w: number, h: number) => hills(w, h, ['#A6E08A', '#74C66A'], ['#C0EA92', '#8AD070']);

/**
 * The given point lies inside the crown, not at the foot: the trunk ends 26 below it, times the
 * scale. A tree of scale 1.3 at y 100 thus stands at about 134.
 */
const tree = (x: number, y: number, scale: number, crown: string) =>
  place(x, y, rect(-4, -10, 8, 36, 3, '#B57A4E') + ellipse(0, -18, 22, 25, { fill: crown, filter: soft(4) }), {
    scale,
  });

const flat = (name: string, x: number, y: number, size: number, rotate = 0) =>
  icon(name, x, y, size, { flat: true, rotate });

/** What one sees from the window, w wide and h high. */
export const views = {
  // The branch starts 6 beyond the right edge so that its end stays out of sight. Blossoms are
  // given as shares of w and h plus a size in plain units, and each is turned 37 further than the
  // last so they don't look stamped.
  blossom: (w: number, h: number): Svg =>
    [
      sky(w, h, '#A9DDFF', '#FFF0F0'),
      sun(w * 0.7, h * 0.28),
      cloud(w * 0.3, h * 0.3, 0.8),
      hills(w, h, ['#C9EBA0', '#98D47C'], ['#DDF3AE', '#B0DF8C']),
      path(
        `M${w + 6} ${h * 0.1} Q${w * 0.72} ${h * 0.16} ${w * 0.56} ${h * 0.06} M${w} ${h * 0.13} Q${w * 0.86} ${h * 0.3} ${w * 0.74} ${h * 0.36}`,
        { stroke: '#A9714E', strokeWidth: 8 },
      ),
      ...[
        [0.58, 0.08, 34],
        [0.7, 0.16, 40],
        [0.83, 0.1, 44],
        [0.77, 0.36, 38],
        [0.9, 0.26, 40],
        [0.95, 0.06, 36],
        [0.66, 0.02, 30],
      ].map(([x, y, size], i) => flat('cherry-blossom', w * x, h * y, size, i * 37)),
      ...[
        [0.25, 0.62],
        [0.42, 0.78],
        [0.6, 0.6],
        [0.15, 0.4],
      ].map(([x, y]) => ellipse(w * x, h * y, 5, 3.4, '#FFB0C6')),
    ].join(''),

  // Each band of the rainbow moves both feet in by 9 and shortens the radius by 9, so it stays an
  // exact half circle around the same centre. With w 200 the radii are 84, 75, 66 and 57. The
  // stroke of 9.5 is wider than the step, which closes the seams. The meadow must come later, as
  // it covers the feet.
  garden: (w: number, h: number): Svg =>
    [
      sky(w, h, '#8FD3FF', '#E9F8FF'),
      ...['#FF9C9C', '#FFD27A', '#9FE0A8', '#9CCBFF'].map((colour, i) =>
        path(
          `M${w * 0.08 + i * 9} ${h * 0.86} A${w * 0.42 - i * 9} ${w * 0.42 - i * 9} 0 0 1 ${w * 0.92 - i * 9} ${h * 0.86}`,
          { stroke: colour, strokeWidth: 9.5, opacity: 0.85 },
        ),
      ),
      cloud(w * 0.2, h * 0.24, 0.8),
      cloud(w * 0.84, h * 0.3, 0.6),
      meadow(w, h),
      flat('sunflower', w * 0.24, h * 0.78, 52),
      flat('tulip', w * 0.76, h * 0.84, 40),
      flat('tulip', w * 0.64, h * 0.86, 34),
    ].join(''),

  day: (w: number, h: number): Svg =>
    [
      sky(w, h, '#8FD3FF', '#D9F3FF'),
      sun(w * 0.72, h * 0.27),
      cloud(w * 0.33, h * 0.32, 0.9),
      cloud(w * 0.8, h * 0.48, 0.62),
      meadow(w, h),
      tree(w * 0.5, h * 0.78, 1, '#5FB568'),
      tree(w * 0.62, h * 0.82, 0.8, '#6FC274'),
    ].join(''),

  school: (w: number, h: number): Svg =>
    [
      sky(w, h, '#7CC6FF', '#DDF3FF'),
      sun(w * 0.16, h * 0.2),
      cloud(w * 0.78, h * 0.2, 0.8),
      meadow(w, h),
      icon('school', w * 0.6, h * 0.58, 100),
      tree(w * 0.2, h * 0.8, 0.9, '#5FB568'),
      tree(w * 0.92, h * 0.84, 0.8, '#6FC274'),
    ].join(''),

  // The string is painted before the kite, which hides its upper end.
  kite: (w: number, h: number): Svg =>
    [
      sky(w, h, '#86B9FF', '#E9E4FF'),
      cloud(w * 0.24, h * 0.26, 1),
      cloud(w * 0.8, h * 0.56, 0.7),
      hills(w, h, ['#9BDC9E', '#68BF84'], ['#B9E89A', '#86CF80']),
      path(`M${w * 0.7} ${h * 0.3} Q${w * 0.5} ${h * 0.6} ${w * 0.32} ${h * 0.8}`, { stroke: '#fff', strokeWidth: 3 }),
      icon('kite', w * 0.72, h * 0.26, 62),
      icon('ferris-wheel', w * 0.2, h * 0.66, 70),
    ].join(''),

  // The path narrows from 0.32 of the width at the bottom to a fixed 12 at the far end. With w 200
  // that is from 64 to 12.
  autumn: (w: number, h: number): Svg =>
    [
      sky(w, h, '#9CCFF2', '#F3F1E4'),
      cloud(w * 0.26, h * 0.22, 0.9),
      cloud(w * 0.76, h * 0.32, 0.7),
      hills(w, h, ['#E5D98A', '#C9BC62'], ['#F0E2A0', '#D9C878']),
      tree(w * 0.16, h * 0.72, 1.3, '#F2A04C'),
      tree(w * 0.84, h * 0.76, 1.2, '#E8754E'),
      tree(w * 0.64, h * 0.8, 0.8, '#F5C04F'),
      path(
        `M${w * 0.34} ${h} Q${w * 0.5} ${h * 0.74} ${w * 0.48} ${h * 0.74} h12 Q${w * 0.62} ${h * 0.84} ${w * 0.66} ${h}Z`,
        '#E88A6A',
      ),
      ...[
        [0.3, 0.5],
        [0.44, 0.62],
        [0.7, 0.56],
      ].map(([x, y], i) => flat('maple-leaf', w * x, h * y, 22, i * 50)),
    ].join(''),

  // The mountains come after the sun and cover its lower part. With h 300 the disc reaches up to
  // 168 while the peak in front of it is at 180, so only a rim shows.
  sunset: (w: number, h: number): Svg =>
    [
      sky(w, h, '#8D8FD8', '#F3A6A8', '#FFD9A0'),
      circle(w * 0.62, h * 0.66, 70, { fill: '#FFE9B0', opacity: 0.8, filter: blur(14) }),
      circle(w * 0.62, h * 0.66, 30, '#FFF0C0'),
      flat('star', w * 0.2, h * 0.16, 18),
      flat('star', w * 0.84, h * 0.12, 14),
      cloud(w * 0.28, h * 0.42, 0.9, '#FFC9C0', 0.9),
      path(
        `M0 ${h * 0.78} L${w * 0.22} ${h * 0.56} L${w * 0.4} ${h * 0.76} L${w * 0.62} ${h * 0.6} L${w} ${h * 0.82} V${h} H0Z`,
        { fill: '#8A79B8', stroke: '#8A79B8', strokeWidth: 8 },
      ),
      ellipse(w * 0.3, h * 1.05, w * 0.6, h * 0.22, '#6C8F86'),
      ellipse(w * 0.85, h * 1.06, w * 0.4, h * 0.2, '#7BA08F'),
    ].join(''),

  // Houses get the full h as their height although they start lower down, so they run out of the
  // picture and never show a bottom edge. The two green ellipses then cover the streets.
  city: (w: number, h: number): Svg =>
    [
      sky(w, h, '#7FB9EC', '#FCE6CE'),
      sun(w * 0.8, h * 0.22, '#FFE08A'),
      cloud(w * 0.3, h * 0.22, 0.9),
      ...(
        [
          [0.02, 0.46, 0.15, '#B9C6E2'],
          [0.2, 0.3, 0.14, '#A7B7DA'],
          [0.38, 0.52, 0.16, '#C4CEE6'],
          [0.58, 0.36, 0.15, '#A7B7DA'],
          [0.77, 0.5, 0.2, '#B9C6E2'],
        ] as const
      ).map(([x, y, width, fill]) => house(w * x, h * y, w * width, h, fill)),
      ellipse(w * 0.3, h * 1.08, w * 0.5, h * 0.2, '#8CC98A'),
      ellipse(w * 0.85, h * 1.08, w * 0.4, h * 0.18, '#A3D694'),
    ].join(''),
};

export type ViewName = keyof typeof views;

/**
 * A house hangs from its top left corner. The lights depend on its width but not on its height, so
 * they fill only the upper 105 units.
 */
function house(x: number, y: number, width: number, height: number, fill: string): Svg {
  // Even numbers go to the left column and odd ones to the right, six rows in all. Light 5 is in
  // the right column, third row: x + 0.56 of the width, y + 12 + 2 * 17 = y + 46.
  const lights = Array.from({ length: 12 }, (_, i) =>
    rect(x + width * (0.2 + (i % 2) * 0.36), y + 12 + Math.floor(i / 2) * 17, width * 0.22, 8, 3, {
      fill: '#FFF3C8',
      opacity: 0.85,
    }),
  );
  return rect(x, y, width, height, 7, { fill, filter: soft(4) }) + lights.join('');
}
