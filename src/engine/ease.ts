/** Maps the share of time gone (0 to 1) to the share of the way done. */
export type Ease = (t: number) => number;

const out =
  (easeIn: Ease): Ease =>
  (t) =>
    1 - easeIn(1 - t);
const inOut =
  (easeIn: Ease): Ease =>
  (t) =>
    t < 0.5 ? easeIn(2 * t) / 2 : 1 - easeIn(2 - 2 * t) / 2;

const quadIn: Ease = (t) => t * t;
const cubicIn: Ease = (t) => t ** 3;
const quartIn: Ease = (t) => t ** 4;
const sineIn: Ease = (t) => 1 - Math.cos((t * Math.PI) / 2);
const circIn: Ease = (t) => 1 - Math.sqrt(1 - t * t);
/** `overshoot` 1.7 swings back by a tenth of the way, 3 by a quarter, 10 by more than the whole way. */
const backIn =
  (overshoot = 1.70158): Ease =>
  (t) =>
    t * t * ((overshoot + 1) * t - overshoot);

/** The eases by name. `back...` are made with their strength: `ease.backOut(3)`. */
export const ease = {
  linear: ((t) => t) as Ease,
  quadOut: out(quadIn),
  cubicOut: out(cubicIn),
  cubicInOut: inOut(cubicIn),
  quartInOut: inOut(quartIn),
  sineOut: out(sineIn),
  sineInOut: inOut(sineIn),
  circOut: out(circIn),
  circIn,
  circInOut: inOut(circIn),
  backIn,
  backOut: (overshoot?: number) => out(backIn(overshoot)),
  backInOut: (overshoot?: number) => inOut(backIn(overshoot)),
};
