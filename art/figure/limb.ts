import type { Svg } from '#art/kit/svg';

export type Point = readonly [x: number, y: number];
/** A quadratic curve: start, bend, end. */
export type Line = readonly [Point, Point, Point];

const STEPS = 16;
const round = (value: number) => Math.round(value * 100) / 100;

/**
 * The outline of an arm, a leg or a tail along a curve, `from` wide at its start and `to` wide at its end. The ends
 * are round; `cap` flattens the last one.
 */
export function limb([start, bend, end]: Line, from: number, to: number, cap = 0.5): Svg {
  const left: string[] = [];
  const right: string[] = [];
  for (let i = 0; i <= STEPS; i++) {
    const t = i / STEPS;
    const u = 1 - t;
    const x = u * u * start[0] + 2 * u * t * bend[0] + t * t * end[0];
    const y = u * u * start[1] + 2 * u * t * bend[1] + t * t * end[1];
    const dx = 2 * u * (bend[0] - start[0]) + 2 * t * (end[0] - bend[0]);
    const dy = 2 * u * (bend[1] - start[1]) + 2 * t * (end[1] - bend[1]);
    const norm = Math.hypot(dx, dy) || 1;
    const half = (from + (to - from) * t) / 2;
    left.push(`${round(x - (dy / norm) * half)} ${round(y + (dx / norm) * half)}`);
    right.unshift(`${round(x + (dy / norm) * half)} ${round(y - (dx / norm) * half)}`);
  }
  const endRadius = round(to * cap);
  const startRadius = round(from / 2);
  return `M${left.join('L')}A${endRadius} ${endRadius} 0 0 0 ${right.join('L')}A${startRadius} ${startRadius} 0 0 0 ${left[0]}Z`;
}

export const straight = (length: number, from = 0): Line => [
  [0, from],
  [0, from + length / 2],
  [0, from + length],
];

/** The first part of a curve: a sleeve on its arm. */
export function firstShare([start, bend, end]: Line, share: number): Line {
  const towards = (a: Point, b: Point): Point => [a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share];
  const first = towards(start, bend);
  return [start, first, towards(first, towards(bend, end))];
}
