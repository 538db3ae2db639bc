import { limb, type Point } from '#art/figure/limb';
import { shadow, soft } from '#art/kit/light';
import { group, path, type Svg } from '#art/kit/svg';
import { colours } from '#art/kit/tones';

/** Each part of the hand as a stroke: from, to, width at both ends. The tip of the finger is at 0, 0, pointing up. */
const STROKES: readonly { from: Point; to: Point; widths: readonly [number, number]; isPalm?: true }[] = [
  { from: [-20, 76], to: [4, 108], widths: [24, 30] },
  { from: [24, 104], to: [44, 106], widths: [62, 58], isPalm: true },
  { from: [32, 106], to: [33, 128], widths: [68, 60], isPalm: true },
  { from: [1, 14], to: [7, 88], widths: [27, 31] },
  { from: [31, 62], to: [31, 88], widths: [27, 27] },
  { from: [52, 68], to: [51, 92], widths: [26, 26] },
  { from: [71, 77], to: [69, 98], widths: [23, 23] },
];
const SLEEVE: readonly Point[] = [
  [2, 150],
  [64, 150],
  [67, 214],
  [-1, 214],
];
const CUFF: readonly Point[] = [
  [-8, 130],
  [74, 130],
  [74, 160],
  [-8, 160],
];

const round = (value: number) => Math.round(value * 10) / 10;

/**
 * A hand that points at 0, 0; `angle` 0 is up, 180 down. Its points are turned and not the finished drawing, so that the
 * light comes from the top left whichever way it points.
 */
export function pointingHand(angle: number): Svg {
  const turn = (angle * Math.PI) / 180;
  const turned = ([x, y]: Point): Point => [
    x * Math.cos(turn) - y * Math.sin(turn),
    x * Math.sin(turn) + y * Math.cos(turn),
  ];
  const fingers = STROKES.map(({ from, to, widths, isPalm }) => {
    const [start, end] = [turned(from), turned(to)];
    const middle: Point = [(start[0] + end[0]) / 2, (start[1] + end[1]) / 2];
    return { outline: limb([start, middle, end], ...widths), isPalm };
  });
  const sleeve = roundedOutline(SLEEVE.map(turned), 12);
  const cuff = roundedOutline(CUFF.map(turned), 13);

  const rim = { fill: colours.white, stroke: colours.white, strokeWidth: 13 };
  const outlines = [...fingers.map((finger) => finger.outline), sleeve, cuff];
  return [
    group(
      outlines.map((outline) => path(outline, rim)),
      { filter: shadow(7, 7, 0.4) },
    ),
    path(sleeve, { fill: '#6FB3E8', filter: soft(6) }),
    ...fingers.map(({ outline, isPalm }) =>
      path(outline, {
        fill: isPalm ? '#FFDCC2' : '#FFE3CC',
        filter: soft(isPalm ? 5 : 3.6, { light: 0.6, shade: 0.8 }),
      }),
    ),
    path(cuff, { fill: colours.cream, filter: soft(4) }),
  ].join('');
}

/** A closed outline through the points, with round corners. */
function roundedOutline(points: readonly Point[], radius: number): string {
  const towards = (from: Point, to: Point) => {
    const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
    const at = (axis: 0 | 1) => round(from[axis] + ((to[axis] - from[axis]) * radius) / length);
    return `${at(0)} ${at(1)}`;
  };
  const corners = points.map((corner, i) => {
    const before = points[(i + points.length - 1) % points.length];
    const after = points[(i + 1) % points.length];
    return `${towards(corner, before)} Q${round(corner[0])} ${round(corner[1])} ${towards(corner, after)}`;
  });
  return `M${corners.join('L')}Z`;
}
