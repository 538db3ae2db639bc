export type Eyes = '' | 'joy' | 'shut';
export type Mouth = 'smile' | 'calm' | 'open' | 'o' | 'sad' | 'pout';

export const eyeNames: readonly Eyes[] = ['', 'joy', 'shut'];
export const mouthNames: readonly Mouth[] = ['smile', 'calm', 'open', 'o', 'sad', 'pout'];

/** Where the parts of a face lie, in shares of the half width and half height, from the centre of the head. */
export const faceMap = {
  eye: [0.43, 0.2],
  brow: [0.435, -0.15],
  cheek: [0.64, 0.46],
  nose: [0, 0.4],
  mouth: [0, 0.58],
} as const;

export interface Expression {
  eyes: Eyes;
  mouth: Mouth;
  /** How far the brows are lifted (px, down is positive) and tilted (degrees, inner ends up is positive). */
  brow?: readonly [lift: number, tilt: number];
}

/** The moods of everybody in the game; the boy's figure changes between them. */
export const moods = {
  happy: { eyes: '', mouth: 'smile' },
  joy: { eyes: 'joy', mouth: 'open', brow: [-3, 4] },
  laugh: { eyes: '', mouth: 'open', brow: [-2, 0] },
  calm: { eyes: '', mouth: 'calm' },
  wonder: { eyes: '', mouth: 'o', brow: [-3, 0] },
  sleep: { eyes: 'shut', mouth: 'o' },
  dream: { eyes: 'shut', mouth: 'smile' },
  sad: { eyes: '', mouth: 'sad', brow: [-1, 16] },
  cross: { eyes: '', mouth: 'pout', brow: [5, -20] },
  huff: { eyes: 'shut', mouth: 'pout', brow: [4, -20] },
} as const satisfies Record<string, Expression>;

export type MoodName = keyof typeof moods;
