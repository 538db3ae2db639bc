import type { Browser, CDPSession } from 'playwright-core';
import type { PlayerChange } from '#server/testDoor/TestActions';
import { launchBrowser } from '../../tools/browser';
import { guided } from '../support/guided';
import { Game } from './Game';
import { GameServer } from './GameServer';

export const devices = {
  smallPhone: { width: 375, height: 667 },
  tallPhone: { width: 390, height: 844 },
  tablet: { width: 768, height: 1024 },
};

export interface GameOptions {
  account?: string;
  /** What differs from a new player. */
  player?: PlayerChange;
  /** Begins with the welcome and the beginners' guide, which everybody else has behind them. */
  isNewcomer?: boolean;
  language?: 'cn' | 'cht';
  host?: 'web' | 'test';
  device?: keyof typeof devices;
  /** Stops at the account entry instead of going in. */
  staysOutside?: boolean;
  /** Draws every frame in full, for those who measure. Without a graphics card that is most of the work. */
  isMeasured?: boolean;
  /** Called before the page opens, for those who want to watch it load. */
  onConnected?: (devtools: CDPSession) => Promise<unknown>;
}

/** Pixels a CSS pixel between pictures. */
const COARSE = 0.1;

let browser: Promise<Browser> | undefined;

/** Starts a server of its own with a prepared player and plays the built page until his home is open. */
export async function startGame(options: GameOptions = {}): Promise<Game> {
  const {
    account = 'player',
    player,
    isNewcomer,
    language = 'cn',
    host = 'web',
    device = 'smallPhone',
    isMeasured,
  } = options;
  const server = new GameServer(host === 'test');
  await server.start();
  if (!isNewcomer) await server.door.createPlayer(account, guided(player));
  else if (player) await server.door.createPlayer(account, player);

  browser ??= launchBrowser();
  const context = await (await browser).newContext({
    viewport: devices[device],
    // One pixel for each unit of the stage, which is 750 wide on phones.
    deviceScaleFactor: isMeasured ? 1 : Math.min(2, 1000 / devices[device].width),
    hasTouch: true,
    isMobile: true,
  });
  // The compiler of the tools marks named functions with a helper that the page doesn't have.
  await context.addInitScript('globalThis.__name = (marked) => marked');
  if (!isMeasured) await context.addInitScript(`devicePixelRatio = ${COARSE}`);
  const page = await context.newPage();
  await options.onConnected?.(await context.newCDPSession(page));
  const game = new Game(page, server, account);
  // Without a channel the page takes itself for the tester's.
  const channel = host === 'web' ? '&channel=banshu' : '';
  try {
    await page.goto(`${server.url}?driver&lan=${language}${channel}`);
    await page.waitForFunction(() => window.game);
    if (!options.staysOutside) await game.enter();
    return game;
  } catch (error) {
    await game.close();
    throw error;
  }
}

export async function closeBrowser(): Promise<void> {
  await (await browser)?.close();
  browser = undefined;
}
