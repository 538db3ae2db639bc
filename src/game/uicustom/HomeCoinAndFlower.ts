import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ownPlayer } from '#session/ownPlayer';
import { HomeCoinAndFlowerUI } from '#ui/skin/common/CoinAndFlowerUI';

/** The player's coins and flowers side by side. */
export class HomeCoinAndFlower extends HomeCoinAndFlowerUI.Base {
  constructor() {
    super();
    this.updateMoney();
    this.updateFlower();
    listenWhileThere(this, () => this.updateMoney(), EventName.UpdateMoney);
    listenWhileThere(this, () => this.updateFlower(), EventName.UpdateFlower);
  }

  updateMoney(): void {
    this.fontMoney.value = ownPlayer().getMoney();
  }

  updateFlower(): void {
    this.fontFlower.value = ownPlayer().getFlower();
  }
}
