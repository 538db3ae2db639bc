import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UserController } from '#session/UserController';
import { HomeCoinAndFlowerUI } from '#ui/skin/common/CoinAndFlowerUI';

/** The player's coins and flowers side by side. */
export class HomeCoinAndFlower extends HomeCoinAndFlowerUI.Base {
  constructor() {
    super();
    this.updateMoney();
    this.updateFlower();
    this.once(
      'destroyed',
      EventCenter.listen(EventName.UpdateMoney, () => this.updateMoney()),
    );
    this.once(
      'destroyed',
      EventCenter.listen(EventName.UpdateFlower, () => this.updateFlower()),
    );
  }

  updateMoney(): void {
    this.fontMoney.value = UserController.getInstance().getUserInfo().getMoney();
  }

  updateFlower(): void {
    this.fontFlower.value = UserController.getInstance().getUserInfo().getFlower();
  }
}
