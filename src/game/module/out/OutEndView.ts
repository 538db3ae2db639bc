import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideDirector } from '#app/guide/GuideDirector';
import { GuideType } from '#app/guide/GuideType';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { OutEndUI } from '#ui/skin/out/OutEndUI';
import { OutController } from './OutController';
import { showChild } from './runtime/showChild';

/** The child is back. Only the welcome ends the outing. */
export class OutEndView extends BaseView<typeof OutEndUI> {
  constructor(layer: UILayer) {
    super(layer, OutEndUI);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.MIDDLE_CENTER.boxPanel.panel.btnConfirm.onTap(() => this.welcome()));
    // The home may have opened it once more while a slow answer was on its way.
    this.listen(EventName.OutStateChange, () => {
      if (!OutController.getInstance().getModel().getIsInOut()) UIManager.getInstance().close(ScreenId.OutEnd);
    });
  }

  override open(): void {
    const { labContent, scenery } = this.ui.MIDDLE_CENTER.boxPanel.panel;
    labContent.text = GameUtil.getDictionaryByKey(TextId.heIsBackWithFinds);
    showChild(scenery.view.imgRole, scenery.view.height - 30);
    const guide = GuideDirector.getInstance();
    if (guide.guideType === GuideType.FuncGuide && guide.guideStep === GuideStep.FuncGuideOut)
      guide.continueActionGuideByActionId(GuideActionId.ShowOutStory);
  }

  private welcome(): void {
    UIManager.getInstance().close(ScreenId.OutEnd);
    OutController.getInstance().reqOutOver();
  }
}
