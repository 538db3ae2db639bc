import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { itemPicture } from '#game/module/out/runtime/itemPicture';
import { WorkingController } from '#game/module/working/WorkingController';
import { ItemType } from '#protocol/enums/ItemType';
import type { TurntableItemInfo } from '../TurntableModel';

/** How a prize is shown in its cell: an amount with an icon, one special thing, or a card. */
export interface PrizeLook {
  skin: string;
  kind: 'amount' | 'attribute' | 'outing' | 'pet' | 'card' | 'nothing';
  amount?: number;
}

const CURRENCIES: Partial<Record<ItemType, string>> = {
  [ItemType.MONEY]: 'home/zjm_icon_06.png',
  [ItemType.FLOWER]: 'home/zjm_icon_07.png',
  [ItemType.ENERGY]: 'home/jlz_btn_04.png',
  [ItemType.ClothingChip]: 'home/zjmnew_icon_02.png',
  [ItemType.STAR]: 'home/zmhd_icon_02.png',
};

export function prizeLook({ type, item_id, num }: TurntableItemInfo): PrizeLook {
  const tables = ConfigManager.getInstance();
  const attribute = AttrDisplayTable[type - ItemType.DE];
  if (attribute) return { kind: 'attribute', skin: attribute.icon, amount: num };
  if (type === ItemType.FEATURE_CARD) return { kind: 'card', skin: '' };
  if (type === ItemType.OUT_ITEM) {
    const row = tables.getDataByIdFromObject(ConfigTable.OUT_ITEM, item_id);
    return { kind: 'outing', skin: row ? itemPicture(row) : '' };
  }
  if (type === ItemType.PetInterAction) {
    const row = tables.getDataByIdFromObject(ConfigTable.CAT_INTER, item_id);
    return { kind: 'pet', skin: row ? `petIcon/${row.img_inter}.png` : '', amount: num };
  }
  const skin = CURRENCIES[type as ItemType];
  if (!skin) return { kind: 'nothing', skin: '' };
  const perSecond = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
  return { kind: 'amount', skin, amount: type === ItemType.MONEY ? num * perSecond : num };
}
