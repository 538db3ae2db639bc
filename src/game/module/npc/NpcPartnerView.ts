import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { NpcPartnerUI } from '#ui/skin/npc/NpcPartnerUI';
import { NpcController } from './NpcController';

/** Everybody he grew up with. */
export class NpcPartnerView extends BaseView<typeof NpcPartnerUI> {
  override readonly fillsScreen = true;
  constructor(layer: UILayer) {
    super(layer, NpcPartnerUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.btnClose);
  }

  override open(): void {
    this.ui.MIDDLE_CENTER.lstFriend.items = NpcController.getInstance().getModel().getAllNpc();
  }
}
