import { clock } from '#engine';

/** Longer than it takes to notice a line that has died, for that is mended without a word. */
const PATIENCE_SECONDS = 20;

/** Notices that an answer without which the login can't go on never comes. */
export class AnswerWatch {
  private quietSeconds = 0;

  constructor(private readonly onSilence: () => void) {}

  begin(): void {
    this.quietSeconds = 0;
    clock.every(1000, this.count, this);
  }

  end(): void {
    clock.cancel(this);
  }

  /** Counts once after a nap of the page, however long: the answer may lie there to be read. */
  private readonly count = (): void => {
    if (++this.quietSeconds < PATIENCE_SECONDS) return;
    this.end();
    this.onSilence();
  };
}
