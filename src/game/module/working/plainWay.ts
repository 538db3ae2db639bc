import type { Box } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformName } from '#platform/PlatformName';

/** On these hosts the plain way out of a reward screen is a full control that shows at once. */
const HOSTS: readonly PlatformName[] = [PlatformName.TT, PlatformName.HUAWEI, PlatformName.APPANDROIDHAIWAI];
const DELAY_MS = 3000;
const NEVER_MS = 10_000_000;

export function hidesPlainWay(): boolean {
  return HOSTS.includes(PlatformManager.getInstance().sdkName);
}

/** The underlined text that collects the plain reward shows some time after the dearer offers. */
export function showPlainWayLater(link: Box): void {
  link.visible = false;
  PlatformManager.getInstance().delayDisplayCallBack(hidesPlainWay() ? NEVER_MS : DELAY_MS, () => {
    if (!link.destroyed) link.visible = true;
  });
}
