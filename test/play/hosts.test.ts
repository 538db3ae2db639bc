import { expect, test } from 'vitest';
import type { FakeHost } from '#platform/miniGame/testing/FakeHost';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { openInHuawei, openInQQ } from '../support/hostPage';
import { waitForToast } from '../support/toasts';

/** The player ends the video that is on the screen. */
async function endVideo(game: Game, isEnded: boolean): Promise<void> {
  const end = (isEnded: boolean) => {
    const { host } = globalThis as unknown as { host: FakeHost };
    const [video] = host.ads.createRewardedVideoAd;
    if (video.state !== 'shown') return false;
    video.happens('close', { isEnded });
    return true;
  };
  await game.until('a video plays', () => game.page.evaluate(end, isEnded));
}

test('in a host the player needs no account of his own, and flowers cost a video', async () => {
  const game = await startGame({
    host: 'test',
    account: 'anna',
    player: { record: { flower: 0 } },
    staysOutside: true,
    onConnected: openInQQ,
  });
  await game.until('the home is open', async () => (await game.state()).screens.includes('Home'), 30_000);
  await goHome(game);
  const picture = () => {
    const { host } = globalThis as unknown as { host: FakeHost };
    const card = host.last<() => { imageUrl: string }>('onShareAppMessage')!();
    return fetch(card.imageUrl).then((answer) => answer.headers.get('content-type'));
  };
  expect(await game.page.evaluate(picture)).toContain('image');

  await game.tap('Home / TOP_CENTER > viewMall');
  await game.screen('Mall');
  await game.passTime(1500);

  await game.tap('Mall > list / item1 > btn');
  await endVideo(game, false);
  await waitForToast(game, '完整观看完广告，才能获得奖励哦');
  expect((await game.record()).flower).toBe(0);

  await game.tap('Mall > list / item1 > btn');
  await endVideo(game, true);
  await game.until('the flowers are there', async () => (await game.record()).flower === 75);

  await game.tap('Mall > list / item1 > btn');
  await waitForToast(game, '短时间内不能看太多次广告哦,请稍后来试试');
});

test('where the host demands it, the player agrees to the privacy notice before he gets in', async () => {
  const game = await startGame({ host: 'test', account: 'anna', staysOutside: true, onConnected: openInHuawei });
  await game.tap('PolicyTips > btnConfirm');
  await game.until('the home is open', async () => (await game.state()).screens.includes('Home'), 30_000);
  const banners = () => (globalThis as unknown as { host: FakeHost }).host.ads.createBannerAd.length;
  expect(await game.page.evaluate(banners)).toBe(1);
});
