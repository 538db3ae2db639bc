import { clock } from '#engine';

const SECOND_MS = 1000;

/** Calls once a second, and can be halted in the middle of one. */
export class GameTimer {
  private dueAt = 0;
  /** What was left of the second when it was halted. */
  private left: number | undefined;

  constructor(private readonly tick: () => void) {}

  /** The first call comes at once. */
  start(): void {
    this.wait(SECOND_MS);
    this.tick();
  }

  halt(): void {
    if (this.dueAt) this.left = this.dueAt - clock.now;
    clock.cancel(this);
  }

  goOn(): void {
    if (this.left !== undefined) this.wait(this.left);
  }

  stop(): void {
    clock.cancel(this);
    this.dueAt = 0;
    this.left = undefined;
  }

  private wait(ms: number): void {
    this.left = undefined;
    this.dueAt = clock.now + ms;
    clock.after(ms, this.next, this);
  }

  private readonly next = (): void => {
    this.wait(SECOND_MS);
    this.tick();
  };
}
