import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { NpcStudyUI } from '#ui/skin/npc/NpcStudyUI';
import { getPartnerIcon } from './runtime/partnerPictures';

/** What shall the two do their homework in? */
export class NpcStudyView extends BaseView<typeof NpcStudyUI> {
  constructor(layer: UILayer) {
    super(layer, NpcStudyUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask);
    this.listen(EventName.NPC_CHAT_STATE, () => UIManager.getInstance().closeView(this));
  }

  override open(partner?: Tables['partner_npc_type']): void {
    if (!partner) return;
    const { pHead, lstAttrTab } = this.ui.MIDDLE_CENTER;
    pHead.setIcon(getPartnerIcon(partner.icon));
    lstAttrTab.render = (cell, attribute) => cell.setItemInfo(partner, attribute);
    lstAttrTab.items = AttrDisplayTable;
  }
}
