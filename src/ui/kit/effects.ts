/*
 * Plays short bursts of flying pictures around a point, chosen by name from a table of recipes.
 * play() clears the stage and runs a recipe, which launches all its pieces at once through fly(),
 * with delays for the later ones, and returns the length of the round. A timer of that length then
 * calls #end(), which starts the next round or clears the stage, and in both cases tells the
 * listeners. Pieces are children of the Effect, so their places count from its own origin.
 */
import { type At, Box, blueprint, type Cancel, clock, type Ease, ease, Image } from '#engine';

/** One piece of an effect: where it begins and where it goes. */
interface Flight {
  skin: string;
  /** Width, and height where it isn't the same. */
  size: number | readonly [number, number];
  from?: Pose;
  to: Pose;
  ms: number;
  delay?: number;
  ease?: Ease;
  tint?: string;
}

/**
 * In `from`, a field left out keeps the new image's own value; in `to`, it isn't animated at all.
 */
interface Pose {
  x?: number;
  y?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  alpha?: number;
}

/** Draws one round of an effect and tells how many milliseconds it takes. */
type Recipe = (stage: Effect) => number;

const CONFETTI = ['#FF7FA3', '#FFC24D', '#3FC6A4', '#5FB3FA', '#9170F2'];

/** Evenly spread directions, beginning at the top. */
const around = (count: number, draw: (x: number, y: number, i: number) => void) => {
  for (let i = 0; i < count; i++) {
    // For a count of 4 the angles are -90, 0, 90 and 180 degrees: up, right, down and left, since
    // y grows downwards.
    const angle = (i * 2 * Math.PI) / count - Math.PI / 2;
    draw(Math.cos(angle), Math.sin(angle), i);
  }
};

const grown = (scale: number): Pose => ({ scaleX: scale, scaleY: scale });

/**
 * Pieces come in three sizes (70, 86, 102) with starts 30 ms apart, so the last is gone 520 ms
 * after `delay`. The cloud is flattened: it reaches only 0.8 as far up and down as sideways.
 */
const puffs = (stage: Effect, count: number, reach: number, delay = 0) =>
  around(count, (x, y, i) =>
    stage.fly({
      skin: 'effect/puff.png',
      size: 70 + (i % 3) * 16,
      from: { x: x * 12, y: y * 12, ...grown(0.4) },
      to: { x: x * reach, y: y * reach * 0.8, alpha: 0, ...grown(1.1) },
      ms: 460,
      delay: delay + (i % 3) * 30,
      ease: ease.cubicOut,
    }),
  );

/**
 * Stars and sparkles take turns. With four or more pieces the last starts 120 ms after `delay` and
 * ends at 740 ms, which counts when a recipe's length is chosen.
 */
const stars = (stage: Effect, count: number, reach: number, delay = 0) =>
  around(count, (x, y, i) =>
    stage.fly({
      skin: i % 2 ? 'effect/sparkle.png' : 'effect/star.png',
      size: 44 - (i % 3) * 8,
      from: { x: x * 20, y: y * 20, ...grown(0.3) },
      to: { x: x * reach, y: y * reach, alpha: 0, angle: 180, ...grown(1) },
      ms: 620,
      delay: delay + (i % 4) * 40,
      ease: ease.cubicOut,
    }),
  );

const flash = (stage: Effect, size: number, delay = 0, tint = '#FFF3C4') =>
  stage.fly({
    skin: 'effect/glow.png',
    size,
    from: grown(0.2),
    to: { alpha: 0, ...grown(1.3) },
    ms: 420,
    delay,
    tint,
    ease: ease.cubicOut,
  });

/** A light that swells and fades, with a few glints. */
const pulse =
  (tint: string): Recipe =>
  (stage) => {
    const up = { skin: 'effect/glow.png', size: 200, tint, ms: 700 };
    stage.fly({ ...up, from: { alpha: 0.3, ...grown(0.85) }, to: { alpha: 0.9, ...grown(1) }, ease: ease.sineInOut });
    stage.fly({ ...up, from: grown(1), to: { alpha: 0.3, ...grown(0.85) }, delay: 700, ease: ease.sineInOut });
    around(4, (x, y, i) =>
      stage.fly({
        skin: 'effect/sparkle.png',
        size: 34,
        from: { x: x * 62, y: y * 58, ...grown(0) },
        to: { x: x * 66, y: y * 62, alpha: 0, ...grown(1) },
        ms: 600,
        delay: i * 200,
      }),
    );
    return 1400;
  };

const sweep =
  (strokes: number): Recipe =>
  (stage) => {
    for (let i = 0; i < strokes; i++) {
      // Every other stroke is mirrored, so the broom goes right, then left, each stroke starting
      // just as the one before it ends.
      const side = i % 2 ? -1 : 1;
      stage.fly({
        skin: 'icon-large/broom.png',
        size: 110,
        from: { x: -34 * side, y: -26, angle: -14 * side },
        to: { x: 34 * side, y: -26, angle: 14 * side },
        ms: 240,
        delay: i * 240,
        ease: ease.sineInOut,
      });
      stage.fly({
        skin: 'effect/puff.png',
        size: 46,
        from: { x: 20 * side, y: 30, ...grown(0.4) },
        to: { x: 74 * side, y: 12, alpha: 0, ...grown(1) },
        ms: 380,
        delay: i * 240 + 90,
      });
    }
    stars(stage, 6, 70, strokes * 240);
    return strokes * 240 + 660;
  };

/**
 * `satisfies` checks each entry as a Recipe and still keeps the keys, from which EffectName is
 * made. The number a recipe returns ends the round: whatever is still flying then is destroyed, so
 * a new or slower piece may need a larger one.
 */
const recipes = {
  /** Rays that turn behind something special. */
  light(stage) {
    // One full turn ends where it began, so a looping round joins on without a jump.
    stage.fly({ skin: 'common/light-rays.png', size: 360, to: { angle: 360 }, ms: 12_000 });
    return 12_000;
  },
  /** Cards or figures clash. */
  explode(stage) {
    flash(stage, 240);
    stage.fly({
      skin: 'effect/ring.png',
      size: 200,
      from: grown(0.2),
      to: { alpha: 0, ...grown(1.2) },
      ms: 480,
      ease: ease.cubicOut,
    });
    puffs(stage, 7, 84);
    stars(stage, 10, 130);
    return 780;
  },
  /** Something vanishes. */
  puff(stage) {
    puffs(stage, 6, 48);
    return 520;
  },
  /** A chosen thing glints. */
  shine(stage) {
    around(4, (x, y, i) =>
      stage.fly({
        skin: 'effect/sparkle.png',
        size: 40,
        from: { x: x * 40, y: y * 40, ...grown(0) },
        to: { x: x * 40, y: y * 40, alpha: 0, angle: 90, ...grown(1) },
        ms: 520,
        delay: i * 160,
      }),
    );
    return 1000;
  },
  glow: pulse('#FFE27A'),
  coolGlow: pulse('#9FD8FF'),
  /** The player sweeps something up. */
  sweep: sweep(3),
  /** Everything is swept up at once. */
  sweepAll: sweep(6),
  /** A machine drives over something and takes it along. */
  vacuum(stage) {
    const robot = { skin: 'icon-large/robot.png', size: 92 };
    stage.fly({ ...robot, from: { x: -64, y: -34, angle: -6 }, to: { x: 0, y: -26 }, ms: 320, ease: ease.sineInOut });
    // Takes over at 320 ms, at the place where the first robot arrives and is destroyed.
    stage.fly({ ...robot, from: { y: -26 }, to: { x: 74, y: -34, angle: 6, alpha: 0 }, ms: 480, delay: 320 });
    puffs(stage, 4, 40, 260);
    return 840;
  },
  /** Rubbish that has lain too long. */
  smell(stage) {
    for (const [i, x] of [-22, 4, 26].entries()) {
      stage.fly({
        skin: 'effect/smell.png',
        size: [22, 54],
        from: { x, y: -8, alpha: 0.9, ...grown(0.7) },
        to: { x: x + 6, y: -52, alpha: 0, ...grown(1) },
        ms: 1300,
        delay: i * 380,
      });
    }
    return 2100;
  },
  /** A piece of furniture is put up. */
  build(stage) {
    puffs(stage, 9, 110);
    puffs(stage, 6, 70, 200);
    flash(stage, 260, 420);
    stars(stage, 12, 140, 420);
    return 1180;
  },
  /** Other clothes. */
  dress(stage) {
    flash(stage, 300);
    for (let i = 0; i < 12; i++) {
      // x swings between -90 and 90 while the start climbs 22 with each piece, so the glints wind
      // upwards. Each one crosses to the other side, the first from 90 to -54.
      const x = 90 * Math.cos(i * 1.1);
      stage.fly({
        skin: i % 3 ? 'effect/sparkle.png' : 'effect/star.png',
        size: 42,
        from: { x, y: 140 - i * 22, ...grown(0) },
        to: { x: -x * 0.6, y: 90 - i * 24, alpha: 0, angle: 120, ...grown(1) },
        ms: 560,
        delay: i * 45,
        ease: ease.cubicOut,
      });
    }
    return 1100;
  },
  /** A heart goes up. */
  like(stage) {
    const heart = { skin: 'icon/red-heart.png', size: 72 };
    stage.fly({ ...heart, from: grown(0.2), to: { y: -20, ...grown(1.1) }, ms: 260, ease: ease.backOut(2) });
    stage.fly({
      ...heart,
      from: { y: -20, ...grown(1.1) },
      to: { y: -90, alpha: 0, ...grown(1) },
      ms: 520,
      delay: 260,
    });
    return 800;
  },
  /** Something is opened or won: paper flies. */
  cheer(stage) {
    flash(stage, 320);
    for (let i = 0; i < 26; i++) {
      // A step of 2.4 radians, about 137.5 degrees, keeps pieces that follow each other far apart,
      // so the paper spreads to all sides.
      const angle = (i * 2.4) % (2 * Math.PI);
      const reach = 120 + (i % 5) * 34;
      stage.fly({
        skin: 'effect/confetti.png',
        size: [15, 22],
        tint: CONFETTI[i % CONFETTI.length],
        from: { ...grown(0.4), angle: i * 40 },
        to: { x: Math.cos(angle) * reach, y: Math.sin(angle) * reach + 90, alpha: 0, angle: i * 40 + 400, ...grown(1) },
        ms: 1100 + (i % 4) * 90,
        ease: ease.cubicOut,
      });
    }
    stars(stage, 8, 150);
    return 1460;
  },
  /** Hard work while a finger holds on. */
  spark(stage) {
    for (let i = 0; i < 6; i++) {
      // Gives -40, -3, 34, -9, 28 and -15: scattered across the width, yet the same in each round.
      const x = ((i * 37) % 80) - 40;
      stage.fly({
        skin: 'effect/sparkle.png',
        size: 36,
        from: { x, y: 30, ...grown(0.3) },
        to: { x: x * 1.2, y: -50, alpha: 0, ...grown(1) },
        ms: 520,
        delay: i * 70,
      });
    }
    return 480;
  },
} satisfies Record<string, Recipe>;

export type EffectName = keyof typeof recipes;

export interface EffectOptions extends At {
  effect?: EffectName;
  loop?: boolean;
  /** Starts by itself. */
  auto?: boolean;
}

/** A short play of light around the point where it stands. */
export class Effect extends Box {
  #name: EffectName;
  readonly #loops: boolean;
  readonly #listeners = new Set<() => void>();
  #cancel: Cancel | undefined;

  constructor({ effect: name = 'explode', loop = false, auto = loop, ...at }: EffectOptions = {}) {
    super(at);
    this.#name = name;
    this.#loops = loop;
    if (auto) this.play();
  }

  get isPlaying(): boolean {
    return this.#cancel !== undefined;
  }

  play(name: EffectName = this.#name): void {
    // Without this the old round's timer would go on and end the new one too early.
    this.stop();
    this.#name = name;
    const ms = recipes[name](this);
    this.#cancel = clock.after(ms, () => this.#end(), this);
  }

  /**
   * Breaks a round off without telling the listeners; only #end() does that. It destroys every
   * child, so nothing meant to last may be added to an Effect.
   */
  stop(): void {
    this.#cancel?.();
    this.#cancel = undefined;
    for (const child of this.removeChildren()) child.destroy();
  }

  /** Hears each end. */
  onEnd(fn: () => void): Cancel {
    this.#listeners.add(fn);
    return () => this.#listeners.delete(fn);
  }

  /** Lets one piece fly; recipes are made of these. */
  fly({ skin, size, from = {}, to, ms, delay = 0, ease: pace, tint }: Flight): void {
    const [w, h] = typeof size === 'number' ? [size, size] : size;
    const piece = new Image({ skin, w, h, anchor: [0.5, 0.5] });
    if (tint) piece.tint = tint;
    Object.assign(piece, from);
    piece.visible = delay === 0;
    // Without hiding, a delayed piece would stand still in its starting pose until its turn came.
    if (delay) clock.after(delay, () => (piece.visible = true), piece);
    this.addChild(piece);
    // Alpha gets a tween of its own. With ms 460 and delay 30 the piece moves from 30 to 490 and
    // fades from 260 to 490.
    const { alpha, ...way } = to;
    void clock.tween(piece, way, { ms, delay, ease: pace, onEnd: () => piece.destroy() });
    // What fades does so on the second half of its way.
    if (alpha !== undefined) void clock.tween(piece, { alpha }, { ms: ms / 2, delay: delay + ms / 2 });
  }

  #end(): void {
    this.#cancel = undefined;
    // Runs before the listeners are called, so with a loop the next round is already playing when
    // they hear of the end. Without one the stage is already clear, and a listener may call play()
    // itself.
    if (this.#loops) this.play();
    else this.stop();
    // The copy lets a listener add or remove listeners without changing this run.
    for (const fn of [...this.#listeners]) fn();
  }
}

/** `spClean: effect({ effect: 'sweep', x: 100, y: 80 })`, then `.play()`; `loop: true` starts at once and goes on. */
export const effect = (options: EffectOptions) => blueprint(() => new Effect(options));
