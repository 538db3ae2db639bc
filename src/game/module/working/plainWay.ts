import type { Box } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';

const DELAY_MS = 3000;

/** The plain way out of a reward screen is a full control here, which shows at once. */
export function hasPlainButton(): boolean {
  return PlatformManager.getInstance().getSdk().plainWay === 'button';
}

/** The underlined text that collects the plain reward shows some time after the dearer offers. */
export function showPlainWayLater(link: Box): void {
  link.visible = false;
  if (hasPlainButton()) return;
  PlatformManager.getInstance().delayDisplayCallBack(DELAY_MS, () => {
    if (!link.destroyed) link.visible = true;
  });
}
