import type { Route } from 'playwright-core';
import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { comeHome, goHome } from '../support/home';

const firstScript = (game: Game) => game.page.evaluate(() => document.querySelector<HTMLScriptElement>('[src]')!.src);

async function nameNewerTables(request: Route): Promise<void> {
  const versions = await (await request.fetch()).json();
  versions.files['cn/res/config/config.zip'] = 'newer';
  await request.fulfill({ json: versions });
}

test('whose page is older than the game when he says who he is plays the new one, and isn’t asked twice', async () => {
  const game = await startGame({ staysOutside: true });
  const sendOlder = async (request: Route) => {
    const response = await request.fetch();
    await request.fulfill({ response, body: (await response.text()).replace(/index-[\w-]+\.js/, '$&?old') });
  };
  await game.page.route(game.page.url(), sendOlder, { times: 1 });
  await game.page.reload();
  await game.page.waitForFunction(() => window.game);
  expect(await firstScript(game)).toContain('?old');

  await game.tap('loadingTest > testSdkAccount');
  await game.page.keyboard.insertText(game.account);
  await game.page.keyboard.press('Enter');
  await comeHome(game);
  expect(await firstScript(game)).not.toContain('?old');
});

test('what has come while he wrote his name isn’t played with when the game has been updated meanwhile', async () => {
  const game = await startGame({ staysOutside: true });
  await game.page.waitForLoadState('networkidle');
  await game.page.route('**/version.json', nameNewerTables, { times: 1 });
  const isLoadedAnew = game.page.waitForEvent('load', { timeout: 0 });
  await game.type('loadingTest > testSdkAccount', game.account);
  await isLoadedAnew;
  await comeHome(game);
});

test('who is at home when the game has been updated is soon there again, in the new one', async () => {
  const game = await startGame();
  await goHome(game);
  await game.page.route('**/version.json', nameNewerTables);
  const isLoadedAnew = game.page.waitForEvent('load', { timeout: 0 });
  await game.server.dropConnections();
  await isLoadedAnew;
  await comeHome(game);
});
