import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { type Box, clock, ease, RichText } from '#engine';

const RISE = 30;
const RISE_MS = 350;
const PAUSE_MS = 250;

/** A gain that rises over the child's head. */
export class FlyAttrLabel extends RichText {
  constructor() {
    super({ size: 23, bold: true, color: '#f1515e', outline: ['#FFFFFF', 5], anchor: [0, 1] });
  }

  static async rise(parent: Box, x: number, y: number, html: string): Promise<void> {
    const label = ObjectPool.take(PoolSign.FLY_ATTR, () => new FlyAttrLabel());
    label.html = html;
    label.place({ x, y, alpha: 0, order: 2 });
    parent.addChild(label);
    const up = { ms: RISE_MS, ease: ease.sineOut };
    await clock.tween<Box>(label, { y: y - RISE, alpha: 1 }, up);
    const isDone = await clock.tween<Box>(label, { y: y - 2 * RISE, alpha: 0 }, { ...up, delay: PAUSE_MS });
    if (!isDone || label.destroyed) return;
    label.removeFromParent();
    ObjectPool.give(PoolSign.FLY_ATTR, label);
  }
}
