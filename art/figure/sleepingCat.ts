/*
 * Composes one still picture of a curled-up cat from the shared cat parts, plus a tail shaped with
 * limb.
 */
import { blur, soft } from '#art/kit/light';
import { ellipse, path, place, type Svg } from '#art/kit/svg';
import { catParts, ginger } from './cat';
import { limb } from './limb';

/** The cat, curled up with its head on its paws; it lies on y 0. For pictures that don't move. */
export function sleepingCat(): Svg {
  const parts = catParts();
  const { fur, white } = ginger;
  // Starts under the body's right side, bends below y 0 and narrows from 24 to 17.
  const tail = limb(
    [
      [66, -16],
      [58, 14],
      [-14, 0],
    ],
    24,
    17,
  );
  // Ends at the same point and width as the tail, so the white covers its end exactly.
  const tip = limb(
    [
      [6, 5],
      [-4, 4],
      [-14, 0],
    ],
    18,
    17,
  );
  const head = [
    place(28, -26, parts.ear) + place(-28, -26, parts.ear, { scaleX: -1 }),
    parts.head,
    place(-18, 5, parts['eye-shut']) + place(18, 5, parts['eye-shut']),
    place(0, 14, parts.muzzle),
  ];
  // Tail and head follow the body because they lie in front of it.
  return [
    ellipse(0, 0, 84, 15, { fill: '#5A2F5E', opacity: 0.26, filter: blur(4) }),
    parts['body-loaf'],
    path(tail, { fill: fur, filter: soft(4) }),
    path(tip, { fill: white, filter: soft(3) }),
    place(-34, -26, head, { rotate: -6 }),
  ].join('');
}
