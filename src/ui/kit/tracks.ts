type Keys = readonly (readonly [frame: number, scale: number])[];

/** A control grows and shrinks as a whole: `tracks: { imgIcon: scales([0, 0], [5, 1.3], [9, 1]) }` */
export const scales = (...keys: Keys) => ({ scaleX: keys, scaleY: keys });

/** It breathes, so that one sees where to tap. */
export const breathing = scales([0, 1], [10, 1.05], [20, 1], [30, 0.95], [40, 1]);
