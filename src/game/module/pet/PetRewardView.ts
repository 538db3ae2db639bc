import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { RewardView } from '#app/dialog/RewardView';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { PetRewardUI } from '#ui/skin/pet/PetRewardUI';

/** Shows what the player has just got for the cat. A tap beside it closes it. */
export class PetRewardView extends RewardView<typeof PetRewardUI> {
  constructor(layer: UILayer) {
    super(layer, PetRewardUI);
  }

  override initUI(): void {
    super.initUI();
    this.ui.MIDDLE_CENTER.boxPanel.dic1.text = GameUtil.getDictionaryByKey(TextId.catToyGained);
  }

  override open(count: number, id: number): void {
    super.open();
    const { labNum, txtDesc, imgIcon } = this.ui.MIDDLE_CENTER.boxPanel;
    labNum.text = `x ${count}`;
    const play = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CAT_INTER, id);
    if (!play) return;
    txtDesc.text = play.inter_name;
    imgIcon.skin = `petIcon/${play.img_inter}.png`;
  }
}
