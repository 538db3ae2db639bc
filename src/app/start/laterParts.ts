import { registerNewScreens } from '#app/base/screensOf';
import { ConfigManager } from '#app/config/ConfigManager';
import { UILayers } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { layout } from '#engine';
import { whenFree } from './firstLook';
import { importLate } from './importLate';
import { tapOrPause, untilDone, waitQuietly } from './untilDone';

/** All that any file registers: the build writes them in here. */
declare const SCREEN_NAMES: readonly (keyof typeof ScreenId)[];

/**
 * What the first screens don't need: the code of all others, and the tables that they read. It comes when the returned
 * function is first called, or when somebody opens one of those screens.
 */
export function announceLaterParts(loadTables: () => Promise<void>): () => Promise<void> {
  const tables = ConfigManager.getInstance();
  let arrival: Promise<void> | undefined;
  const fetch = async () => {
    await Promise.all([importLate(() => import('./screens')), untilDone(loadTables, waitQuietly)]);
    registerNewScreens();
    tables.complete();
  };
  // A greeting, which opens by itself, leaves the line to the child and his room. Whoever taps there wants something else.
  const tap = untilTapAtHome();
  const fetchOnce = () => {
    arrival ??= Promise.race([whenFree(), tap]).then(fetch);
    return arrival;
  };
  tables.awaitMore();
  UIManager.getInstance().announce(
    SCREEN_NAMES.map((name) => ScreenId[name]),
    new BaseView(UILayers.getInstance().UI_Popup, layout('Coming', {})),
    fetchOnce,
  );
  return fetchOnce;
}

/** Taps on the loading screen are only impatient. */
async function untilTapAtHome(): Promise<void> {
  do await tapOrPause();
  while (!UIManager.getInstance().isShow(ScreenId.Home));
}
