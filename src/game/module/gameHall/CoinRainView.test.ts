import { expect, test } from 'vitest';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, type Image, stage } from '#engine';
import { type GameBesideServer, startBesideServer } from '#session/testing/besideServer';
import { GameHallController } from './GameHallController';
import { GodItem, GodItemType } from './runtime/GodItem';

/** The countdown is over and she runs. */
async function startRain(): Promise<GameBesideServer> {
  const game = await startBesideServer();
  GameHallController.getInstance().init();
  UIManager.getInstance().open(ScreenId.CoinRain);
  game.play(1);
  while (game.node('imgReady').visible) game.play(0.1);
  return game;
}

test('where sixty frames a second are drawn she gets on evenly, however exact their times are', async () => {
  const { node } = await startRain();
  const mom = node('imgMom');
  const steps = new Set<number>();
  for (let frame = 0; frame < 40; frame++) {
    const { x } = mom;
    clock.tick(frame % 2 ? 16.9 : 16.4);
    steps.add(x - mom.x);
  }
  expect([...steps]).toEqual([5]);
});

test('who leaves while she is still dazed sees no result and has not played', async () => {
  const { node, play, player } = await startRain();
  const mom = node<Image>('imgMom');
  const bomb = () =>
    mom.parent!.children.find((item) => item instanceof GodItem && item.type === GodItemType.Bomb) as GodItem;
  while (!mom.skin.endsWith('mm5.png')) {
    mom.x = bomb()?.x ?? 76;
    play(0.016);
  }
  UIManager.getInstance().close(ScreenId.CoinRain);
  play(3);
  expect(UIManager.getInstance().isShow(ScreenId.CoinRainResult)).toBe(false);
  expect(player.record.qgr_num).toBe(0);
});

test('on a phone that is folded and unfolded meanwhile she still stands on the ground, and it rains everywhere', async () => {
  const { node, play } = await startRain();
  const mom = node('imgMom');
  const height = () => stage.height - mom.localToStage(0, 0).y;
  const before = height();
  stage.resize(750, 1450);
  expect(height()).toBe(before);
  stage.resize(1000, 1334);
  let farthest = 0;
  for (let i = 0; i < 50; i++) {
    play(0.1);
    for (const item of mom.parent!.children) if (item instanceof GodItem) farthest = Math.max(farthest, item.x);
  }
  expect(farthest).toBeGreaterThan(700);
});
