import { GameUtil } from '#app/common/GameUtil';
import type { Tables } from '#content/table';
import { ItemNpcHandSelUI } from '#ui/skin/npc/ItemNpcHandSelUI';

/** A present on the counter. */
export class ItemNpcHandsel extends ItemNpcHandSelUI.Base {
  show({ name, desc, cost }: Tables['partner_gift']): void {
    const { skin, value } = GameUtil.getSplitRewardType(cost);
    this.lblName.text = name;
    this.lblDesc.text = desc;
    this.btnBuy.imgType.skin = skin;
    this.btnBuy.fontVal.text = String(value);
  }
}
