import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { moneyText } from '#game/module/redpacket/redPacketRules';
import { TipsRedBagUI } from '#ui/skin/redBag/TipsRedBagUI';
import { RedBagController } from './RedBagController';

/** The cash of a step comes in a packet, which has to be opened. */
export class RedBagTips extends BaseView<typeof TipsRedBagUI> {
  private isOpened = false;

  constructor(layer: UILayer) {
    super(layer, TipsRedBagUI);
    this.setResources(['redpacketOpen.json', 'redpacketOpen/wxhb_frame_03.png', 'redpacketOpen/wxhb_frame_02.png']);
  }

  override initUI(): void {
    super.initUI();
    const { box1 } = this.ui.MIDDLE_CENTER.boxPanel;
    box1.labTime.text = RedBagController.getInstance().getModel().getFormatOpenTime();
    this.whileOpen(box1.btnPickUp.onTap(() => !this.ui.ani1.isPlaying && this.ui.ani1.play()));
    this.whileOpen(
      this.ui.ani1.onEnd(() => {
        this.isOpened = true;
      }),
    );
    this.whileOpen(this.ui.bgMask.onTap(() => this.isOpened && UIManager.getInstance().closeView(this)));
  }

  override open(fen: number): void {
    this.isOpened = false;
    this.ui.ani1.stop(0);
    this.ui.MIDDLE_CENTER.boxPanel.box2.lbMoney.text = moneyText(fen);
  }
}
