import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { MIN_WITHDRAW_FEN } from '#protocol/constants';
import { ownPlayer } from '#session/ownPlayer';
import { WithDrawalUI } from '#ui/skin/redPacket/WithDrawalUI';
import { RedPacketController } from './RedPacketController';
import { moneyText } from './redPacketRules';

/** Has the balance paid out to the player's wallet at the host. */
export class WithdrawalView extends BaseView<typeof WithDrawalUI> {
  constructor(layer: UILayer) {
    super(layer, WithDrawalUI);
  }

  override initUI(): void {
    super.initUI();
    const { panel, btnClose } = this.ui.MIDDLE_CENTER;
    const screens = UIManager.getInstance();
    panel.labTisp4.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.tooLittleToWithdraw,
      MIN_WITHDRAW_FEN / 100,
    );
    this.closeBy(this.ui.bgMask, btnClose);
    this.whileOpen(panel.btnTips3.onTap(() => screens.open(ScreenId.WithdrawalDetail)));
    this.whileOpen(panel.btnTips1.onTap(() => screens.open(ScreenId.WithdrawalQuestion)));
    this.whileOpen(panel.btnWithDrawal.onTap(() => this.withdraw()));
    this.listen(EventName.UPDATE_RMB_NUM, () => this.open());
  }

  override open(): void {
    const { purse, labTisp4, btnWithDrawal } = this.ui.MIDDLE_CENTER.panel;
    const balance = ownPlayer().getRMBNum();
    const isEnough = balance >= MIN_WITHDRAW_FEN;
    purse.labValue.text = moneyText(balance);
    labTisp4.visible = !isEnough;
    btnWithDrawal.tone = isEnough ? 'honey' : 'grey';
  }

  private withdraw(): void {
    if (ownPlayer().getRMBNum() < MIN_WITHDRAW_FEN) {
      GameUtil.flyTips(this.ui.MIDDLE_CENTER.panel.labTisp4.text);
    } else if (PlatformManager.getInstance().getSdk().isTourist) {
      GameUtil.flyTipsByKey(TextId.withdrawalNeedsBoundAccount);
      UIManager.getInstance().open(ScreenId.Setting);
    } else {
      RedPacketController.getInstance().getMsg().reqRMB();
    }
  }
}
