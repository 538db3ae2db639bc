import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { FlyMoneyUI } from '#ui/skin/common/FlyMoneyUI';

/**
 * An amount that rises and vanishes. Take it from the pool `PoolSign.FlyMoney`, set `sp.txtFlyMoney`, add it, and call
 * `ani1.play()`; it goes back by itself.
 */
export class FlyMoneyEffect extends FlyMoneyUI.Base {
  constructor() {
    super();
    this.ani1.onEnd(() => this.destroy());
  }

  /** Goes back to the pool. */
  override destroy(): void {
    this.ani1.stop(0);
    this.removeFromParent();
    ObjectPool.give(PoolSign.FlyMoney, this);
  }

  /** Frees it for good. */
  dispose(): void {
    super.destroy();
  }
}
