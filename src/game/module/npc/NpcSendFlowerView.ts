import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { NpcSendFlowerUI } from '#ui/skin/npc/NpcSendFlowerUI';

export class NpcSendFlowerView extends BaseView<typeof NpcSendFlowerUI> {
  constructor(layer: UILayer) {
    super(layer, NpcSendFlowerUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.btnClose);
  }
}
