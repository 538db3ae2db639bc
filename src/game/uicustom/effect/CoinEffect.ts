import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { type Box, chance, clock, Image, stage } from '#engine';
import { BezierMover } from './BezierMover';

const FLIGHT_MS = 800;

export const CoinEffect = {
  /** A burst of coins that jump out of a node and fall around it. */
  createCoins(target: Box, count = 15, height = 100): void {
    const { width, height: depth } = target;
    const corner = target.localToStage(0, 0);
    for (let i = 0; i < count; i++) {
      const coin = ObjectPool.take(PoolSign.WorikngCoinImg, makeCoin);
      // They start on both sides of the middle by turns.
      const side = i % 2 === 0 ? between(0.7, 1) : between(1, 1.3);
      const from = { x: (side * width) / 2, y: (between(0.8, 1.2) * depth) / 2 };
      const bend = { x: between(from.x / 2, from.x + (width - from.x) / 2), y: -between(0.2, 1) * height };
      const to = {
        x: bend.x < width / 2 ? between(0, bend.x) : between(bend.x, width),
        y: between(bend.y, depth / 2),
      };
      const onStage = (point: { x: number; y: number }) => ({ x: corner.x + point.x, y: corner.y + point.y });
      coin.alpha = 1;
      stage.root.addChild(coin);
      void clock.tween(coin, { alpha: 0 }, { ms: FLIGHT_MS });
      const move = { from: onStage(from), bend: onStage(bend), to: onStage(to), ms: FLIGHT_MS };
      void BezierMover.doMove(coin, move).then(() => putAway(coin));
    }
    AudioManager.getInstance().playSound(SoundName.Coin);
  },
};

function makeCoin(): Image {
  return new Image({ skin: 'home/zjm_icon_06.png', w: 30, h: 30, anchor: [0.5, 0.5], scale: 1.5 });
}

function putAway(coin: Image): void {
  if (coin.destroyed) return;
  coin.removeFromParent();
  ObjectPool.give(PoolSign.WorikngCoinImg, coin);
}

function between(low: number, high: number): number {
  return low + chance() * (high - low);
}
