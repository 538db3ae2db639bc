import type { CDPSession } from 'playwright-core';
import { linkPair } from '../support/fair';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import type { Game } from './Game';
import type { ScreenName } from './pageSide';
import { startGame } from './startGame';

/** So many times slower than this machine is the phone on which the games have to run smoothly. */
const PHONE = 4;

/** Milliseconds of script on the main thread. */
export interface FrameCosts {
  usual: number;
  /** All but one frame in a hundred take less. */
  long: number;
}

/** What takes less was a frame of the driver's own. */
const LEAST_MICROSECONDS = 500;

/** What a player does while it is measured. */
const games: Partial<Record<ScreenName, (game: Game) => Promise<unknown>>> = {
  HallLLK: async (game) => {
    for (let pairs = 0; pairs < 10; pairs++) await linkPair(game);
  },
  CoinRain: (game) => game.rest(10_000),
  BabyRun: async (game) => {
    await game.tap('BabyRun > btnStart');
    await game.rest(6000);
  },
  TurnTable: async (game) => {
    await game.tap('Turntable > btnStart');
    await game.rest(2500);
  },
};

/** Plays each game on a phone. */
export async function measureGames(): Promise<[ScreenName, FrameCosts][]> {
  const record = { guide: 5, guide_func: 2 ** 14 - 1, dfw_num: 1 };
  const game = await startGame({ player: household(3, { level: 2, record }) });
  const devtools = await game.page.context().newCDPSession(game.page);
  await goHome(game);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: PHONE });
  const costs: [ScreenName, FrameCosts][] = [];
  for (const [name, play] of Object.entries(games)) {
    const screen = name as ScreenName;
    await game.open(screen);
    await game.screen(screen);
    await game.rest(5000); // what comes before the game is over then
    costs.push([screen, await costsWhile(devtools, () => play(game))]);
    await goHome(game);
  }
  await game.close();
  return costs;
}

/** Counts the time in which the page really had the processor, so that it doesn't matter what else the machine does. */
async function costsWhile(devtools: CDPSession, play: () => Promise<unknown>): Promise<FrameCosts> {
  const frames: number[] = [];
  const collect = ({ value }: { value: object[] }) => {
    for (const { name, tdur = 0 } of value as { name: string; tdur?: number }[])
      if (name === 'FireAnimationFrame' && tdur > LEAST_MICROSECONDS) frames.push(tdur / 1000);
  };
  devtools.on('Tracing.dataCollected', collect);
  const traceConfig = { includedCategories: ['devtools.timeline'] };
  await devtools.send('Tracing.start', { transferMode: 'ReportEvents', traceConfig });
  await play();
  const end = new Promise<unknown>((done) => devtools.once('Tracing.tracingComplete', done));
  await devtools.send('Tracing.end');
  await end;
  devtools.off('Tracing.dataCollected', collect);
  frames.sort((a, b) => a - b);
  const after = (share: number) => frames[Math.floor(frames.length * share)];
  return { usual: after(0.5), long: after(0.99) };
}
