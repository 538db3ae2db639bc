import { GameUtil } from '#app/common/GameUtil';
import { RewardView } from '#app/dialog/RewardView';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { OutItemRewardUI } from '#ui/skin/out/OutItemRewardUI';
import { OutController } from './OutController';
import { itemPicture } from './runtime/itemPicture';

/** Something to take along has just come in. */
export class OutItemRewardView extends RewardView<typeof OutItemRewardUI> {
  constructor(layer: UILayer) {
    super(layer, OutItemRewardUI);
  }

  override initUI(): void {
    super.initUI();
    this.ui.MIDDLE_CENTER.boxPanel.dic1.text = GameUtil.getDictionaryByKey(TextId.outingItemGained);
  }

  override open(id = 0): void {
    super.open();
    const row = OutController.getInstance().getModel().getOutItemCfgById(id);
    if (!row) return;
    const { txtDesc, imgIcon } = this.ui.MIDDLE_CENTER.boxPanel;
    txtDesc.text = row.name;
    imgIcon.skin = itemPicture(row);
  }
}
