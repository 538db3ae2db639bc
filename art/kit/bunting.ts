/*
 * Draws a string with twelve flags in a space 750 wide, which bunting then scales to the width
 * asked for.
 */
import { soft } from './light';
import { path, place, type Svg } from './svg';

const FLAGS = ['#F7666F', '#FFC24D', '#3FC6A4', '#5FB3FA', '#9170F2'];

/** Coloured flags on a string that hangs in two arcs across a picture. */
export const bunting = (y: number, width: number): Svg => place(0, y, garland(0), { scale: width / 750 });

function garland(y: number): Svg {
  const along = (from: number, bend: number, to: number, t: number) =>
    (1 - t) ** 2 * from + 2 * t * (1 - t) * bend + t ** 2 * to;
  type Arc = readonly [from: number, bend: number, to: number];
  const arcs: readonly { x: Arc; y: Arc }[] = [
    { x: [-10, 190, 375], y: [y, y + 54, y + 8] },
    { x: [375, 560, 760], y: [y + 8, y + 54, y] },
  ];
  const flags = arcs.flatMap((arc, side) =>
    Array.from({ length: 6 }, (_, i) => {
      // Runs from about 0.09 to 0.91, so no flag hangs right at the end of an arc.
      const t = (i + 0.55) / 6.1;
      const x = along(...arc.x, t);
      const top = along(...arc.y, t);
      // The second arc counts on from 6, so the colours go round without a break where the arcs
      // meet.
      const fill = FLAGS[(i + side * 6) % FLAGS.length];
      return path(`M${x - 19} ${top} L${x + 19} ${top} L${x} ${top + 40}Z`, {
        fill,
        stroke: fill,
        strokeWidth: 5,
        filter: soft(3.4),
      });
    }),
  );
  // Repeats the numbers of arcs; change both together, or the flags leave the string.
  const string = path(`M-10 ${y} Q190 ${y + 54} 375 ${y + 8} Q560 ${y + 54} 760 ${y}`, {
    stroke: '#C98F62',
    strokeWidth: 4,
  });
  return string + flags.join('');
}
