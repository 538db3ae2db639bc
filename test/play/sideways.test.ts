import { afterAll, afterEach, expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { closeBrowser, startGame } from '../driver/startGame';

let game: Game;

afterEach(() => game.close());
afterAll(closeBrowser);

const asksToTurn = () => game.page.locator('#turn').isVisible();
const frameOf = ({ page }: Game) => page.locator('#stage canvas').boundingBox();

test('a phone on its side asks to be turned, and plays on when it stands again', async () => {
  game = await startGame({ device: 'tallPhone' });
  expect(await asksToTurn()).toBe(false);
  await game.page.setViewportSize({ width: 844, height: 390 });
  expect(await asksToTurn()).toBe(true);
  expect(await game.page.locator('#turn').innerText()).toBe('把手机竖过来吧，宝宝在等你。');
  await game.page.setViewportSize({ width: 390, height: 844 });
  expect(await asksToTurn()).toBe(false);
  await game.until('the frame stands upright', async () => (await frameOf(game))?.height === 844);
  await game.tap('Home > imgSetting');
  await game.screen('Rename');
  expect(game.errors).toEqual([]);
});

test('an unfolded phone and a tablet on its side show the game as high as the page, in its middle', async () => {
  game = await startGame({ device: 'tablet' });
  for (const [width, height, frameWidth] of [
    [852, 884, 663],
    [1024, 768, 432],
  ] as const) {
    await game.page.setViewportSize({ width, height });
    expect(await asksToTurn()).toBe(false);
    await game.until('the frame is in the middle', async () => {
      const frame = await frameOf(game);
      const isInMiddle = frame && Math.abs(frame.x + frame.width / 2 - width / 2) < 1;
      return isInMiddle && frame.height === height && Math.round(frame.width) === frameWidth;
    });
  }
  await game.tap('Home > imgSetting');
  await game.screen('Rename');
  // Some browsers give the keyboard a part of the page.
  const devtools = await game.page.context().newCDPSession(game.page);
  const screen = { screenWidth: 1024, screenHeight: 768, deviceScaleFactor: 1, mobile: true };
  await devtools.send('Emulation.setDeviceMetricsOverride', { ...screen, width: 1024, height: 380 });
  expect(await asksToTurn()).toBe(false);
});
