import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Page } from 'playwright-core';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { RemoteTestActions } from '#server/testDoor/openTestDoor';
import type { GameServer } from './GameServer';
import { drawSharply, type NodeReport, passTimeInPage, reportNode, type ScreenName } from './pageSide';
import { TestRun } from './TestRun';

/** How many times slower the device is that everything is played on: `SLOW=4 npx vitest ...` */
export const slowness = Number(process.env.SLOW ?? 1);
/** Only a test that fails waits so long. */
const PATIENCE_MS = 20_000;
/** What browser and game say when there is no server. Only a test itself takes it away. */
const LINE_IS_DOWN = /net::ERR_(CONNECTION|EMPTY|SOCKET)|^WebSocket connection to|Failed to fetch/;

/**
 * A running game as its player sees it. Controls are named by their paths, such as
 * "Home / BOTTOM_CENTER > btnDecoration": "/" is a direct child, ">" the first of that name below.
 */
export class Game {
  /**
   * What went wrong in the page: script errors, those too that the engine survives and only logs, and files that didn't
   * come. A play-through fails on any that it doesn't expect.
   */
  readonly errors: string[] = [];
  private readonly expected: RegExp[] = [];
  private isClosed = false;

  constructor(
    readonly page: Page,
    readonly host: GameServer,
    readonly account: string,
    private readonly isLoggedIn = false,
  ) {
    host.games.add(this);
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
    page.on('console', (message) => {
      const text = message.text();
      if (message.type() !== 'error' || LINE_IS_DOWN.test(text)) return;
      this.errors.push(text.startsWith('Failed to load') ? `${text} ${message.location().url}` : text);
    });
  }

  /** For tests that provoke an error: it has to come, and may come again. */
  expectError(pattern: RegExp): void {
    this.expected.push(pattern);
  }

  unexpectedErrors(): string[] {
    const { errors, expected } = this;
    const missing = expected.filter((pattern) => !errors.some((error) => pattern.test(error)));
    return [
      ...errors.filter((error) => !expected.some((pattern) => pattern.test(error))),
      ...missing.map((pattern) => `There was no error ${pattern}.`),
    ];
  }

  /** The test door of the server: moves its clock, changes players, breaks connections. */
  get server(): RemoteTestActions {
    return this.host.door;
  }

  /** Goes in from the account entry; hosts have logged the player in before. */
  async enter(): Promise<void> {
    if (!this.isLoggedIn) await this.type('loadingTest > testSdkAccount', this.account);
    const isHome = async () => {
      const { screens } = await this.state();
      if (screens.includes('Policy')) await this.tap('PolicyTips > btnConfirm');
      // The welcome takes no taps, and eight seconds. In one step, the server would seem not to answer.
      if (screens.includes('GuideWelcome')) await this.passTime(8000, 1000);
      return screens.includes('Home');
    };
    await this.until('the home is open', isHome, 30_000);
  }

  /** Opens the page anew, as a player does who comes back, or who follows a link. */
  async reload(link?: string): Promise<void> {
    if (link) await this.page.goto(`${link}&driver`);
    else await this.page.reload();
    await this.page.waitForFunction(() => window.game);
    await this.enter();
  }

  /** Taps a control as soon as a finger can reach it, and again when nothing heard the tap. */
  async tap(path: string): Promise<void> {
    do await this.touch(await this.reachable(path));
    while (await this.page.evaluate(() => window.wasUnheard));
  }

  /** Where a node is, in CSS pixels: the tip of a pointing finger, the middle of anything else. */
  async placeOf(path: string): Promise<{ x: number; y: number }> {
    return await this.until(`${path} shows`, async () => {
      const report = await this.look(path);
      return report?.isVisible && report;
    });
  }

  /** Taps a place, whatever is there, once the player has seen it. */
  async tapAt(place: { x: number; y: number }): Promise<void> {
    const isSeen = () => !window.game.stage.root.getChildByLabel('unseenPane', true);
    await this.until('nothing has only just come up', () => this.page.evaluate(isSeen));
    await this.touch(place);
  }

  private async touch({ x, y }: { x: number; y: number }): Promise<void> {
    await this.page.touchscreen.tap(x, y);
    await this.frame();
  }

  /** Drags from a control's middle, in CSS pixels. */
  async drag(path: string, right: number, down: number): Promise<void> {
    const { x, y } = await this.reachable(path);
    const { mouse } = this.page;
    await mouse.move(x, y);
    await mouse.down();
    await mouse.move(x + right, y + down, { steps: 8 });
    await mouse.up();
    await this.frame();
  }

  /** Writes into a text field, in place of what stood there, and confirms with Enter. */
  async type(path: string, text: string): Promise<void> {
    await this.tap(path);
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.insertText(text);
    await this.page.keyboard.press('Enter');
    await this.frame();
  }

  /** What a control and everything in it says. */
  async text(path: string): Promise<string> {
    return (await this.until(`${path} is there`, async () => await this.look(path))).text;
  }

  /** What the game has given the player to send to others. */
  copiedText(): Promise<string> {
    return this.page.evaluate(() => navigator.clipboard.readText());
  }

  /** Is there such a control, and is it shown? */
  async isVisible(path: string): Promise<boolean> {
    return (await this.look(path))?.isVisible ?? false;
  }

  /** Would a finger reach the control now? */
  async canTap(path: string): Promise<boolean> {
    const report = await this.look(path);
    return report?.isVisible === true && !report.covering;
  }

  async waitFor(path: string): Promise<void> {
    await this.until(`${path} shows`, () => this.isVisible(path));
  }

  async waitForText(path: string, text: string | RegExp): Promise<void> {
    await this.until(`${path} says ${text}`, async () => (await this.look(path))?.text.match(text));
  }

  /** Opens a screen directly, with the arguments that its opener would give. */
  async open(screen: ScreenName, ...args: unknown[]): Promise<void> {
    await this.page.evaluate(
      ([name, given]) => {
        const { UIManager, ScreenId } = window.game;
        UIManager.open(ScreenId[name], null, ...(given as []));
      },
      [screen, args] as const,
    );
  }

  /** Closes a screen without a tap. */
  async dismiss(screen: ScreenName): Promise<void> {
    await this.page.evaluate((name) => {
      const { UIManager, ScreenId } = window.game;
      UIManager.close(ScreenId[name]);
    }, screen);
  }

  registeredScreens(): Promise<ScreenName[]> {
    return this.page.evaluate(() => {
      const { UIManager, ScreenId } = window.game;
      const names = Object.keys(ScreenId).filter((name) => Number.isNaN(Number(name))) as ScreenName[];
      return names.filter((name) => UIManager.getView(ScreenId[name]));
    });
  }

  /** Waits until a screen is open and nothing is being loaded. */
  async screen(name: string): Promise<void> {
    await this.until(`the screen ${name} opens`, async () => {
      const { screens, busy } = await this.state();
      return screens.includes(name) && !busy;
    });
  }

  async closed(name: string): Promise<void> {
    await this.until(`the screen ${name} closes`, async () => !(await this.state()).screens.includes(name));
  }

  state() {
    return this.page.evaluate(() => window.game.state());
  }

  /**
   * Moves the clocks of the server and of all who play on it together, in steps small enough for requests to be
   * answered.
   */
  async passTime(ms: number, step = 500): Promise<void> {
    for (let left = ms; left > 0; left -= step) {
      const now = Math.min(step, left);
      await this.server.passTime(now);
      await Promise.all(Array.from(this.host.games, ({ page }) => page.evaluate(passTimeInPage, now)));
    }
  }

  /** The page itself notes that it has lost the line: it may be back before a busy machine lets anybody else look. */
  async loseLine(): Promise<void> {
    const isNoticed = this.page.waitForFunction(() => !window.game.state().online);
    await Promise.all([isNoticed, this.server.dropConnections()]);
  }

  /** The player's record as the server keeps it. */
  async record(): Promise<PlayerRecord> {
    return (await this.server.readPlayer(this.account)).record;
  }

  /** What the server keeps of one feature beside the record. */
  async section<Section>(name: string): Promise<Section> {
    return (await this.server.readPlayer(this.account)).sections[name] as Section;
  }

  /** Lets opening animations come to their end. */
  async rest(ms = 900): Promise<void> {
    await this.page.waitForTimeout(ms);
  }

  /** Comes to the same state without waiting for it: everything is there, and what moves once has moved. */
  async settle(): Promise<void> {
    const isLoading = () => this.page.evaluate(() => window.game.textures.isLoading);
    for (const ms of [500, 1500]) {
      await this.until('all pictures are there', async () => !(await isLoading()));
      await this.passTime(ms, 100);
    }
  }

  async picture(file: string): Promise<void> {
    mkdirSync(dirname(file), { recursive: true });
    const isSharp = (sharp: boolean) => this.page.evaluate(drawSharply, sharp);
    await isSharp(true);
    await this.frame();
    await this.page.screenshot({ path: file });
    await isSharp(false);
  }

  /** Looks again and again until there is an answer that isn't false, null or undefined. */
  async until<Found>(
    hope: string,
    look: () => Promise<Found>,
    patience = PATIENCE_MS,
  ): Promise<Exclude<Found, false | null | undefined>> {
    for (const end = Date.now() + patience * slowness; ; await this.frame()) {
      const found = await look();
      if (found) return found as Exclude<Found, false | null | undefined>;
      if (Date.now() > end)
        throw new Error(`Waited ${patience / 1000} s in vain until ${hope}. ${await this.situation()}`);
    }
  }

  /** Tests needn't: what they have started is closed after them. */
  async close(): Promise<void> {
    if (this.isClosed) return;
    this.isClosed = true;
    await TestRun.current?.farewell(this);
    await this.page.context().close();
    this.host.games.delete(this);
    if (!this.host.games.size) await this.host.remove();
  }

  /** What a player would see, in words. */
  async situation(): Promise<string> {
    const { screens, busy } = await this.state();
    return `Open: ${screens.join(', ') || 'nothing'}${busy ? ', busy' : ''}.`;
  }

  private look(path: string): Promise<NodeReport | undefined> {
    return this.page.evaluate(reportNode, path);
  }

  private async reachable(path: string): Promise<NodeReport> {
    let last: NodeReport | undefined;
    const isStill = (a: NodeReport, b?: NodeReport) => Math.hypot(a.x - (b?.x ?? -1e4), a.y - (b?.y ?? -1e4)) < 1;
    try {
      return await this.until(`${path} can be tapped`, async () => {
        const before = last;
        last = await this.look(path);
        return last?.isVisible && !last.covering && isStill(last, before) && last;
      });
    } catch (error) {
      const reason = !last ? 'It is not there.' : !last.isVisible ? 'It is hidden.' : `A tap reaches ${last.covering}.`;
      throw new Error(`${(error as Error).message} ${reason}`);
    }
  }

  private frame(): Promise<unknown> {
    return this.page.evaluate(() => new Promise((done) => requestAnimationFrame(done)));
  }
}
