/**
 * A figure is a set of part pictures on a skeleton (`Rig`), moved by keyframes (`Motion`). Lengths are design pixels,
 * times milliseconds, angles degrees. The origin lies on the floor between the feet, y points down.
 */

/** How a value travels to its next key. Without one it flows through the keys and rests only at turning points. */
export type Ease = 'in' | 'out' | 'even' | 'hold' | 'over';
export type Key<V> = [ms: number, value: V, ease?: Ease];
/** A plain value holds for the whole motion. */
export type Track<V> = V | Key<V>[];

export interface Tracks {
  x?: Track<number>;
  y?: Track<number>;
  rot?: Track<number>;
  scale?: Track<number>;
  alpha?: Track<number>;
  /** 1.1 = a tenth taller and a little thinner. */
  stretch?: Track<number>;
  /** Head: turned to the right (1) or left (-1). */
  turn?: Track<number>;
  /** Head: down (1) or up (-1). */
  nod?: Track<number>;
  /** Arm: 0 hangs, 90 points outwards, 180 up. */
  swing?: Track<number>;
  /** Arm: 1 = straight. */
  reach?: Track<number>;
  /** Arm: 1 = the hand is at the point x, y of the part it holds, 0 = free. */
  grip?: Track<number>;
  /** Tail: bend over its whole length. */
  curl?: Track<number>;
  /** Which variant of the picture: "joy" shows eye-joy. */
  pic?: Track<string>;
  /** Face: sets eyes, brows and mouth together. */
  mood?: Track<string>;
  /** Drawn just above this part; "" = where the rig has it. */
  over?: Track<string>;
}

export type TrackName = keyof Tracks;

export interface Limb {
  length: number;
  /** Where the foot stands; an arm has none. */
  foot?: [x: number, y: number];
  tail?: boolean;
}

export interface Part {
  /** The part it is joined to. */
  on?: string;
  at?: [x: number, y: number];
  /** A part without a picture is a joint for others. */
  pic?: string;
  over?: string;
  /** What the face and the floor shadow need to know. */
  as?: 'eye' | 'brow' | 'mouth' | 'shadow';
  /** -1 left, 1 right. Outwards is positive for both, so a pair shares its keys. */
  side?: -1 | 1;
  /** The picture is turned over for the left one. */
  mirror?: boolean;
  limb?: Limb;
  rest?: Tracks;
  /** Keeps level although its parent turns (shoes): 1 = fully. */
  level?: number;
  /** Keeps its size although its parent stretches (head). */
  rigid?: boolean;
  /** Face parts slide by this much when the head turns: what lies nearer slides further. */
  depth?: number;
  /** Plays its keys this much later: overlap without extra keys. */
  lag?: number;
  /** Swings after its parent like something soft: degrees, stretch and shift for each pixel it falls behind. */
  loose?: { rot?: number; stretch?: number; shift?: number };
}

export interface Mood {
  eyes: string;
  mouth: string;
  brow?: [lift: number, tilt: number];
}

export interface Rig {
  parts: Record<string, Part>;
  /** Names that set several parts at once, as "arms". */
  groups: Record<string, string[]>;
  moods: Record<string, Mood>;
  /** The boy's own moves are multiplied by this, so that one motion suits every age. */
  scale: [x: number, y: number];
  /** How far the body is moved for each posture. */
  postures: Record<string, [x: number, y: number]>;
}

/** Left, top, width and height, from the figure's origin. */
export type Area = readonly [x: number, y: number, width: number, height: number];

export interface Motion {
  ms: number;
  /** One fixed frame for taps and bubbles, which would tremble with the tail otherwise. */
  area?: Area;
  posture?: string;
  /** Stops at the end instead of starting again. */
  once?: boolean;
  breath?: [perMinute: number, depth: number];
  blink?: boolean;
  /** Scales the delays of all parts. */
  lag?: number;
  hide?: string[];
  /** Things that only this motion has, or changes to parts of the rig. */
  parts?: Record<string, Part>;
  /** Which part a hand holds: see `grip`. */
  hold?: Record<string, string>;
  keys: Record<string, Tracks>;
}

/** What an animation file (role3.ani, cat.ani) holds. */
export interface FigureData {
  rig: Rig;
  motions: Record<string, Motion>;
}
