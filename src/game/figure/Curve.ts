import type { Ease, Key } from './rig';

const eases: Record<Ease, (t: number) => number> = {
  in: (t) => t * t,
  out: (t) => t * (2 - t),
  even: (t) => t,
  hold: () => 0,
  over: (t) => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2,
};

/** One value over time. Slopes are worked out once, so that reading a value is a few multiplications. */
export class Curve {
  private readonly slopes: number[];
  /** The key that the last reading began at: the next one is nearly always there or just behind. */
  private current = 0;

  constructor(
    private readonly keys: readonly Key<number>[],
    private readonly ms: number,
    private readonly loops: boolean,
  ) {
    this.slopes = keys.map((_, i) => this.slopeAt(i));
  }

  at(time: number): number {
    const { keys, ms, loops } = this;
    let t = loops ? ((time % ms) + ms) % ms : Math.min(Math.max(time, 0), ms);
    let i = this.keyBefore(t);
    if (t < keys[0][0]) {
      if (!loops) return keys[0][1];
      i = keys.length - 1;
      t += ms;
    }
    const last = i === keys.length - 1;
    if (last && !loops) return keys[i][1];

    const [start, from, ease] = keys[i];
    const next = last ? 0 : i + 1;
    const span = keys[next][0] + (last ? ms : 0) - start;
    const to = keys[next][1];
    const u = span > 0 ? (t - start) / span : 1;
    if (ease) return from + (to - from) * eases[ease](u);
    const w = 1 - u;
    return (
      from * w * w * (1 + 2 * u) +
      to * u * u * (3 - 2 * u) +
      span * u * w * (this.slopes[i] * w - this.slopes[next] * u)
    );
  }

  private keyBefore(t: number): number {
    const { keys } = this;
    let i = keys[this.current][0] > t ? 0 : this.current;
    while (i + 1 < keys.length && keys[i + 1][0] <= t) i++;
    this.current = i;
    return i;
  }

  /** The harmonic mean of the slopes on both sides: smooth, and the curve never shoots past a key. */
  private slopeAt(i: number): number {
    const [before, here, after] = [this.keyAt(i - 1), this.keyAt(i), this.keyAt(i + 1)];
    const incoming = (here[1] - before[1]) / (here[0] - before[0] || 1);
    const outgoing = (after[1] - here[1]) / (after[0] - here[0] || 1);
    return incoming * outgoing <= 0 ? 0 : (2 * incoming * outgoing) / (incoming + outgoing);
  }

  /** Beyond the ends: the neighbouring round of a loop, else the end itself. */
  private keyAt(i: number): [ms: number, value: number] {
    const { keys, ms, loops } = this;
    const n = keys.length;
    const key = keys[loops ? (i + n) % n : Math.min(Math.max(i, 0), n - 1)];
    return [key[0] + (loops ? Math.floor(i / n) * ms : 0), key[1]];
  }
}

/** The last text whose time has come. Before the first key the round begins with the last one. */
export function textAt(keys: readonly Key<string>[], time: number): string {
  let value = keys[keys.length - 1][1];
  for (const [ms, text] of keys) if (ms <= time) value = text;
  return value;
}
