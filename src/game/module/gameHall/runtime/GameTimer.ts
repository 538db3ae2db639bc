import { clock } from '#engine';

const SECOND_MS = 1000;

/** Calls once a second while the player looks, and can be halted in the middle of one. */
export class GameTimer {
  private dueAt: number | undefined;
  /** What is left of the second, while it is halted. */
  private left = 0;
  private isHalted = false;

  constructor(private readonly tick: () => void) {}

  /** The first call comes at once; when it is halted, as soon as it goes on. */
  start(): void {
    this.dueAt = clock.now;
    this.left = 0;
    if (!this.isHalted) this.next();
  }

  halt(): void {
    if (this.isHalted) return;
    this.isHalted = true;
    if (this.dueAt !== undefined) this.left = this.dueAt - clock.now;
    clock.cancel(this);
  }

  goOn(): void {
    if (!this.isHalted) return;
    this.isHalted = false;
    if (this.dueAt !== undefined) this.wait(this.left);
  }

  stop(): void {
    clock.cancel(this);
    this.isHalted = false;
    this.dueAt = undefined;
  }

  private wait(ms: number): void {
    this.dueAt = clock.now + ms;
    clock.after(ms, this.next, this);
  }

  private readonly next = (): void => {
    this.wait(SECOND_MS);
    if (!globalThis.document?.hidden) this.tick();
  };
}
