import { Singleton } from '#app/base/Singleton';
import type { ScreenId } from '#app/screen/ScreenId';
import { pageQuery } from '#app/start/pageQuery';
import { FlyTipsManager } from '#app/tips/FlyTipsManager';
import { clock } from '#engine';
import type { HostedGame } from './HostedGame';
import type { HostWindow, PlatformSdk } from './PlatformSdk';

/** Holds the adapter of the host that the game runs in. */
export class PlatformManager extends Singleton {
  /** Handed in when the game starts. */
  game!: HostedGame;
  private sdk?: PlatformSdk;

  /** The start of the game chooses the host before anything else. */
  getSdk(): PlatformSdk {
    if (!this.sdk) throw new Error('No host has been chosen yet.');
    return this.sdk;
  }

  setSdk(sdk: PlatformSdk): void {
    this.sdk = sdk;
  }

  get QueryString(): Readonly<Record<string, string>> {
    return pageQuery();
  }

  getMenuButtonBoundingClientRect(): DOMRect | null {
    return this.getSdk().getMenuButtonBoundingClientRect();
  }

  getSystemInfo(): HostWindow | null {
    return this.getSdk().getSystemInfo();
  }

  setClipboardData(text: string): void {
    this.getSdk().setClipboardData(text);
  }

  getIsFollow(): boolean {
    return this.getSdk().getIsFollow();
  }

  /** The tip that invites the player to follow the game, for those who don't yet. */
  showFollow(screen: ScreenId, show: boolean): void {
    if (this.getIsFollow()) return;
    if (show) FlyTipsManager.getInstance().onShowTipsFollow(screen, this);
    else FlyTipsManager.getInstance().onHideTipsFollow();
  }

  /** Brings up the cheaper way out of a reward screen some time after the dear one. */
  delayDisplayCallBack(delayMs: number, handler: () => void): void {
    if (this.getSdk().plainWay === 'linkAtOnce') handler();
    else clock.after(delayMs, handler, this);
  }

  delayHideCallBack(): void {
    clock.cancel(this);
  }
}
