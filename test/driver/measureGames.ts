import { linkPair } from '../support/fair';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { frameCosts, playOnPhone } from './frameCosts';
import type { Game } from './Game';
import type { ScreenName } from './pageSide';
import { startGame } from './startGame';

/** Milliseconds of script on the main thread. */
export interface FrameCosts {
  usual: number;
  /** All but one frame in a hundred take less. */
  long: number;
}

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
  await playOnPhone(devtools);
  const costs: [ScreenName, FrameCosts][] = [];
  for (const [name, play] of Object.entries(games)) {
    const screen = name as ScreenName;
    await game.open(screen);
    await game.screen(screen);
    await game.rest(5000); // what comes before the game is over then
    const frames = await frameCosts(devtools, () => play(game));
    const after = (share: number) => frames[Math.floor(frames.length * share)];
    costs.push([screen, { usual: after(0.5), long: after(0.99) }]);
    await goHome(game);
  }
  await game.close();
  return costs;
}
