import { GameUtil } from '#app/common/GameUtil';
import { RewardView } from '#app/dialog/RewardView';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { ClothesRewardUI } from '#ui/skin/clothes/ClothesRewardUI';
import { ClothesController } from './ClothesController';

/** Clothes chips that have just come in. */
export class ClothesRewardView extends RewardView<typeof ClothesRewardUI> {
  constructor(layer: UILayer) {
    super(layer, ClothesRewardUI);
  }

  override open(chips = 0): void {
    super.open();
    const { labNum, boxClother, boxTitle } = this.ui.MIDDLE_CENTER.boxPanel;
    labNum.text = `x ${chips}`;
    boxClother.txtDesc.text = GameUtil.getDictionaryByKey(TextId.outfitPiecesBuyClothes);
    boxTitle.lblTitle.text = GameUtil.getDictionaryByKey(TextId.outfitPiecesGained);
  }

  protected override leave(): void {
    super.leave();
    if (ClothesController.getInstance().isGuiding())
      GuideDirector.getInstance().continueActionGuideByActionId(GuideActionId.ShowClothes);
  }
}
