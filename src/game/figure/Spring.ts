const STIFFNESS = 260;
const DAMPING = 15;
/** Longer steps would make the spring swing itself up. */
const STEP_MS = 8;
/** After a pause it doesn't catch up on more than this. */
const LONGEST_MS = 100;

/** A point that follows another one like something soft hanging on it. */
export class Spring {
  private x = 0;
  private y = 0;
  private speedX = 0;
  private speedY = 0;
  private started = false;

  /** How far the point is behind. */
  behindX = 0;
  behindY = 0;

  follow(x: number, y: number, ms: number) {
    if (!this.started) {
      this.x = x;
      this.y = y;
      this.started = true;
    }
    for (let left = Math.min(ms, LONGEST_MS); left > 0; left -= STEP_MS) {
      const seconds = Math.min(left, STEP_MS) / 1000;
      this.speedX += ((x - this.x) * STIFFNESS - this.speedX * DAMPING) * seconds;
      this.speedY += ((y - this.y) * STIFFNESS - this.speedY * DAMPING) * seconds;
      this.x += this.speedX * seconds;
      this.y += this.speedY * seconds;
    }
    this.behindX = this.x - x;
    this.behindY = this.y - y;
  }
}
