import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { showBanner } from '#platform/showBanner';
import { NpcRewardUI } from '#ui/skin/npc/NpcRewardUI';
import { NpcController } from './NpcController';
import { effectText } from './NpcRewardTipsView';

/** What his partners have given him for good. */
export class NpcRewardView extends BaseView<typeof NpcRewardUI> {
  override readonly fillsScreen = true;
  constructor(layer: UILayer) {
    super(layer, NpcRewardUI);
    this.setResources(['NpcTool/keepsakes.json', 'NpcTool/large.json']);
  }

  override initUI(): void {
    super.initUI();
    const { tips, lstGoods, btnClose } = this.ui.MIDDLE_CENTER;
    this.closeBy(btnClose);
    this.whileOpen(showBanner());
    tips.text = GameUtil.getDictionaryByKey(TextId.partnersGiveKeepsakes);
    lstGoods.render = (cell, keepsake) => {
      cell.imgGoods.skin = `NpcTool/${keepsake.icon}`;
      cell.lblName.text = keepsake.name;
      cell.lblDesc.text = effectText(keepsake);
    };
  }

  override open(): void {
    const keepsakes = NpcController.getInstance().getModel().getFeeters();
    const { lstGoods, imgTips } = this.ui.MIDDLE_CENTER;
    lstGoods.visible = keepsakes.length > 0;
    imgTips.visible = !lstGoods.visible;
    lstGoods.items = keepsakes;
  }
}
