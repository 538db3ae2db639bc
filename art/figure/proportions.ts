/** The measures of a body in design pixels. Widths are half widths, except for the limbs. */
export interface Proportions {
  height: number;
  headWidth: number;
  headHeight: number;
  leg: number;
  shoulder: number;
  hip: number;
  /** From the chin to the collar; negative while the chin still covers it. */
  neck: number;
  limb: number;
}

export type Stage = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;
export const stages = [1, 2, 3, 4, 5, 6, 7, 8] as const;

export const proportions = (
  height: number,
  headWidth: number,
  headHeight: number,
  leg: number,
  shoulder: number,
  hip: number,
  neck: number,
  limb: number,
): Proportions => ({ height, headWidth, headHeight, leg, shoulder, hip, neck, limb });

/** The boy as he grows. The baby sits; its body has a shape of its own. */
export const boy: Record<Stage, Proportions> = {
  1: proportions(207, 70, 61, 12, 38, 40, -7, 30),
  2: proportions(232, 72, 65, 44, 33, 39, -8, 27),
  3: proportions(272, 73, 67, 62, 34, 38, -7, 26),
  4: proportions(304, 71, 67, 80, 35, 37, -5, 25),
  5: proportions(338, 69, 66, 102, 37, 36, -3, 25),
  6: proportions(374, 65, 65, 126, 39, 36, 0, 25),
  7: proportions(404, 62, 63, 146, 41, 36, 3, 25),
  8: proportions(424, 60, 62, 158, 43, 37, 5, 25),
};

/** Where the parts are joined: y is counted from the floor, upwards negative. */
export interface Bones {
  headWidth: number;
  headHeight: number;
  /** From the neck up to the centre of the head. */
  headUp: number;
  hip: number;
  neck: number;
  shoulder: readonly [x: number, y: number];
  arm: number;
  /** Top of a leg. */
  legTop: readonly [x: number, y: number];
  leg: number;
  footX: number;
  /** Upper and lower edge of the torso. */
  collar: number;
  hem: number;
}

export function bonesOf(body: Proportions): Bones {
  const { height, headWidth, headHeight, leg, shoulder, hip, neck } = body;
  const chin = 2 * headHeight - height;
  const collar = chin + neck;
  const hem = 4 - leg;
  return {
    headWidth,
    headHeight,
    headUp: headHeight - 10,
    hip: -leg,
    neck: chin - 10,
    shoulder: [shoulder - 5, collar + 15],
    arm: ((hem - collar) * 0.98 + 8) * 0.9,
    legTop: [hip * 0.5, -leg],
    leg: leg - 14,
    footX: hip * 0.5 + 2,
    collar,
    hem,
  };
}

/** The baby sits on the floor with its legs forward. */
export const babyBones: Bones = {
  headWidth: 70,
  headHeight: 61,
  headUp: 50,
  hip: -12,
  neck: -96,
  shoulder: [38, -80],
  arm: 50,
  legTop: [24, -30],
  leg: 0,
  footX: 0,
  collar: -96,
  hem: 0,
};

export const bones = (stage: Stage): Bones => (stage === 1 ? babyBones : bonesOf(boy[stage]));
