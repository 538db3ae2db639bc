/*
 * Shows portrait, name, favour and introduction of one partner. It is opened with an id, not with
 * a row as the other partner views are, and looks up the rest in the model.
 */
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { showBanner } from '#platform/showBanner';
import { NpcInfoUI } from '#ui/skin/npc/NpcInfoUI';
import { NpcController } from './NpcController';
import { groundOf, showInWindow } from './runtime/partnerPictures';

/** Who a partner is, told by somebody who has known her for long. */
export class NpcInfoView extends BaseView<typeof NpcInfoUI> {
  constructor(layer: UILayer) {
    super(layer, NpcInfoUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.boxPanel.btnClose);
    // Tied to the view through whileOpen, like the tap handlers elsewhere.
    this.whileOpen(showBanner(true, 11));
  }

  override open(id = 0): void {
    const model = NpcController.getInstance().getModel();
    const partner = model.getNpcById(id);
    // An unknown id, or the default 0 if no partner has it, ends here before anything in the panel
    // is touched.
    if (!partner) return;
    const { window, stage, lblName, fontVal, pnl } = this.ui.MIDDLE_CENTER.boxPanel;
    window.pastel = groundOf(id);
    showInWindow(stage.imgNpc, partner.vertical_drawing);
    lblName.text = partner.name;
    fontVal.value = model.getFavour(id);
    pnl.lblDesc.text = partner.introduction;
  }
}
