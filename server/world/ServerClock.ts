/** The one clock of a server. It runs with the machine's and can be moved, so that a test needn't wait for tomorrow. */
export class ServerClock {
  private ahead = 0;
  private stoppedAt?: number;

  now(): number {
    return this.stoppedAt ?? Date.now() + this.ahead;
  }

  set(now: number): void {
    this.ahead = now - Date.now();
    if (this.stoppedAt !== undefined) this.stoppedAt = now;
  }

  pass(ms: number): void {
    this.set(this.now() + ms);
  }

  /** From here on time only passes when it is told to. */
  stop(): void {
    this.stoppedAt = this.now();
  }
}

/** The day of this machine's calendar as YYYYMMDD. What a player's shows, his `Context` knows. */
export function dayOf(now: number | Date): string {
  const date = new Date(now);
  return String(date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate());
}
