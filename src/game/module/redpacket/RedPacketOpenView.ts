import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { showBanner } from '#platform/showBanner';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { RedPacketOpenUI, redPacketOpenResources } from '#ui/skin/redPacket/RedPacketOpenUI';

/** A packet to open. Whoever opened this screen goes on from how it ended. */
export class RedPacketOpenView extends BaseView<typeof RedPacketOpenUI> {
  private openSuccess = false;

  constructor(layer: UILayer) {
    super(layer, RedPacketOpenUI);
    this.setResources(redPacketOpenResources);
  }

  override initUI(): void {
    super.initUI();
    const { packet, btnClose } = this.ui.MIDDLE_CENTER;
    packet.onOpening = () => {
      btnClose.visible = false;
    };
    packet.onRest = (isOpen) => {
      btnClose.visible = true;
      this.openSuccess = isOpen;
    };
    this.whileOpen(btnClose.onTap(() => this.leave()));
    this.whileOpen(showBanner());
  }

  override open(packet?: RedPacket): void {
    this.openSuccess = false;
    this.ui.MIDDLE_CENTER.packet.init(packet);
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.RedPacketOpen);
    EventCenter.event(
      this.openSuccess ? EventName.GROUP_REDPACKET_SUCCESS_CLOSE : EventName.GROUP_REDPACKET_FAIL_CLOSE,
    );
  }
}
