import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ownPlayer } from '#session/ownPlayer';
import { CoinAndFlowerUI } from '#ui/skin/common/CoinAndFlowerUI';
import { FlyFlowerEffect } from './effect/FlyFlowerEffect';

/** The player's coins and flowers, always as they are now. */
export class CoinAndFlower extends CoinAndFlowerUI.Base {
  private needFlowerEffect = false;

  constructor() {
    super();
    this.updateMoney();
    this.showFlower();
    listenWhileThere(this, () => this.updateMoney(), EventName.UpdateMoney);
    listenWhileThere(this, () => this.updateFlower(), EventName.UpdateFlower);
  }

  /** From now on a flower flies to the counter before new flowers are counted. */
  setFlowerEffect(isOn: boolean): void {
    this.needFlowerEffect = isOn;
  }

  updateMoney(): void {
    this.fontMoney.value = ownPlayer().getMoney();
  }

  updateFlower(): void {
    if (!this.needFlowerEffect) {
      this.showFlower();
      return;
    }
    new FlyFlowerEffect().createEffect(this.fontFlower, () => {
      if (this.destroyed) return;
      this.ani1.play();
      this.showFlower();
    });
  }

  private showFlower(): void {
    this.fontFlower.value = ownPlayer().getFlower();
  }
}
