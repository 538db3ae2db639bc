import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PetRewardUI } from '#ui/skin/pet/PetRewardUI';

/** Shows what the player has just got for the cat. A tap beside it closes it. */
export class PetRewardView extends BaseView<typeof PetRewardUI> {
  constructor(layer: UILayer) {
    super(layer, PetRewardUI);
  }

  override initUI(): void {
    super.initUI();
    this.ui.MIDDLE_CENTER.boxPanel.dic1.text = GameUtil.getDictionaryByKey(91);
    this.whileOpen(this.ui.bgMask.onTap(() => UIManager.getInstance().close(ScreenId.PetReward)));
  }

  override open(count: number, id: number): void {
    const { labNum, txtDesc, imgIcon } = this.ui.MIDDLE_CENTER.boxPanel;
    AudioManager.getInstance().playSound(SoundName.GET_CARD);
    labNum.text = `x ${count}`;
    const play = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CAT_INTER, id);
    if (!play) return;
    txtDesc.text = play.inter_name;
    imgIcon.skin = `petIcon/${play.img_inter}.png`;
  }
}
