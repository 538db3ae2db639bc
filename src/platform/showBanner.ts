import { PlatformManager } from './PlatformManager';
import type { PlatformSdk } from './PlatformSdk';

/** Shows the host's banner; what it returns hides it again: `this.whileOpen(showBanner())`. */
export function showBanner(...which: Parameters<PlatformSdk['showBanner']>): () => void {
  const sdk = PlatformManager.getInstance().getSdk();
  sdk.showBanner(...which);
  return () => sdk.hideBanner();
}
