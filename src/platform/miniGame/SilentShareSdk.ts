import { clock } from '#engine';
import type { HostQuery } from './HostApi';
import { MiniGameSdk } from './MiniGameSdk';

/** Hosts that don't tell what becomes of a card: it is judged when the player is back. */
export abstract class SilentShareSdk extends MiniGameSdk {
  /** The host's own word about the return, such as a friend's link, comes first. */
  protected readonly judgeAfterMs: number = 500;
  private isCardOut = false;

  protected cardSent(): void {
    this.isCardOut = true;
  }

  protected override shown(query?: HostQuery): void {
    super.shown(query);
    if (!this.isCardOut) return;
    this.isCardOut = false;
    clock.after(this.judgeAfterMs, () => this.judgeShare());
  }

  private async judgeShare(): Promise<void> {
    if (!this.flow?.shareType) return;
    if (this.wasAwayToShare && (await this.hasProof())) this.shareSucceeded();
    else await this.shareFailed();
  }

  /** For hosts where somebody can tell more. */
  protected async hasProof(): Promise<boolean> {
    return true;
  }
}
