import { GameUtil } from '#app/common/GameUtil';
import { ResourcePath } from '#app/resource/ResourcePath';
import type { Tables } from '#content/table';
import { ItemNpcHandSelUI } from '#ui/skin/npc/ItemNpcHandSelUI';

/** A present on the counter. */
export class ItemNpcHandsel extends ItemNpcHandSelUI.Base {
  show({ name, desc, icon, cost }: Tables['partner_gift']): void {
    const { skin, value } = GameUtil.getSplitRewardType(cost);
    this.imgGoods.skin = ResourcePath.getImgUrl(icon, 'present') ?? '';
    this.lblName.text = name;
    this.lblDesc.text = desc;
    this.btnBuy.imgType.skin = skin;
    this.btnBuy.fontVal.text = String(value);
  }
}
