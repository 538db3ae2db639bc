import { test } from 'vitest';
import { startGame } from '../driver/startGame';
import { comeHome, goHome } from '../support/home';

test('who is at home when the game has been updated is soon there again, in the new one', async () => {
  const game = await startGame();
  await goHome(game);
  await game.page.route('**/version.json', async (request) => {
    const versions = await (await request.fetch()).json();
    versions.files['cn/res/config/config.zip'] = 'newer';
    await request.fulfill({ json: versions });
  });
  const isLoadedAnew = game.page.waitForEvent('load', { timeout: 0 });
  await game.server.dropConnections();
  await isLoadedAnew;
  await comeHome(game);
});
