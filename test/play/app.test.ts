import { expect, test } from 'vitest';
import type { FakeShell } from '#platform/shell/testing/FakeShell';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { waitForToast } from '../support/toasts';

declare global {
  /** The app around the page. */
  interface Window {
    shell: FakeShell;
  }
}

test('the app lets its player in, and a video of its own that he watches to the end earns him flowers', async () => {
  const game = await startGame({ host: 'app', player: { record: { flower: 0 } } });
  await goHome(game);
  await game.tap('Home / TOP_CENTER > viewMall');
  await game.screen('Mall');
  await game.passTime(1500);

  const watch = async (video: FakeShell['video']) => {
    await game.page.evaluate((video) => Object.assign(window.shell, { video }), video);
    await game.tap('Mall > list / item1 > btn');
    await game.passTime(200);
  };
  await watch('left');
  await waitForToast(game, '完整观看完广告，才能获得奖励哦');
  expect((await game.record()).flower).toBe(0);

  await watch('watched');
  await game.until('the flowers are there', async () => (await game.record()).flower === 75);
  expect(await game.page.evaluate(() => window.shell.given('rewardVideo').length)).toBe(2);
});
