/*
 * Lists the dishes of the PARTNER_EAT table for the partner who is passed to open. Without a
 * partner nothing is filled, and without table data the list is empty.
 */
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { Tables } from '#content/table';
import { NpcDinnerUI, npcDinnerResources } from '#ui/skin/npc/NpcDinnerUI';

/** Where shall the two eat? Nine stalls, one evening. */
export class NpcDinnerView extends BaseView<typeof NpcDinnerUI> {
  constructor(layer: UILayer) {
    super(layer, NpcDinnerUI);
    this.setResources(npcDinnerResources);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.btnClose);
  }

  override open(partner?: Tables['partner_npc_type']): void {
    if (!partner) return;
    const { list } = this.ui.MIDDLE_CENTER;
    // Set on each opening and not once in initUI, because the cells need the partner of this
    // visit.
    list.render = (cell, dish) => cell.setItemInfo(dish, partner);
    list.items = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.PARTNER_EAT) ?? [];
  }
}
