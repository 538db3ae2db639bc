import { GameUtil } from '#app/common/GameUtil';
import type { Tables } from '#content/table';
import { NpcActType } from '#protocol/enums/NpcActType';
import { ItemDinnerUI } from '#ui/skin/npc/ItemDinnerUI';
import { invite } from './invite';

/** A dish of the evening. */
export class ItemDinner extends ItemDinnerUI.Base {
  private choose = () => {};

  constructor() {
    super();
    this.btnSelect.onTap(() => this.choose());
  }

  setItemInfo(dish: Tables['partner_eat'], partner: Tables['partner_npc_type']): void {
    const { skin, value } = GameUtil.getSplitRewardType(dish.cost);
    this.iconName.text = dish.name;
    this.imgType.skin = `npcDinner/${dish.icon}`;
    this.btnSelect.imgCost.skin = skin;
    this.btnSelect.fontCost.value = value;
    this.choose = () => invite(partner, NpcActType.DINNER, dish);
  }
}
