import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { flyToAlbum } from '#game/module/activity/runtime/flyToAlbum';
import { FragmentRewardUI } from '#ui/skin/activity/FragmentRewardUI';
import { WeekendController } from './WeekendController';

/** A piece of the weekend's picture. */
export class WeekendFragmentRewardView extends BaseView<typeof FragmentRewardUI> {
  constructor(layer: UILayer) {
    super(layer, FragmentRewardUI);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.bgMask.onTap(() => flyToAlbum(this, this.ui, 'viewWeekend')));
  }

  override open(piece: number): void {
    const { imgReward, imgDesc } = this.ui.MIDDLE_CENTER;
    const puzzle = WeekendController.getInstance().getModel().getCurWeekendPuzzle();
    const picture = puzzle?.fragment.split(',')[piece - 1];
    imgReward.skin = picture ? `springPuzzle/${picture}` : '';
    imgDesc.labTips.text = puzzle
      ? StringUtil.getInstance().getStringFormatByKey(TextId.weekendPieceGained, piece)
      : '';
  }
}
