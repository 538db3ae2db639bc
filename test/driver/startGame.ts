import type { Browser, CDPSession, Page } from 'playwright-core';
import { StorageKey } from '#app/storage/StorageKey';
import { tables } from '#content/tables';
import type { PlayerChange } from '#server/testDoor/TestActions';
import { launchBrowser } from '../../tools/browser';
import { guided } from '../support/guided';
import { Game, slowness } from './Game';
import { GameServer } from './GameServer';
import { addressPart, type HostName, hasTestStore, hostScript } from './hosts';
import { drawOnDemand, noteUnheardTaps } from './pageSide';
import { TestRun } from './TestRun';
import { TODAY } from './today';

export const devices = {
  smallPhone: { width: 375, height: 667 },
  tallPhone: { width: 390, height: 844 },
  tablet: { width: 768, height: 1024 },
};

export interface GameOptions {
  account?: string;
  /** Plays on the server of this game: another player, or with the same account the same one on another device. */
  neighbourOf?: Game;
  /** What differs from a new player. */
  player?: PlayerChange;
  /** The server's time in ms, for what happens on certain days; else `TODAY`. */
  time?: number;
  /** The server's time only passes when the test lets it: for what a slow machine would come too late to see. */
  isTimeStopped?: boolean;
  /** Where the player lives, such as "Asia/Shanghai"; else where the server stands. */
  timeZone?: string;
  /** Begins with the welcome and the beginners' guide, which everybody else has behind them. */
  isNewcomer?: boolean;
  language?: 'cn' | 'cht';
  /** Comes by this link, as another player has sent it. */
  link?: string;
  /** The page of a player or a tester, or who else shows it. The fakes of all but the apps know one player only, "anna". */
  host?: HostName | 'web' | 'test';
  device?: keyof typeof devices;
  /** Stops at the account entry instead of going in. */
  staysOutside?: boolean;
  /** Draws every frame in full, for those who measure. Without a graphics card that is most of the work. */
  isMeasured?: boolean;
  /** Called before the page opens, for those who want to watch it load or to play on another device. */
  onConnected?: (page: Page, devtools: CDPSession) => Promise<unknown>;
}

/** Pixels a CSS pixel between pictures. */
const COARSE = 0.1;

let browser: Promise<Browser> | undefined;

/** Starts a server of its own with a prepared player and plays the built page until his home is open. */
export async function startGame(options: GameOptions = {}): Promise<Game> {
  const {
    neighbourOf,
    account = neighbourOf ? 'neighbour' : 'player',
    player,
    time,
    isTimeStopped,
    timeZone,
    isNewcomer,
    language = 'cn',
    host = 'web',
    device = 'smallPhone',
    link,
    isMeasured,
  } = options;
  const server = neighbourOf?.host ?? new GameServer(hasTestStore(host));
  if (!neighbourOf) await server.start();
  if (time ?? !neighbourOf) await server.door.setTime(time ?? TODAY);
  if (isTimeStopped) await server.door.stopTime();
  if (account === neighbourOf?.account) await server.door.changePlayer(account, player ?? {});
  else if (!isNewcomer) await server.door.createPlayer(account, guided(player));
  else if (player) await server.door.createPlayer(account, player);

  browser ??= launchBrowser();
  const context = await (await browser).newContext({
    viewport: devices[device],
    // One pixel for each unit of the stage, which is 750 wide on phones.
    deviceScaleFactor: isMeasured ? 1 : Math.min(2, 1000 / devices[device].width),
    hasTouch: true,
    isMobile: true,
    timezoneId: timeZone,
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  context.setDefaultTimeout(30_000 * slowness);
  // The compiler of the tools marks named functions with a helper that the page doesn't have.
  await context.addInitScript('globalThis.__name = (marked) => marked');
  await context.addInitScript(`(${noteUnheardTaps})()`);
  if (!isMeasured) await context.addInitScript(`devicePixelRatio = ${COARSE}; (${drawOnDemand})()`);
  const isLoggedIn = host !== 'web' && host !== 'test';
  if (isLoggedIn) await context.addInitScript(await hostScript(host));
  if (!isNewcomer) {
    // Has read the newest letter, which would lie over the home.
    const { id } = (await server.door.readPlayer(account)).record;
    const newest = Math.max(...tables.notice.map((letter) => letter.id));
    const remember = `localStorage.setItem('${StorageKey.NOTICE_SIGN}${id}', '${newest}')`;
    await context.addInitScript(`if (origin !== 'null') ${remember}`); // an empty page keeps nothing
  }
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  if (slowness > 1) await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  await options.onConnected?.(page, devtools);
  const game = new Game(page, server, account, isLoggedIn);
  const test = TestRun.current;
  test?.games.add(game);
  try {
    const address = link ?? `${server.url}?${addressPart(host, account)}`;
    await page.goto(`${address}&driver&lan=${language}`);
    await page.waitForFunction(() => window.game);
    if (!options.staysOutside) await game.enter();
    return game;
  } catch (error) {
    // A test has a last look first.
    if (!test) await game.close();
    throw error;
  }
}

export async function closeBrowser(): Promise<void> {
  await (await browser)?.close();
  browser = undefined;
}
