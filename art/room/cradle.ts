/*
 * Draws the cradle and the newborn who looks over an edge, as two separate drawings with their own
 * origins. The cradle stands on 0, 0 and grows upwards into negative y, while the baby is drawn
 * around the edge at y = 0, so whoever combines them has to move him up to the rim.
 */
import { babyArm } from '#art/figure/clothes';
import type { MoodName } from '#art/figure/expressions';
import { face } from '#art/figure/head';
import { outfits } from '#art/figure/outfits';
import { headLook } from '#art/figure/parts';
import { icon } from '#art/kit/icon';
import { soft, softLine } from '#art/kit/light';
import { circle, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { dots, plank, standing } from './furniture/joinery';
import { woods } from './woods';

/** The newborn's first bed, on rockers; it stands on 0, 0 until a cot is bought. */
export const cradle = (): Svg => {
  // Taken by position from the wood's shades: the light one for lining and rim, the middle one for
  // the body, the deep one for the rockers.
  const [light, middle, deep] = woods.birch;
  // Painted from back to front. The hood comes before the body, which hides its lower end, and the
  // rim comes after the lining. The frill's twelve bows of 25 run from -150 to 150, so they end
  // inside the rim, which spans -158 to 158 and carries a knob at each end.
  return [
    standing(146),
    path('M-126 -26 Q0 30 126 -26', { stroke: deep, strokeWidth: 15, filter: softLine(4) }),
    path('M-148 -176 C-168 -262 -60 -268 -40 -176Z', { fill: '#FFC3D0', filter: soft(7) }),
    path('M-146 -178 H146 Q140 -34 96 -26 H-96 Q-140 -34 -146 -178Z', { fill: middle, filter: soft(8) }),
    path('M-118 -152 H118 Q112 -54 82 -48 H-82 Q-112 -54 -118 -152Z', { fill: light, filter: soft(5) }),
    group(dots(-110, -140, 216, 90, '#FFC3D0', 44), {
      clip: inside(path('M-110 -146 H110 Q104 -58 78 -54 H-78 Q-104 -58 -110 -146Z')),
    }),
    icon('red-heart', 0, -100, 46),
    plank(-158, -194, 316, 30, light, 15, 6),
    path(
      'M-150 -166 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 q12.5 24 25 0 V-178 H-150Z',
      {
        fill: '#FFF6F4',
        filter: soft(3),
      },
    ),
    ...[-158, 158].map((x) => circle(x, -182, 14, { fill: '#FF9FB4', filter: soft(4) })),
  ].join('');
};

/** He looks over the edge; `tilt` rocks him from picture to picture. The edge lies at y = 0. */
export const babyOverEdge = (mood: MoodName, tilt: number): Svg => {
  // The same suit colours body and sleeves, so the two have to be read from one entry.
  const suit = outfits[10001];
  // The body reaches 12 below the edge, so no gap shows there. The arms move against each other: a
  // tilt of 5 puts the left one at -29 and the right one at -39 while the head turns by 5.
  return [
    rect(-46, -50, 92, 62, 30, { fill: suit.colours[0], filter: soft(6) }),
    ...[-1, 1].map((side) => place(side * 62, -34 - side * tilt, babyArm(suit), { rotate: side * 6, scale: 0.86 })),
    place(0, -78, face(headLook(1), mood), { rotate: tilt }),
  ].join('');
};
