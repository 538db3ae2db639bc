import type { PointData } from 'pixi.js';
import { type Box, clock, type Digits, ease } from '#engine';

const WITHIN_MS = 3000;
const MOST = 8;

/** Counts pairs that follow each other quickly, and says so where the last one lay. */
export class LinkStreak {
  private count = 0;
  private lastAt = 0;

  constructor(private readonly sign: Box & { fontCombo: Digits }) {}

  /** Another pair, whose second card lay here. Tells how many follow each other now. */
  add({ x, y }: PointData): number {
    this.count = clock.now - this.lastAt < WITHIN_MS ? Math.min(this.count + 1, MOST) : 1;
    this.lastAt = clock.now;
    if (this.count > 1) this.show(x, y);
    return this.count;
  }

  private show(x: number, y: number): void {
    const { sign } = this;
    clock.cancel(sign);
    sign.fontCombo.value = `x${this.count}`;
    sign.position.set(x, y);
    sign.alpha = 1;
    sign.visible = true;
    sign.scale.set(0.3);
    void clock.tween(sign, { scaleX: 1, scaleY: 1 }, { ms: 260, ease: ease.backOut(2) });
    const hide = () => (sign.visible = false);
    void clock.tween(sign, { y: y - 40, alpha: 0 }, { ms: 200, delay: 660, onEnd: hide });
  }
}
