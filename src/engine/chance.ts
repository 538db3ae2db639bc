let state = Math.floor(Math.random() * 2 ** 32);

/** The one source of chance: a number from 0 up to, but not including, 1. */
export function chance(): number {
  state = (state + 0x6d2b79f5) | 0;
  let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
  mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
}

/** The same seed gives the same numbers again. */
export function seedChance(seed: number): void {
  state = seed | 0;
}
