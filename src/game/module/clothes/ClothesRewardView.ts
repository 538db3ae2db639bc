import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideDirector } from '#app/guide/GuideDirector';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ClothesRewardUI } from '#ui/skin/clothes/ClothesRewardUI';
import { ClothesController } from './ClothesController';

/** Clothes chips that have just come in. */
export class ClothesRewardView extends BaseView<typeof ClothesRewardUI> {
  constructor(layer: UILayer) {
    super(layer, ClothesRewardUI);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.bgMask.onTap(() => this.leave()));
  }

  override open(chips = 0): void {
    const { labNum, boxClother, boxTitle } = this.ui.MIDDLE_CENTER.boxPanel;
    labNum.text = `x ${chips}`;
    boxClother.txtDesc.text = GameUtil.getDictionaryByKey(977);
    boxTitle.lblTitle.text = GameUtil.getDictionaryByKey(283);
    AudioManager.getInstance().playSound(SoundName.GET_CARD);
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.ClothesChipReward);
    if (ClothesController.getInstance().isGuiding())
      GuideDirector.getInstance().continueActionGuideByActionId(GuideActionId.ShowClothes);
  }
}
