import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { TranscriptDetailUI } from '#ui/skin/upgrade/TranscriptDetailUI';
import { UpgradeController } from './UpgradeController';

/** Lists what the child can become in this stage of life. */
export class TranscriptDetailView extends BaseView<typeof TranscriptDetailUI> {
  constructor(layer: UILayer) {
    super(layer, TranscriptDetailUI);
  }

  override initUI(): void {
    super.initUI();
    const { panel, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    panel.dic1.text = GameUtil.getDictionaryByKey(TextId.titleHeading);
    panel.dic2.text = GameUtil.getDictionaryByKey(TextId.portraitHeading);
    this.closeBy(this.ui.bgMask, btnClose);
  }

  override open(): void {
    const titles = UpgradeController.getInstance().getModel().getCurStageEvaluationCfgs() ?? [];
    this.ui.MIDDLE_CENTER.boxPanel.panel.list.items = titles.toReversed();
  }
}
