import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { reconnect } from '../support/reconnect';

const A_CLEAR_WORD_MS = 15_000;
const COMING_BACK_MS = 20_000;
const player = { record: { money: 5000, flower: 77 } };

let game: Game;

/** What a lost connection must neither lose nor double. */
async function belongings() {
  const { money, flower, exp, stage } = await game.record();
  return { money, flower, exp, stage };
}

test('a server that is away at the start is said, and the game starts by itself when it comes', async () => {
  game = await startGame({ player, staysOutside: true });
  await game.waitFor('loadingTest > testSdkAccount');
  await game.host.stop();
  await game.type('loadingTest > testSdkAccount', game.account);
  const notice = game.page.locator('#start p');
  await game.until('the player is told', async () => (await notice.innerText()) !== '', A_CLEAR_WORD_MS);
  await game.host.start();
  await game.until('the home opens', async () => (await game.state()).screens.includes('Home'), COMING_BACK_MS);
  expect(await belongings()).toMatchObject({ money: 5000, flower: 77 });
});

test('a cut line mends itself without a word, and nothing is lost or doubled', async () => {
  game = await startGame({ player });
  const before = await belongings();
  await game.loseLine();
  await reconnect(game);
  expect(await belongings()).toEqual(before);
});

test.each([
  {
    fault: 'a server that is killed while playing',
    seconds: 15,
    cut: () => game.host.stop(),
    mend: () => game.host.start(),
  },
  {
    // A slow line falls silent, too, and isn't given up at once.
    fault: 'a server that falls silent',
    seconds: 25,
    cut: () => game.server.freezeConnections(),
    mend: () => game.server.thawConnections(),
  },
])('$fault is said within $seconds seconds, and nothing is lost or doubled', async ({ seconds, cut, mend }) => {
  // Until a silent server is given up, the child would be a day older.
  game = await startGame({ player, isTimeStopped: true });
  await game.settle(); // late pictures have come
  const before = await belongings();
  await cut();
  await game.until('the player is told', async () => (await game.state()).screens.includes('Alert'), 1000 * seconds);
  expect(await game.text('ComTips > htmlContent')).toMatch(/服务器|网络/);
  await mend();
  await reconnect(game);
  expect(await belongings()).toEqual(before);
});

test('furniture whose pictures a broken line has kept back is there when it is mended', async () => {
  game = await startGame({ player, staysOutside: true });
  game.expectError(/shows nothing|ERR_FAILED/);
  const isShown = () => game.page.evaluate(() => window.game.findNode('Home > name_10001')!.getBounds().width > 0);
  let isLineBroken = true;
  await game.page.route('**/bigIcon/*.webp*', (request) => (isLineBroken ? request.abort() : request.continue()));
  await game.enter();
  await game.until('the loader has given up', async () => {
    await game.passTime(500);
    return game.errors.some((error) => error.includes('shows nothing'));
  });
  expect(await isShown()).toBe(false);
  isLineBroken = false;
  await game.passTime(5000);
  await game.until('the cot is there', isShown);
});

test('music that a broken line has kept back is asked for until it comes', async () => {
  game = await startGame({ player, staysOutside: true });
  game.expectError(/ERR_FAILED/);
  let requests = 0;
  await game.page.route('**/music/room*', (request) => (++requests > 3 ? request.continue() : request.abort()));
  await game.enter();
  await game.until('it comes', async () => {
    await game.passTime(500);
    return requests > 3;
  });
});

/** The first request for a script gets no answer. */
function loseOnce(script: string): Promise<unknown> {
  let isLost = false;
  // The route stays: while one is taken away, the browser may keep other requests back for good.
  return game.page.route(`**/${script}-*.js`, (request) => {
    if (isLost) return request.continue();
    isLost = true;
    return request.abort();
  });
}

test.each(['index', 'WebGLRenderer'])('a start that lacks the script %s begins anew by itself', async (script) => {
  game = await startGame({ player, staysOutside: true });
  game.expectError(/ERR_FAILED|imported module/);
  await loseOnce(script);
  await game.reload();
});

/** Some browsers ask for a lost script again by themselves. Where this one doesn't, the game loads its page anew. */
async function waitForScreens(): Promise<void> {
  const areThere = () => {
    const { UIManager, ScreenId } = window.game ?? {};
    // Until they come, one stand-in serves for all of them.
    return UIManager && UIManager.getView(ScreenId.TurnTable) !== UIManager.getView(ScreenId.Mall);
  };
  await game.page.waitForFunction(areThere);
}

test.each([
  { fault: 'whose code', script: 'screens' },
  { fault: 'that build on code which', script: 'StoryTalk' },
])('screens $fault a broken line has kept back open when it is mended', async ({ script }) => {
  game = await startGame({ player, staysOutside: true });
  game.expectError(/ERR_FAILED/);
  await loseOnce(script);
  await game.enter();
  await waitForScreens();
  await game.open('TurnTable');
  await game.until('it is open', () => game.isVisible('Turntable > btnStart'));
});
