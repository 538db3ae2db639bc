import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { OutItemRewardUI } from '#ui/skin/out/OutItemRewardUI';
import { OutController } from './OutController';
import { itemPicture } from './runtime/itemPicture';

/** Something to take along has just come in. */
export class OutItemRewardView extends BaseView<typeof OutItemRewardUI> {
  constructor(layer: UILayer) {
    super(layer, OutItemRewardUI);
  }

  override initUI(): void {
    super.initUI();
    this.ui.MIDDLE_CENTER.boxPanel.dic1.text = GameUtil.getDictionaryByKey(90);
    this.whileOpen(this.ui.bgMask.onTap(() => UIManager.getInstance().close(ScreenId.OutItemReward)));
  }

  override open(id = 0): void {
    const row = OutController.getInstance().getModel().getOutItemCfgById(id);
    if (!row) return;
    const { txtDesc, imgIcon } = this.ui.MIDDLE_CENTER.boxPanel;
    txtDesc.text = row.name;
    imgIcon.skin = itemPicture(row);
    AudioManager.getInstance().playSound(SoundName.GET_CARD);
  }
}
