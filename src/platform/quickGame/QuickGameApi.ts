import type { HostAd, HostApi, HostSystem } from '../miniGame/HostApi';

interface QuickGameSystem extends HostSystem {
  platformVersionCode?: number;
  safeArea?: { height: number };
}

/** What the phone makers' own hosts have in common. */
export interface QuickGameApi extends HostApi {
  getSystemInfoSync?(): QuickGameSystem;
}

/** Shows an advertisement as soon as it is there. It is gone after that, whether anybody saw it or not. */
export function showOnce(ad: HostAd | undefined, onClose: () => void = () => {}): void {
  if (!ad) return;
  const failed = (error: unknown) => {
    console.warn('No advertisement came.', error);
    ad.destroy();
  };
  ad.onLoad(() => void ad.show().catch(failed));
  ad.onError(failed);
  ad.onClose(() => {
    ad.destroy();
    onClose();
  });
  ad.load().catch(() => {});
}
