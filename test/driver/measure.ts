import type { CDPSession } from 'playwright-core';
import type { Game } from './Game';
import { heapBytes, ownBytes } from './heap';
import { type HostName, hostNames } from './hosts';
import type { ScreenName } from './pageSide';
import { startGame } from './startGame';

export interface Figures {
  /** From opening the page to a home screen that can be tapped, in a browser that has just been started. */
  coldVisitMs: number;
  /** When the same player comes back. */
  secondVisitMs: number;
  /** What went over the line until then, compressed as it was sent. */
  loadedBytes: number;
  /** Main-thread script for each drawn frame of the resting home screen. */
  scriptMsPerFrame: number;
  heapAtHome: number;
  /** What the game still holds after opening and closing fifty screens. */
  growthBytes: number;
}

export const aims = {
  visitMs: 3000,
  loadedBytes: 3_000_000,
  scriptMsPerFrame: 2,
  /** What holds the game up for longer is felt. */
  longestFrameMs: 50,
  /** Small phones end pages that take much more. */
  memoryBytes: 250_000_000,
  /** The renderer may hold on to the largest screen until it draws another, which is half of this. */
  growthBytes: 1_000_000,
};

const screens: ScreenName[] = ['Decoration', 'Working', 'Setting'];

/** Measures the built game in one run. */
export async function measure(): Promise<Figures> {
  const game = await startGame({ isMeasured: true, staysOutside: true });
  try {
    const { ms: coldVisitMs, loadedBytes } = await visit(game);
    const devtools = await game.page.context().newCDPSession(game.page);
    const scriptMsPerFrame = await scriptPerFrame(game, devtools);

    await openAndClose(game, 20); // what is made once and kept is no growth
    const heapAtHome = await heapBytes(devtools);
    const before = await ownBytes(devtools);
    await openAndClose(game, 50);
    const growthBytes = (await ownBytes(devtools)) - before;

    await game.page.reload();
    await game.page.waitForFunction(() => window.game);
    const { ms: secondVisitMs } = await visit(game);
    return { coldVisitMs, secondVisitMs, loadedBytes, scriptMsPerFrame, heapAtHome, growthBytes };
  } finally {
    await game.close();
  }
}

/** The first visit in a browser that has drawn something before, as most players' have. */
export async function measureWarmVisit(): Promise<number> {
  const game = await startGame({ isMeasured: true, staysOutside: true });
  const { ms } = await visit(game);
  await game.close();
  return ms;
}

/** What goes over the line until the home stands, on each host. */
export async function measureHosts(): Promise<Record<HostName, number>> {
  const loaded: [HostName, number][] = [];
  for (const host of hostNames) {
    const game = await startGame({ host, account: 'anna', isMeasured: true, staysOutside: true });
    loaded.push([host, (await visit(game)).loadedBytes]);
    await game.close();
  }
  return Object.fromEntries(loaded) as Record<HostName, number>;
}

/**
 * What the way to the child's room took. The page itself looks at every frame whether he is there: seen from outside,
 * it would seem later, and what the home fetches for other screens would count.
 */
async function visit(game: Game): Promise<{ ms: number; loadedBytes: number }> {
  const arrival = game.page.waitForFunction(
    () => {
      const room = window.game.findNode('Home / TOP_LEFT > items');
      if (!room?.children.some((node) => 'appearance' in node && node.appearance)) return false;
      const files = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')];
      const loadedBytes = files.reduce((sum, file) => sum + (file as PerformanceResourceTiming).transferSize, 0);
      return { ms: performance.now(), loadedBytes };
    },
    undefined,
    { polling: 'raf' },
  );
  await game.enter();
  return (await (await arrival).jsonValue()) || Promise.reject(new Error('The child is nowhere.'));
}

async function scriptPerFrame(game: Game, devtools: CDPSession): Promise<number> {
  await game.page.waitForLoadState('networkidle');
  await game.rest(3000); // the opening animations are over then
  await devtools.send('Performance.enable');
  const scriptMs = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ScriptDuration')!.value * 1000;
  };
  const before = await scriptMs();
  const frames = await game.page.evaluate(async () => {
    let count = 0;
    for (const end = performance.now() + 4000; performance.now() < end; count++)
      await new Promise((done) => requestAnimationFrame(done));
    return count;
  });
  return ((await scriptMs()) - before) / frames;
}

async function openAndClose(game: Game, rounds: number): Promise<void> {
  for (let i = 0; i < rounds; i++) {
    const screen = screens[i % screens.length];
    await game.open(screen);
    await game.screen(screen);
    // Long enough to be drawn.
    await game.rest(100);
    await game.dismiss(screen);
    await game.closed(screen);
  }
  await game.rest(1000);
}
