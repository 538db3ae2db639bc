import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { WithDrawalQuestionUI } from '#ui/skin/redPacket/WithDrawalQuestionUI';

/** Questions about cash, and their answers. */
export class WithdrawalQuestionView extends BaseView<typeof WithDrawalQuestionUI> {
  constructor(layer: UILayer) {
    super(layer, WithDrawalQuestionUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.btnClose);
  }
}
