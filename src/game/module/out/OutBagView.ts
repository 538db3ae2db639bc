import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { fitToScreen } from '#script/fitToScreen';
import { ownPlayer } from '#session/ownPlayer';
import { OutBagUI } from '#ui/skin/out/OutBagUI';
import { outResources } from '#ui/skin/out/OutUI';
import { OutController } from './OutController';
import { showChild } from './runtime/showChild';

/** Everything that the child can take along at his age, his own or not. */
export class OutBagView extends BaseView<typeof OutBagUI> {
  constructor(layer: UILayer) {
    super(layer, OutBagUI);
    this.setResources(outResources);
  }

  override initUI(): void {
    super.initUI();
    const { listItem, btnClose } = this.ui.MIDDLE_CENTER;
    listItem.render = (cell, row) => cell.init(row);
    fitToScreen(listItem, (_width, height) => listItem.resize(listItem.width, height / 2 - listItem.y));
    this.closeBy(btnClose);
    this.listen(EventName.RefreshOutItem, () => listItem.refresh());
  }

  override open(): void {
    showChild(this.ui.MIDDLE_CENTER.imgRole);
    const stage = ownPlayer().getStage();
    const rows = OutController.getInstance().getModel().getOutItemsByState(stage);
    if (rows) this.ui.MIDDLE_CENTER.listItem.items = rows;
  }
}
