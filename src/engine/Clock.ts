import { type Ease, ease as eases } from './ease';
import { engineHooks } from './engineHooks';

type Callback = () => void;
/** Ends a timer or takes a listener away; calling it again does nothing. */
export type Cancel = () => void;

export type TweenGoal<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

export interface TweenOptions {
  ms: number;
  delay?: number;
  ease?: Ease;
  /** Adds its way to the value, so that several tweens can move one property at a time. */
  add?: boolean;
  /** How often it runs in all; `Infinity` for ever. */
  times?: number;
  /** Every second run goes back. */
  yoyo?: boolean;
  /** Ends the tween with `cancel(owner)`; without it the target is the owner. */
  owner?: object;
  onUpdate?: Callback;
  onEnd?: Callback;
}

interface Job {
  owner: object | undefined;
  fn: Callback | undefined;
  over: boolean;
  /** Told once, when the job ends: true at its own end, false when it was cancelled. */
  end?: (finished: boolean) => void;
}

interface Timer extends Job {
  fn: Callback;
  due: number;
  /** 0 for a timer that fires once. */
  interval: number;
}

interface FrameJob extends Job {
  fn: Callback;
}

interface Tween extends Job {
  target: Record<string, number> & { destroyed?: boolean };
  keys: string[];
  add: boolean;
  step: (now: number) => boolean;
}

/**
 * A frame with this much script is still a short one: whatever moves on the screen goes on moving. With the drawing it fills
 * two beats of the screen. With 16 it would take two as well, and half of the time nothing would be done.
 */
const SHORT_MS = 20;

/**
 * The one time of the client: timers, tweens and frame callbacks.
 * The stage ticks it once a frame, a test as it likes. An error in one callback is reported and stops no other.
 */
export class Clock {
  #now: number;
  #timers: Timer[] = [];
  #frames: FrameJob[] = [];
  #nextFrames: FrameJob[] = [];
  #endings: FrameJob[] = [];
  #tweens: Tween[] = [];
  readonly #owned = new Map<object, Set<Job>>();
  #begun = 0;
  #before = 0;
  #spare = SHORT_MS;

  constructor(now = 0) {
    this.#now = now;
  }

  /** Milliseconds since 1970 as of this frame. Never goes backwards. */
  get now(): number {
    return this.#now;
  }

  /** Is there time left in this frame for what can as well be done in the next one? */
  get hasTime(): boolean {
    return performance.now() - this.#begun < this.#spare;
  }

  /** Goes on by `ms`: first timers in the order they are due, then frame callbacks, tweens and ends of frame. */
  tick(ms: number): void {
    this.#begun = performance.now();
    // Where every frame is long, since drawing takes its time, more is hardly felt, and what waits would take for ever.
    this.#spare = Math.max(SHORT_MS, Math.min(ms, this.#before) / 3);
    this.#before = ms;
    this.#now += Math.max(0, ms);
    const frames = this.#nextFrames;
    this.#nextFrames = [];
    this.#runTimers();
    for (const job of frames) this.#runOnce(job);
    for (let i = 0, n = this.#frames.length; i < n; i++) if (!this.#frames[i].over) this.#call(this.#frames[i].fn);
    this.#runTweens();
    // An ending may ask for further ones; what still comes after ten rounds waits for the next frame.
    for (let round = 0; this.#endings.length && round < 10; round++) {
      const endings = this.#endings;
      this.#endings = [];
      for (const job of endings) this.#runOnce(job);
    }
    dropFinished(this.#timers);
    dropFinished(this.#frames);
    dropFinished(this.#tweens);
  }

  /** Calls `fn` once after `ms`. Armed again for the same owner and function, it replaces the waiting one. */
  after(ms: number, fn: Callback, owner?: object): Cancel {
    return this.#startTimer(ms, 0, fn, owner);
  }

  /** Calls `fn` every `ms`, at most once a frame: after a long gap it fires once. */
  every(ms: number, fn: Callback, owner?: object): Cancel {
    return this.#startTimer(ms, Math.max(ms, 1e-3), fn, owner);
  }

  everyFrame(fn: Callback, owner?: object): Cancel {
    return this.#add(this.#frames, { fn, owner, over: false });
  }

  /** Calls `fn` in the next frame, even when it is asked for in the middle of this one. */
  nextFrame(fn: Callback, owner?: object): Cancel {
    return this.#add(this.#nextFrames, { fn, owner, over: false });
  }

  /** Calls `fn` after everything else that happens before the next drawing: for work that many changes share. */
  endOfFrame(fn: Callback, owner?: object): Cancel {
    return this.#add(this.#endings, { fn, owner, over: false });
  }

  /**
   * Moves number properties of `target` to the given values. A new tween of a property replaces the old one, unless
   * `add` is set. Resolves true at the end, false when it was cancelled or replaced.
   */
  tween<T extends object>(target: T, goal: TweenGoal<T>, options: TweenOptions): Promise<boolean> {
    const { add = false, owner = target, onEnd } = options;
    const keys = Object.keys(goal);
    if (!add) this.#release(target, keys);
    const values = target as Tween['target'];
    return new Promise((resolve) => {
      const tween: Tween = {
        target: values,
        keys,
        add,
        owner,
        fn: undefined,
        over: false,
        step: tweenStep(values, keys, goal as Record<string, number>, options, this.#now),
        end: (finished) => {
          if (finished && onEnd) this.#call(onEnd);
          resolve(finished);
        },
      };
      this.#add(this.#tweens, tween);
    });
  }

  /** Ends all timers and tweens of an owner, or only the ones that call `fn`. */
  cancel(owner: object, fn?: Callback): void {
    const jobs = this.#owned.get(owner);
    if (!jobs) return;
    for (const job of [...jobs]) if (!fn || job.fn === fn) this.#finish(job, false);
  }

  /** Forgets everything that waits and starts at `now`: for tests. */
  reset(now = 0): void {
    this.#timers = [];
    this.#frames = [];
    this.#nextFrames = [];
    this.#endings = [];
    this.#tweens = [];
    this.#owned.clear();
    this.#now = now;
  }

  #startTimer(ms: number, interval: number, fn: Callback, owner?: object): Cancel {
    return this.#add(this.#timers, { fn, owner, over: false, due: this.#now + ms, interval });
  }

  #add<J extends Job>(list: J[], job: J): Cancel {
    if (job.owner) {
      if (job.fn) this.cancel(job.owner, job.fn);
      const jobs = this.#owned.get(job.owner);
      if (jobs) jobs.add(job);
      else this.#owned.set(job.owner, new Set([job]));
    }
    list.push(job);
    return () => this.#finish(job, false);
  }

  #finish(job: Job, finished: boolean): void {
    if (job.over) return;
    job.over = true;
    if (job.owner) {
      const jobs = this.#owned.get(job.owner);
      jobs?.delete(job);
      if (jobs?.size === 0) this.#owned.delete(job.owner);
    }
    job.end?.(finished);
  }

  #runTimers(): void {
    const now = this.#now;
    let due: Timer[] | undefined;
    for (const timer of this.#timers) {
      if (timer.over || timer.due > now) continue;
      due ??= [];
      due.push(timer);
    }
    if (!due) return;
    due.sort((a, b) => a.due - b.due);
    for (const timer of due) {
      if (timer.over) continue;
      if (timer.interval) {
        timer.due += timer.interval;
        if (timer.due <= now) timer.due = now + timer.interval;
      } else {
        this.#finish(timer, true);
      }
      this.#call(timer.fn);
    }
  }

  #runOnce(job: FrameJob): void {
    if (job.over) return;
    this.#finish(job, true);
    this.#call(job.fn);
  }

  #runTweens(): void {
    for (let i = 0, n = this.#tweens.length; i < n; i++) {
      const tween = this.#tweens[i];
      if (tween.over) continue;
      if (tween.target.destroyed) {
        this.#finish(tween, false);
        continue;
      }
      try {
        if (tween.step(this.#now)) this.#finish(tween, true);
      } catch (error) {
        this.#finish(tween, false);
        engineHooks.report(error);
      }
    }
  }

  /** Takes properties away from the tweens that move them; a tween without properties left is over. */
  #release(target: object, keys: string[]): void {
    for (const tween of this.#tweens) {
      if (tween.target !== target || tween.add || tween.over) continue;
      for (const key of keys) {
        const at = tween.keys.indexOf(key);
        if (at >= 0) tween.keys.splice(at, 1);
      }
      if (!tween.keys.length) this.#finish(tween, false);
    }
  }

  #call(fn: Callback): void {
    try {
      fn();
    } catch (error) {
      engineHooks.report(error);
    }
  }
}

function tweenStep(
  target: Record<string, number>,
  keys: string[],
  goal: Record<string, number>,
  { ms, delay = 0, ease = eases.linear, add = false, times = 1, yoyo = false, onUpdate }: TweenOptions,
  now: number,
): (now: number) => boolean {
  const start = now + delay;
  const total = ms * times;
  const from: Record<string, number> = {};
  const added: Record<string, number> = {};
  let begun = false;
  return (time) => {
    if (time < start) return false;
    if (!begun) {
      begun = true;
      for (const key of keys) {
        from[key] = target[key];
        added[key] = 0;
      }
    }
    const gone = time - start;
    const isOver = gone >= total;
    const run = isOver ? times - 1 : Math.floor(gone / ms);
    let share = isOver ? 1 : gone / ms - run;
    if (yoyo && run % 2) share = 1 - share;
    const way = ease(share);
    for (const key of keys) {
      if (add) {
        target[key] += goal[key] * way - added[key];
        added[key] = goal[key] * way;
      } else {
        target[key] = from[key] + (goal[key] - from[key]) * way;
      }
    }
    onUpdate?.();
    return isOver;
  };
}

function dropFinished(jobs: Job[]): void {
  let kept = 0;
  for (const job of jobs) if (!job.over) jobs[kept++] = job;
  jobs.length = kept;
}

export const clock = new Clock(Date.now());
