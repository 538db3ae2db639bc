import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { showBanner } from '#platform/showBanner';
import type { ItemType } from '#protocol/enums/ItemType';
import { RedPacketOpenUI, redPacketOpenResources } from '#ui/skin/redPacket/RedPacketOpenUI';

/** A packet that has opened by itself. */
export class RedPacketFastOpenView extends BaseView<typeof RedPacketOpenUI> {
  constructor(layer: UILayer) {
    super(layer, RedPacketOpenUI);
    this.setResources(redPacketOpenResources);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.btnClose);
    this.whileOpen(showBanner());
  }

  override open(type: ItemType, num: number): void {
    this.ui.MIDDLE_CENTER.packet.fastOpen(type, num);
  }
}
