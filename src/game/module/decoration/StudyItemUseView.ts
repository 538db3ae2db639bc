import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { StudyItemUseUI } from '#ui/skin/decoration/StudyItemUseUI';

/** A button that takes note and goes. */
export class StudyItemUseView extends BaseView<typeof StudyItemUseUI> {
  constructor(layer: UILayer) {
    super(layer, StudyItemUseUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnUse } = this.ui.MIDDLE_CENTER.boxPanel.panel;
    this.closeBy(btnUse);
  }
}
