import { type Drawing, drawing } from '#art/atlas';
import { place, type Svg } from '#art/kit/svg';
import { arm, babyArm, babyLeg, babyTorso, back, hat, leg, shoe, torso, wearerOf } from './clothes';
import { eyeNames, mouthNames } from './expressions';
import type { HaircutName } from './hair';
import { backHair, brow, cheek, eye, eyeNames, frontHair, type HeadLook, mouth, mouthNames, nose, skull } from './head';
import { outfits } from './outfits';
import { bones, type Stage } from './proportions';

/** How far a part reaches from its pivot. Transparent edges cost nothing in the game, only time to draw. */
interface Reach {
  left: number;
  up: number;
  right?: number;
  down: number;
}

/** A picture that the skeleton holds by its pivot, the point 0, 0 of the drawing. */
export function part(svg: Svg, { left, up, right = left, down }: Reach): Drawing {
  const width = Math.ceil(left + right);
  const height = Math.ceil(up + down);
  return drawing(width, height, place(left, up, svg), { anchor: { x: left / width, y: up / height } });
}

const haircutAt: Record<Stage, HaircutName> = {
  1: 'baby',
  2: 'boy',
  3: 'boy',
  4: 'spike',
  5: 'spike',
  6: 'boy',
  7: 'spike',
  8: 'boy',
};

/** The boy's head at each age. */
export function headLook(stage: Stage): HeadLook {
  const { headWidth, headHeight } = bones(stage);
  return { width: headWidth, height: headHeight, haircut: haircutAt[stage], hair: 'cocoa', skin: 'fair' };
}

/** The pictures that all outfits of a stage share. */
export function headParts(stage: Stage): Record<string, Drawing> {
  const look = headLook(stage);
  const { width: u, height: v } = look;
  const feature = (svg: Svg) => part(svg, { left: u * 0.28, up: v * 0.32, down: v * 0.32 });
  return {
    'head.png': part(skull(look), { left: u * 1.22, up: v * 1.1, down: v * 1.1 }),
    'cheek.png': part(cheek(look), { left: u * 0.4, up: v * 0.34, down: v * 0.34 }),
    'nose.png': feature(nose(look)),
    ...Object.fromEntries(eyeNames.map((name) => [name ? `eye-${name}.png` : 'eye.png', feature(eye(look, name))])),
    ...Object.fromEntries(mouthNames.map((name) => [`mouth-${name}.png`, feature(mouth(look, name))])),
    'brow.png': feature(brow(look)),
    ...(stage === 1
      ? // The baby's curl turns about its root.
        { 'hair.png': part(place(0, v * 0.9, frontHair(look)), { left: u * 0.6, up: v * 0.6, down: v * 0.3 }) }
      : {
          'hair.png': part(frontHair(look), { left: u * 1.25, up: v * 1.4, down: v * 0.4 }),
          'hairBack.png': part(backHair(look), { left: u * 1.25, up: v * 1.3, down: v * 0.8 }),
        }),
  };
}

/** The pictures that make an outfit: "torso_30001.png" and so on. */
export function outfitParts(id: number): Record<string, Drawing> {
  const outfit = outfits[id];
  const wearer = wearerOf(outfit);
  const { headWidth: u, headHeight: v, hip, arm: armLength, leg: legLength } = wearer.bones;
  const parts: Record<string, Drawing> = {};
  if (outfit.stage === 1) {
    parts.torso = part(place(0, 12, babyTorso(outfit)), { left: 72, up: 100, down: 24 });
    parts.arm = part(babyArm(outfit), { left: 26, up: 24, down: 72 });
    parts.leg = part(babyLeg(outfit), { left: 26, up: 26, right: 82, down: 44 });
  } else {
    const { skirt = 0 } = outfit;
    parts.torso = part(place(0, -hip, torso(outfit, wearer)), {
      left: wearer.body.hip + 24 + skirt * 0.3,
      up: hip - wearer.bones.collar + 24,
      down: 30 + skirt,
    });
    parts.arm = part(arm(outfit, wearer), { left: 30, up: 24, down: armLength + 22 });
    parts.leg = part(leg(outfit, wearer), { left: 30, up: 24, down: legLength + 22 });
    parts.shoe = part(shoe(outfit), { left: 26, up: 22, down: 20 });
    if (outfit.back) {
      parts.bag = part(place(0, -hip, back(outfit, wearer)), {
        left: 100,
        up: hip - wearer.bones.collar + 20,
        down: 60,
      });
    }
  }
  if (outfit.hat) {
    // It sits on the top of the head and sways about it.
    parts.hat = part(place(0, v * 0.9, hat(outfit, u, v)), { left: u * 1.7, up: v * 1.5, down: v * 2.6 });
  }
  return Object.fromEntries(Object.entries(parts).map(([name, picture]) => [`${name}_${id}.png`, picture]));
}
