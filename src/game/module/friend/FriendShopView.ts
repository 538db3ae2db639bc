import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ownPlayer } from '#session/ownPlayer';
import { FriendShopUI } from '#ui/skin/friend/FriendShopUI';

/** What can be had for friend coins. */
export class FriendShopView extends BaseView<typeof FriendShopUI> {
  constructor(layer: UILayer) {
    super(layer, FriendShopUI);
  }

  override initUI(): void {
    super.initUI();
    const { panel, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    panel.list.render = (cell, row) => cell.initShop(row);
    this.closeBy(btnClose);
    this.listen(EventName.UPDATE_FRIEND_COIN, () => this.showCoins());
  }

  override open(): void {
    this.showCoins();
    const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.FRIEND_SHOP) ?? [];
    this.ui.MIDDLE_CENTER.boxPanel.panel.list.items = rows;
  }

  private showCoins(): void {
    this.ui.MIDDLE_CENTER.boxPanel.panel.fontNum.value = ownPlayer().getFriendCoin();
  }
}
