/*
 * Assembles whole figures for still pictures, with the floor at y 0 and the middle at x 0. The
 * joints come from bones, the clothes from the outfit's wearer and the head from face. Nothing is
 * cut into parts here, so the order in which pieces are joined is the only thing that decides what
 * covers what.
 */
import { blur } from '#art/kit/light';
import { ellipse, path, place, type Svg } from '#art/kit/svg';
import { catParts, ginger } from './cat';
import { arm, babyArm, babyLeg, babyTorso, back, hat, leg, shoe, torso, wearerOf } from './clothes';
import type { MoodName } from './expressions';
import { backHair, face } from './head';
import { outfits } from './outfits';
import { headLook } from './parts';
import { bones } from './proportions';

/**
 * Draws the left side first, so the right one lies on top where they overlap.
 */
const pair = (draw: (side: -1 | 1) => Svg) => draw(-1) + draw(1);
const floorShadow = (width: number) =>
  ellipse(0, 2, width, width * 0.16, { fill: '#5A2F5E', opacity: 0.2, filter: blur(5) });

/**
 * Read only for the standing boy, except `mood`, which the baby shows too.
 */
interface Pose {
  mood?: MoodName;
  /** Degrees by which each arm is lifted. */
  arms?: readonly [left: number, right: number];
  /** Degrees by which the legs are apart; the left one is in front when it is positive. */
  stride?: number;
}

/** The boy in an outfit, standing still with his feet at 0, 0; the baby sits. For pictures that don't move. */
export function standingBoy(outfitId: number, { mood = 'happy', arms = [9, 9], stride = 0 }: Pose = {}): Svg {
  const outfit = outfits[outfitId];
  const { stage } = outfit;
  const { neck, headUp, headWidth, headHeight, hip, shoulder, legTop, footX } = bones(stage);
  const look = headLook(stage);
  // This puts the crown exactly at the body's height. At stage 8 the neck is at -310 and headUp is
  // 52, so the centre is at -362 and, 62 further up, the top is at -424.
  const headY = neck - headUp;
  const head = place(0, headY, face(look, mood) + hat(outfit, headWidth, headHeight));
  // The baby's arms have a fixed angle, and it has no back hair to paint behind it.
  if (stage === 1) {
    return [
      floorShadow(86),
      pair((side) => place(side * legTop[0], legTop[1], babyLeg(outfit), { scaleX: side })),
      babyTorso(outfit),
      pair((side) => place(side * shoulder[0], shoulder[1], babyArm(outfit), { rotate: side * -34 })),
      head,
    ].join('');
  }
  const wearer = wearerOf(outfit);
  // Leg and shoe are joined before they are turned about the hip, so the shoe stays on the foot at
  // any stride. The two sides turn by opposite angles.
  const shod = (side: -1 | 1) =>
    place(
      side * legTop[0],
      hip,
      leg(outfit, wearer) + place(side * (footX - legTop[0]), wearer.bones.leg + 2, shoe(outfit), { scaleX: side }),
      { rotate: stride * side },
    );
  // Back hair, bag, legs and arms come before the torso, which hides where they join it; the head
  // closes the stack. Arm angles are negated by side so that a positive lift swings both hands
  // outwards.
  return [
    floorShadow(56),
    place(0, headY, backHair(look)),
    back(outfit, wearer),
    pair(shod),
    pair((side) =>
      place(side * shoulder[0], shoulder[1], arm(outfit, wearer), { rotate: -side * arms[side < 0 ? 0 : 1] }),
    ),
    torso(outfit, wearer),
    head,
  ].join('');
}

/** The cat, sitting with its feet at 0, 0. */
export function sittingCat(): Svg {
  const parts = catParts();
  // Starts behind the body, which is painted later and hides the root. The white stroke below
  // shares its end point and width, so it reads as the tip.
  const tail = 'M26 -10 Q78 -2 74 -46 Q72 -64 60 -66';
  return [
    floorShadow(60),
    path(tail, { stroke: ginger.fur, strokeWidth: 17 }),
    path('M70 -60 Q66 -66 60 -66', { stroke: ginger.white, strokeWidth: 17 }),
    parts['body-sit'],
    pair((side) => place(side * 12, -42, parts.paw)),
    pair((side) => place(side * 28, -130, parts.ear, { scaleX: side })),
    place(0, -70, parts.collar),
    place(0, -104, parts.head),
    place(0, -90, parts.muzzle),
    pair((side) => place(side * 18, -101, parts.eye)),
  ].join('');
}
