/** Chance for a whole server. After `seed` it falls the same way every time. */
export class Dice {
  private state = Math.floor(Math.random() * 2 ** 32);

  seed(value: number): void {
    this.state = value >>> 0;
  }

  /** From 0 up to but not including 1 (the "mulberry32" generator). */
  readonly roll = (): number => {
    this.state = (this.state + 0x6d2b79f5) >>> 0;
    let bits = Math.imul(this.state ^ (this.state >>> 15), this.state | 1);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  };
}
