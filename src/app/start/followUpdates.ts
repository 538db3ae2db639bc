import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { isOutdated, type VersionMap } from '#app/resource/versionMap';
import { clock, fetchInTime } from '#engine';
import { UserController } from '#session/UserController';
import { reload } from './reload';

const CHECK_MS = 1000;

/**
 * Whoever has stood at the account entry while the game was updated has its old code, which may not understand the new
 * tables. Loading his page anew helps only where the new one is there already.
 */
export async function isOldPage({ files }: VersionMap): Promise<boolean> {
  const firstScript = files['index.html'];
  if (!firstScript || document.querySelector(`[src$="${firstScript}"]`)) return false;
  try {
    const page = await fetchInTime(location.href, { cache: 'no-cache' });
    return (await page.text()).includes(firstScript);
  } catch {
    return false;
  }
}

/**
 * The game may be brought up to date while somebody plays. His page finds its way back to the new server, but it still
 * names the old prices, and asks for pictures that have gone: it is loaded anew as soon as he is at home with nothing open.
 */
export function followUpdates(fetchVersions: () => Promise<VersionMap>): void {
  EventCenter.listen(EventName.Relogin, async () => {
    const versions = await fetchVersions().catch(() => undefined);
    if (versions && isOutdated(versions)) clock.every(CHECK_MS, reloadAtHome, reloadAtHome);
  });
}

function reloadAtHome(): void {
  const user = UserController.getInstance();
  if (!GameUtil.onlyHomeView() || user.getIsGuiding() || !user.checkIsOnLine()) return;
  // On a slow line, asking once more each second would begin anew for ever.
  clock.cancel(reloadAtHome);
  void reload();
}
