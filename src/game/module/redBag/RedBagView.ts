import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { BannerTipsManager } from '#app/tips/BannerTipsManager';
import { RedBagUI } from '#ui/skin/redBag/RedBagUI';
import { RedBagController } from './RedBagController';

/** Once a day: there is a red bag to fill. */
export class RedBagView extends BaseView<typeof RedBagUI> {
  constructor(layer: UILayer) {
    super(layer, RedBagUI);
    this.setResources(['redbag.json', 'redpacketOpen.json', 'redpacketOpen/wxhb_frame_03.png']);
  }

  override initUI(): void {
    super.initUI();
    const { labTime, btnGet } = this.ui.MIDDLE_CENTER.boxPanel;
    const redBag = RedBagController.getInstance();
    labTime.text = redBag.getModel().getFormatOpenTime();
    this.closeBy(this.ui.bgMask, btnGet);
    this.whileOpen(btnGet.onTap(() => void redBag.getMsg().reqMatchCash()));
  }

  override open(): void {
    RedBagController.getInstance().markOpened();
  }

  override close(): void {
    BannerTipsManager.getInstance().setRedPacket(false);
  }
}
