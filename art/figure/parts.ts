/*
 * Cuts the figure and its props into separate pictures for a skeleton, keyed by file name. Each
 * drawing is shifted so that its joint is at 0, 0, then part puts it in a box and records where in
 * the box the joint lies. headParts depends on the stage alone, outfitParts on one outfit, and
 * thingParts wraps drawings that the caller supplies. The boxes are set by hand from the sizes
 * used in the drawing code, so a drawing that grows needs a larger reach here.
 */
import { type Drawing, drawing } from '#art/atlas';
import { place, type Svg } from '#art/kit/svg';
import { arm, babyArm, babyLeg, babyTorso, back, hat, leg, shoe, torso, wearerOf } from './clothes';
import { eyeNames, mouthNames } from './expressions';
import type { HaircutName } from './hair';
import { backHair, brow, cheek, eye, frontHair, type HeadLook, mouth, nose, skull } from './head';
import { outfits } from './outfits';
import { bones, type Stage } from './proportions';

/** How far a part reaches from its pivot. Transparent edges cost nothing in the game, only time to draw. */
interface Reach {
  /**
   * All four are positive distances, also those towards negative x and y. Without `right` the box
   * is symmetrical about the pivot.
   */
  left: number;
  up: number;
  right?: number;
  down: number;
}

/** A picture that the skeleton holds by its pivot, the point 0, 0 of the drawing. */
export function part(svg: Svg, { left, up, right = left, down }: Reach): Drawing {
  // Sizes are rounded up to whole pixels, and the anchor is divided by the rounded size, so the
  // pivot stays exactly at left, up. The baby's arm, with left 26, up 24 and down 72, gives 52 by
  // 96 and the anchor 0.5, 0.25.
  const width = Math.ceil(left + right);
  const height = Math.ceil(up + down);
  return drawing(width, height, place(left, up, svg), { anchor: { x: left / width, y: up / height } });
}

/**
 * The Record type demands an entry for each stage, so a new stage does not compile until it has a
 * haircut.
 */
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
  // Eye scale, lashes and brow are left to their defaults in the drawing functions.
  return { width: headWidth, height: headHeight, haircut: haircutAt[stage], hair: 'cocoa', skin: 'fair' };
}

/** The pictures that all outfits of a stage share. */
export function headParts(stage: Stage): Record<string, Drawing> {
  const look = headLook(stage);
  const { width: u, height: v } = look;
  // One box for eyes, mouths, nose and brow: pictures swapped for one another keep the same size
  // and anchor, so a change of expression does not shift the face.
  const feature = (svg: Svg) => part(svg, { left: u * 0.28, up: v * 0.32, down: v * 0.32 });
  // Eye and brow are drawn for the right side only. Stage 1 gets no hairBack.png, because backHair
  // is empty for the baby's cut.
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

/**
 * The longest skirt that the seated torso shows, in the same units as an outfit's `skirt`.
 */
const SEATED_SKIRT = 24;

/** The pictures that make an outfit: "torso_30001.png" and so on. */
export function outfitParts(id: number): Record<string, Drawing> {
  // The id must be a key of outfits, as its entry is read straight away.
  const outfit = outfits[id];
  const wearer = wearerOf(outfit);
  const { headWidth: u, headHeight: v, hip, arm: armLength, leg: legLength } = wearer.bones;
  const parts: Record<string, Drawing> = {};
  // The baby has a body of its own and gets no shoe, bag or seated torso. A hat is handled after
  // both branches.
  if (outfit.stage === 1) {
    parts.torso = part(place(0, 12, babyTorso(outfit)), { left: 72, up: 100, down: 24 });
    parts.arm = part(babyArm(outfit), { left: 26, up: 24, down: 72 });
    parts.leg = part(babyLeg(outfit), { left: 26, up: 26, right: 82, down: 44 });
  } else {
    // The torso is drawn with y 0 on the floor, and `hip` is negative, so moving it by -hip brings
    // the hip to the pivot. With a hip at -158 and a collar at -295, `up` is 161. The box widens
    // by 0.3 for each unit of skirt, to leave room for the flare.
    const drawTorso = (skirt: number) =>
      part(place(0, -hip, torso({ ...outfit, skirt }, wearer)), {
        left: wearer.body.hip + 24 + skirt * 0.3,
        up: hip - wearer.bones.collar + 24,
        down: 30 + skirt,
      });
    const { skirt = 0 } = outfit;
    // A skirt of exactly 24 or less has no torso-sit picture, so whoever seats the figure has to
    // fall back on this one.
    parts.torso = drawTorso(skirt);
    // A long robe would hang out from under the desk.
    if (skirt > SEATED_SKIRT) parts['torso-sit'] = drawTorso(SEATED_SKIRT);
    parts.arm = part(arm(outfit, wearer), { left: 30, up: 24, down: armLength + 22 });
    parts.leg = part(leg(outfit, wearer), { left: 30, up: 24, down: legLength + 22 });
    parts.shoe = part(shoe(outfit), { left: 26, up: 22, down: 20 });
    // Uses the same hip pivot as the torso, so both can hang on one joint.
    if (outfit.back) {
      parts.bag = part(place(0, -hip, back(outfit, wearer)), {
        left: 100,
        up: hip - wearer.bones.collar + 20,
        down: 60,
      });
    }
  }
  // The hat is drawn around the centre of the head; moving it down by 0.9 puts the pivot near the
  // crown. `down` of 2.6 therefore reaches 1.7 half heights below the centre.
  if (outfit.hat) {
    // It sits on the top of the head and sways about it.
    parts.hat = part(place(0, v * 0.9, hat(outfit, u, v)), { left: u * 1.7, up: v * 1.5, down: v * 2.6 });
  }
  // The id is added last, so torso-sit becomes "torso-sit_30001.png".
  return Object.fromEntries(Object.entries(parts).map(([name, picture]) => [`${name}_${id}.png`, picture]));
}

/** Rough size of a thing that a motion brings along, from its pivot outwards. */
const thingReach: Record<string, Reach> = {
  bed: { left: 150, up: 290, down: 20 },
  quilt: { left: 140, up: 150, down: 24 },
  desk: { left: 150, up: 70, down: 130 },
  chair: { left: 80, up: 80, down: 100 },
  carried: { left: 50, up: 176, down: 110 },
  easel: { left: 80, up: 290, down: 14 },
  broom: { left: 50, up: 70, down: 230 },
  pram: { left: 116, up: 100, down: 20 },
  pramHood: { left: 130, up: 250, down: 20 },
  keyboard: { left: 90, up: 34, down: 46 },
  card: { left: 56, up: 64, down: 64 },
  shadow: { left: 100, up: 34, down: 34 },
  'hoop-far': { left: 104, up: 40, down: 40 },
  'hoop-near': { left: 104, up: 40, down: 40 },
  storybook: { left: 64, up: 54, down: 44 },
  book: { left: 66, up: 24, down: 40 },
  rattle: { left: 30, up: 64, down: 30 },
  tub: { left: 112, up: 108, down: 14 },
  feather: { left: 16, up: 96, right: 124, down: 14 },
  hand: { left: 60, up: 106, down: 20 },
  brush: { left: 46, up: 30, right: 88, down: 30 },
  board: { left: 26, up: 150, right: 76, down: 18 },
};

/**
 * A name without a row in thingReach gets a box of 108 by 108 with the pivot in its middle; a
 * larger thing needs a row of its own.
 */
export const thingParts = (drawn: Record<string, Svg>): Record<string, Drawing> =>
  Object.fromEntries(
    Object.entries(drawn).map(([name, svg]) => [
      `${name}.png`,
      part(svg, thingReach[name] ?? { left: 54, up: 54, down: 54 }),
    ]),
  );
