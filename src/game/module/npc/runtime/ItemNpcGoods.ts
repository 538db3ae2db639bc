import { ItemNpcGoodsUI } from '#ui/skin/npc/ItemNpcGoodsUI';
import type { LostItemRecord } from '../LostItems';

/** Something found that may be hers. */
export class ItemNpcGoods extends ItemNpcGoodsUI.Base {
  private ask = () => {};

  constructor() {
    super();
    this.btnClick.onTap(() => this.ask());
  }

  setItemInfo({ name, desc }: LostItemRecord, ask: () => void): void {
    this.lblName.text = name;
    this.lblDesc.text = desc;
    this.ask = ask;
  }
}
