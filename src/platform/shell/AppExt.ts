import type { AdReason } from '#protocol/enums/AdReason';
import type { NativeEventId } from '../NativeEventId';

/**
 * What the Android apps put on the page that they show. Calls with a callback id are answered through the native bridge,
 * the others not at all.
 */
export interface AppExt {
  onGameReady(): void;
  setClipboardData(event: NativeEventId, callback: number, text: string): void;
  shareApp(): void;
  /** Opens the phone maker's own place for games. */
  jumpGame(): void;

  rewardVideo(event: NativeEventId, callback: number, reason: AdReason): void;
  bannerAd(event: NativeEventId, callback: number, width: number, height: number): void;
  streamAd(event: NativeEventId, callback: number, width: number, height: number): void;
  closeBannerAd(): void;
  screenAd(): void;
  showFloatAd(x: string, y: string, a: string, b: string): void;
  closeFloatAd(): void;
  getPushInfo(event: NativeEventId, callback: number): void;

  /** The shell answers when the player has chosen an account. */
  bindSocialWeiXin(): void;
  bindSocialQQ(): void;

  // Purchases: each step is answered by an event of its own.
  shoInitSuccess(): void;
  transferPay(productId: string): void;
  consumeAsync(): void;

  // Reports
  statEvent(event: number | string): void;
  regeisterEvent(account: string): void;
  loginEvent(account: string): void;
}

/** Calls the app around the page, if there is one. What goes wrong in the app must never stop the game. */
export function callShell(call: (shell: AppExt) => void, onThrow?: () => void): void {
  const shell = (globalThis as { AppExt?: AppExt }).AppExt;
  if (!shell) return;
  try {
    call(shell);
  } catch (error) {
    console.warn('The app refused:', error);
    onThrow?.();
  }
}
