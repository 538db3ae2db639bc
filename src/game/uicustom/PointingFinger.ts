import { type At, Box, blueprint, clock, ease, Image } from '#engine';

/** Where the finger's tip is in each picture, and which way it pushes. */
const HANDS = {
  /** From the upper left, for what lies in the lower half of the screen. */
  down: { skin: 'effect/finger/down.png', tip: [187, 208], push: 1 },
  /** From the lower right, for what lies in the upper half. */
  up: { skin: 'effect/finger/up.png', tip: [15, 9], push: -1 },
} as const;

const PUSH = 10;
const PUSH_MS = 300;

export interface PointingFingerOptions extends At {
  hand?: keyof typeof HANDS;
}

/** A hand that keeps pointing at its own x, y. */
export class PointingFinger extends Box {
  constructor({ hand = 'down', ...at }: PointingFingerOptions = {}) {
    super({ name: 'finger', ...at });
    const { skin, tip, push } = HANDS[hand];
    const picture = new Image({ skin, x: -tip[0], y: -tip[1], w: 216, h: 242 });
    this.addChild(picture);
    const way = { x: PUSH * push * 0.5, y: PUSH * push };
    const loop = { ms: PUSH_MS, ease: ease.sineInOut, times: Number.POSITIVE_INFINITY, yoyo: true };
    picture.position.set(picture.x - way.x, picture.y - way.y);
    void clock.tween(picture, { x: picture.x + way.x, y: picture.y + way.y }, loop);
  }
}

/** `spDir: pointingFinger({ x: 120, y: 60, scale: 0.6 })` */
export const pointingFinger = (options: PointingFingerOptions) => blueprint(() => new PointingFinger(options));
