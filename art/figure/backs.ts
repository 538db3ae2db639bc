import { soft } from '#art/kit/light';
import { path, rect, type Svg } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';
import type { TorsoSpace } from './tops';

type DrawBack = (space: TorsoSpace, colour: string) => Svg;

/** What hangs behind the body. */
export const backs = {
  schoolBag: ({ collar: t, hem: b, shoulder: s }, colour) =>
    rect(-s - 13, t + 12, s * 2 + 26, b - t - 6, 20, { fill: colour, filter: soft(6) }),

  cape: ({ collar: t, hem: b, shoulder: s, hip }, colour) =>
    path(
      `M${-s} ${t + 2} Q0 ${t - 6} ${s} ${t + 2} C${s + 14} ${t + 50} ${hip + 20} ${b} ${hip + 32} ${b + 26} Q${hip * 0.5} ${b + 40} 0 ${b + 30} Q${-hip * 0.5} ${b + 40} ${-hip - 32} ${b + 26} C${-hip - 20} ${b} ${-s - 14} ${t + 50} ${-s} ${t + 2}Z`,
      { fill: colour, filter: soft(7) },
    ),

  tail: ({ hem: b, hip }, colour) =>
    path(
      `M${hip - 14} ${b - 16} C${hip + 18} ${b - 2} ${hip + 40} ${b + 2} ${hip + 50} ${b - 20} C${hip + 48} ${b + 14} ${hip + 10} ${b + 24} ${hip - 16} ${b + 10}Z`,
      {
        fill: colour,
        filter: soft(5),
      },
    ) +
    path(`M${hip + 16} ${b - 4} l4 -11 l7 9 M${hip + 30} ${b - 8} l6 -10 l4 9`, {
      fill: lighten(colour, 0.4),
      stroke: lighten(colour, 0.4),
      strokeWidth: 3,
    }),
} satisfies Record<string, DrawBack>;

export type BackName = keyof typeof backs;

/** What of it shows in front, such as straps. */
export function straps(
  back: BackName | undefined,
  { collar: t, hem: b, shoulder: s }: TorsoSpace,
  colour: string,
): Svg {
  if (back === 'schoolBag') {
    return [-1, 1]
      .map((side) =>
        path(`M${side * s * 0.62} ${t} Q${side * s * 0.86} ${(t + b) / 2} ${side * s * 0.8} ${b - 4}`, {
          stroke: colour,
          strokeWidth: 9,
        }),
      )
      .join('');
  }
  if (back === 'cape') {
    return path(`M${-s * 0.8} ${t + 4} Q0 ${t + 20} ${s * 0.8} ${t + 4}`, {
      stroke: darken(colour, 0.1),
      strokeWidth: 8,
    });
  }
  return '';
}
