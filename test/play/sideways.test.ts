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

test('a tablet on its side shows the game as high as the page, in its middle', async () => {
  game = await startGame({ device: 'tablet' });
  await game.page.setViewportSize({ width: 1024, height: 768 });
  expect(await asksToTurn()).toBe(false);
  await game.until('the frame is in the middle', async () => {
    const frame = await frameOf(game);
    return frame?.height === 768 && Math.abs(frame.x + frame.width / 2 - 512) < 1 && frame.width > 430;
  });
  await game.tap('Home > imgSetting');
  await game.screen('Rename');
});
