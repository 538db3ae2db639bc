import { collector } from '../support/collector';
import { goHome } from '../support/home';
import { countMemory } from './countMemory';
import { heapBytes } from './heap';
import type { ScreenName } from './pageSide';
import { startGame } from './startGame';

const smallPhone = { width: 360, height: 640, deviceScaleFactor: 2, mobile: true };

const tour: ScreenName[] = [
  'Decoration',
  'Working',
  'Clothes',
  'Achievement',
  'Mall',
  'Rank',
  'Circle',
  'Out',
  'Daily',
  'Specialty',
];

/** What the game takes of a small phone's memory at home, after ten other screens. */
export async function measureMemory(): Promise<number> {
  const game = await startGame({
    ...collector(),
    isMeasured: true,
    async onConnected(page, devtools) {
      await devtools.send('Emulation.setDeviceMetricsOverride', smallPhone);
      await page.addInitScript(`(${countMemory})()`);
    },
  });
  await goHome(game);
  for (const name of tour) {
    await game.open(name);
    await game.screen(name);
    await game.rest();
    await goHome(game);
  }
  // What isn't needed any more is given back after a while.
  await game.passTime(40_000);
  await game.rest();
  const heap = await heapBytes(await game.page.context().newCDPSession(game.page));
  const bytes = heap + (await game.page.evaluate(() => window.bytesBesideHeap()));
  await game.close();
  return bytes;
}
