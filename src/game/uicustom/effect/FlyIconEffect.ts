import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { Singleton } from '#app/base/Singleton';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { RandomUtil } from '#app/common/RandomUtil';
import { type Box, clock, Image, stage } from '#engine';

const BURST_MS = 300;
const REST_MS = 200;
const FLIGHT_MS = 500;
const STAR = 'home/zmhd_icon_02.png';
/** Each icon takes a little less time than the longest. */
const PACES = [0.8, 0.9, 1];
const SPREADS = [0.6, 0.8, 1, 1.2, 1.4];

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Icons that burst out of a point and fly to a counter, which bounces when they arrive. */
export class FlyIconEffect extends Singleton {
  private readonly restScales = new WeakMap<Box, readonly [number, number]>();

  /** From the middle of the screen. */
  createIcons(target: Box, skin = STAR, count = 15, complete: (() => void) | null = null): void {
    AudioManager.getInstance().playSound(SoundName.COUNT);
    this.fly({ x: stage.width / 2, y: stage.height / 2 }, target, skin, Math.min(count, 20), complete);
  }

  createIconsByPos(target: Box, source: Box, skin = STAR, count = 15, complete: (() => void) | null = null): void {
    this.fly(placeOf(source), target, skin, Math.min(count, 40), complete);
  }

  private fly(centre: Point, target: Box, skin: string, count: number, complete: (() => void) | null): void {
    if (!this.restScales.has(target)) this.restScales.set(target, [target.scaleX, target.scaleY]);
    const goal = placeOf(target);
    for (let i = 0; i < count; i++) void this.flyOne(centre, goal, skin);
    clock.after(BURST_MS + REST_MS + FLIGHT_MS, () => {
      if (!target.destroyed) void this.bounce(target);
      complete?.();
    });
  }

  private async flyOne(centre: Point, goal: Point, skin: string): Promise<void> {
    const icon = ObjectPool.take(PoolSign.FLY_STAR, () => new Image({ w: 36, h: 36, anchor: [0.5, 0.5] }));
    icon.skin = skin;
    icon.place({ ...centre, alpha: 1, scale: 1 });
    stage.root.addChild(icon);

    const spread = () => Math.ceil(stage.width * 0.05) * pick([-1, 1]) * pick(SPREADS);
    const burst = { x: centre.x + spread(), y: centre.y + spread(), scaleX: 1.5, scaleY: 1.5 };
    const arrival = { ...goal, scaleX: 0.2, scaleY: 0.2 };
    const isDone =
      (await clock.tween(icon, burst, { ms: BURST_MS * pick(PACES) })) &&
      (await clock.tween(icon, arrival, { ms: FLIGHT_MS * pick(PACES), delay: REST_MS * pick(PACES) }));
    if (!isDone || icon.destroyed) return;
    icon.removeFromParent();
    ObjectPool.give(PoolSign.FLY_STAR, icon);
  }

  /** Always around the scale that the counter had at first, however often it is hit. */
  private async bounce(target: Box): Promise<void> {
    const [scaleX, scaleY] = this.restScales.get(target) ?? [1, 1];
    if (await clock.tween(target, { scaleX: scaleX * 1.1, scaleY: scaleY * 1.1 }, { ms: 200 })) {
      await clock.tween(target, { scaleX, scaleY }, { ms: 150 });
    }
  }
}

function placeOf(node: Box): Point {
  const { x, y } = node.localToStage(node.pivot.x, node.pivot.y);
  return { x, y };
}

function pick(values: readonly number[]): number {
  return RandomUtil.randomArray(values) as number;
}
