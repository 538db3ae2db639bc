import { beforeEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#app/audio/AudioManager';
import { Box, Image, stage } from '#engine';
import { passTime, resetEngine } from '#engine/testing';
import { BezierMover } from './BezierMover';
import { CoinEffect } from './CoinEffect';

beforeEach(resetEngine);

const coins = () => stage.root.children.filter((child) => child instanceof Image);

test('coins jump out on both sides with one sound, vanish, and are used again', async () => {
  const playSound = vi.spyOn(AudioManager.getInstance(), 'playSound').mockReturnValue(null);
  const purse = stage.root.addChild(new Box({ x: 100, y: 300, w: 200, h: 80 }));
  CoinEffect.createCoins(purse);
  passTime(17);
  const first = coins();
  expect(first).toHaveLength(15);
  expect(first.filter(({ x }) => x < 200).length).toBeGreaterThan(4);
  expect(first.filter(({ x }) => x > 200).length).toBeGreaterThan(4);
  expect(playSound).toHaveBeenCalledExactlyOnceWith('coin.mp3');

  passTime(800);
  await vi.waitFor(() => expect(coins()).toEqual([]));
  CoinEffect.createCoins(purse, 5);
  expect(coins().every((coin) => first.includes(coin))).toBe(true);
});

test('a curve begins where the thing is and ends exactly at its goal', async () => {
  const thing = stage.root.addChild(new Box({ x: 10, y: 20 }));
  const move = BezierMover.doMove(thing, { bend: { x: 50, y: -80 }, to: { x: 90, y: 20 }, ms: 400 });
  passTime(200);
  expect(thing.y).toBeLessThan(-20);
  passTime(217);
  expect([await move, thing.x, thing.y]).toEqual([true, 90, 20]);
});
