import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { FragmentRewardUI } from '#ui/skin/activity/FragmentRewardUI';
import { photoNumber } from './ActivityController';
import { piecePictures } from './runtime/FragmentNine';
import { festiveResources } from './runtime/festive';
import { flyToAlbum } from './runtime/flyToAlbum';

/** A new piece of a holiday photo. */
export class FragmentRewardView extends BaseView<typeof FragmentRewardUI> {
  constructor(layer: UILayer) {
    super(layer, FragmentRewardUI);
  }

  override getResources(): ResourceList {
    return festiveResources();
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.bgMask.onTap(() => flyToAlbum(this, this.ui, 'viewDaily')));
  }

  override open(pid: number, position: number, isFromGame = false): void {
    const { imgReward, imgDesc } = this.ui.MIDDLE_CENTER;
    const photo = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PUZZLE_ACTIVITY, pid);
    const picture = photo && piecePictures(photo)[position - 1];
    if (!picture) console.warn('imgurl error:', photo);
    imgReward.skin = picture ?? '';
    imgDesc.visible = !isFromGame;
    imgDesc.labTips.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.pieceGained,
      photoNumber(pid),
      position,
    );
  }
}
