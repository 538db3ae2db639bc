import type { MoodName } from '#art/figure/expressions';
import { face } from '#art/figure/head';
import { limb, type Point } from '#art/figure/limb';
import { headLook } from '#art/figure/parts';
import { icon } from '#art/kit/icon';
import { soft } from '#art/kit/light';
import { ellipse, group, path, place, type Svg } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';

const BLANKET = '#A9DDFB';
const SKIN = ['#FFE3CC', '#FFDCC2', '#FFD0B0'] as const;

/** The newborn wrapped in his blanket, lying with his head to the left; 0, 0 is his middle. */
export const newborn = (mood: MoodName): Svg =>
  [
    path(
      limb(
        [
          [-60, -2],
          [10, 16],
          [100, 16],
        ],
        108,
        56,
      ),
      { fill: BLANKET, filter: soft(7) },
    ),
    ellipse(-62, -14, 66, 58, { fill: lighten(BLANKET, 0.45), filter: soft(5) }),
    place(-62, -16, face(headLook(1), mood), { scale: 0.68, rotate: -8 }),
    path('M-22 -46 C20 -26 62 -26 108 -12 C124 12 104 44 74 46 C24 54 -30 52 -62 42 C-26 30 -10 -4 -22 -46Z', {
      fill: BLANKET,
      filter: soft(7),
    }),
    path('M-18 -34 C4 -6 0 26 -32 42', { stroke: darken(BLANKET, 0.2), strokeWidth: 3.4, opacity: 0.45 }),
    icon('star', 30, 0, 17, { flat: true }),
    icon('star', 66, 14, 17, { flat: true }),
    icon('star', 34, 30, 17, { flat: true }),
  ].join('');

/** A very small hand that holds on to a big finger. The finger comes down from the upper right. */
export function holdingHands(w: number, h: number): Svg {
  const [x, y] = [w * 0.5, h * 0.44];
  const along = [0.74, -0.67] as const;
  const at = (forward: number, aside: number): Point => [
    x + along[0] * forward - along[1] * aside,
    y + along[1] * forward + along[0] * aside,
  ];
  const part = (from: Point, to: Point, fromWidth: number, toWidth: number, fill: string, strength: number) =>
    path(limb([from, [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2], to], fromWidth, toWidth), {
      fill,
      filter: soft(strength),
    });
  return group([
    part([w * -0.06, h * 0.92], [w * 0.2, h * 0.7], 70, 60, '#8FD8C4', 7),
    part([w * 0.17, h * 0.72], [w * 0.24, h * 0.66], 62, 60, '#FFFDF8', 4),
    part([w * 0.27, h * 0.62], at(-12, 6), 46, 66, SKIN[1], 5),
    part(at(120, 0), at(-36, 0), 42, 34, SKIN[2], 6),
    ...[27, 9, -9, -26].map((forward) => part(at(forward, -17), at(forward - 2, 15), 20, 20, SKIN[0], 3.6)),
  ]);
}
