import { AsyncLocalStorage } from 'node:async_hooks';
import type { Game } from './Game';

/** A test while it runs, also beside others. */
export class TestRun {
  private static readonly running = new AsyncLocalStorage<TestRun>();
  readonly games = new Set<Game>();
  /** What could be seen when the test failed. */
  readonly lastLooks: string[] = [];

  /** The one that the caller belongs to; none for tools, and for what a file opens for all its tests. */
  static get current(): TestRun | undefined {
    return TestRun.running.getStore();
  }

  constructor(
    /** A name for files. */
    private readonly name: string,
    private readonly hasFailed: () => boolean,
  ) {}

  play(test: () => Promise<void>): Promise<void> {
    return TestRun.running.run(this, test);
  }

  /** A game is about to be closed: if the test has failed, its screen is kept. */
  async farewell(game: Game): Promise<void> {
    if (!this.hasFailed()) return;
    const file = `build/reports/${this.name}${this.lastLooks.length ? `-${this.lastLooks.length + 1}` : ''}.png`;
    try {
      this.lastLooks.push(`${await game.situation()} See ${file}`);
      await game.picture(file);
    } catch (error) {
      this.lastLooks.push(`The page shows nothing any more: ${(error as Error).message}`);
    }
  }
}
