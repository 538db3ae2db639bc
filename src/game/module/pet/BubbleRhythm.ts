/** When a bubble comes and goes. Times are in seconds; each turn is counted from the moment it was noticed. */
export class BubbleRhythm {
  private showAt: number;
  private hideAt: number;

  constructor(
    private readonly gap: number,
    private readonly length: number,
    now: number,
  ) {
    this.showAt = now + gap;
    this.hideAt = now + gap + length;
  }

  /** What is due now, if anything. */
  turn(now: number): 'show' | 'hide' | undefined {
    const next = now + this.gap + this.length;
    if (now >= this.showAt) {
      this.showAt = next;
      return 'show';
    }
    if (now < this.hideAt) return undefined;
    this.hideAt = next;
    return 'hide';
  }
}
