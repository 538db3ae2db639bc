import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ownPlayer } from '#session/ownPlayer';
import { RedPacketUI, redPacketResources } from '#ui/skin/redPacket/RedPacketUI';
import { RedPacketController } from './RedPacketController';
import { splitMoney } from './redPacketRules';

/** Envelopes for cash: each offer is there a few times only. */
export class RedPacketView extends BaseView<typeof RedPacketUI> {
  constructor(layer: UILayer) {
    super(layer, RedPacketUI);
    this.setResources(redPacketResources);
  }

  override initUI(): void {
    super.initUI();
    const { list, balance, btnClose } = this.ui.MIDDLE_CENTER;
    list.render = (cell, row) => cell.init(row);
    this.closeBy(btnClose);
    this.whileOpen(balance.btnPickUp.onTap(() => UIManager.getInstance().open(ScreenId.Withdrawal)));
    this.listen(EventName.UPDATE_LSF_NUM, () => this.showEnvelopes());
    this.listen(EventName.UPDATE_RMB_NUM, () => this.showBalance());
  }

  override open(): void {
    this.showEnvelopes();
    this.showBalance();
    this.ui.MIDDLE_CENTER.list.items = RedPacketController.getInstance().getModel().getOffers();
  }

  private showEnvelopes(): void {
    this.ui.TOP_LEFT.fontValue.value = ownPlayer().getLsfNum();
  }

  private showBalance(): void {
    const { nMax, nMin } = this.ui.MIDDLE_CENTER.balance;
    [nMax.value, nMin.value] = splitMoney(ownPlayer().getRMBNum());
  }
}
