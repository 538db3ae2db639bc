import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { PlayTipsUI } from '#ui/skin/redPacket/PlayTipsUI';

/** Where red packets come from. */
export class RedPacketPlayTipsView extends BaseView<typeof PlayTipsUI> {
  constructor(layer: UILayer) {
    super(layer, PlayTipsUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.btnClose);
  }
}
