import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { VisitUI } from '#ui/skin/redPacket/VisitUI';

/** Whom to visit? */
export class RedPacketVisitView extends BaseView<typeof VisitUI> {
  private packet?: RedPacket;

  constructor(layer: UILayer) {
    super(layer, VisitUI);
  }

  override initUI(): void {
    super.initUI();
    const { list, btnClose } = this.ui.MIDDLE_CENTER;
    const screens = UIManager.getInstance();
    this.closeBy(btnClose);
    list.render = (cell, { icon, name }) => {
      cell.icon.skin = `npc/${icon}`;
      cell.labName.text = name;
    };
    this.whileOpen(
      list.onItemTap(({ story_id }) =>
        screens.open(ScreenId.RedPacketStoryVisit, () => screens.closeView(this), story_id, this.packet),
      ),
    );
  }

  override open(packet?: RedPacket): void {
    if (!packet) return;
    this.packet = packet;
    const homes = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.REDPACKET_VISIT);
    this.ui.MIDDLE_CENTER.list.items = homes ?? [];
  }
}
