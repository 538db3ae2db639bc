import type { HostAd, HostApi, HostSystem } from '../miniGame/HostApi';

interface QuickGameSystem extends HostSystem {
  platformVersionCode?: number;
  safeArea?: { height: number };
}

/** What the phone makers' own hosts have in common. */
export interface QuickGameApi extends HostApi {
  getSystemInfoSync?(): QuickGameSystem;
}

/** Shows an advertisement as soon as it is there, and tells whether the player has seen it. It is gone after that. */
export async function showOnce(ad: HostAd | undefined): Promise<boolean> {
  if (!ad) return false;
  try {
    await new Promise<void>((closed, failed) => {
      ad.onClose(() => closed());
      ad.onError(failed);
      // The host may say twice that it is there.
      new Promise<void>((there) => ad.onLoad(there)).then(() => ad.show()).catch(failed);
      ad.load().catch(failed);
    });
    return true;
  } catch (error) {
    console.warn('No advertisement came.', error);
    return false;
  } finally {
    ad.destroy();
  }
}
