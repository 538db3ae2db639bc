import { GameUtil } from '#app/common/GameUtil';
import type { ItemType } from '#protocol/enums/ItemType';
import { RewardCellUI } from '#ui/skin/mainTask/RewardCellUI';

export interface Reward {
  type: ItemType;
  id: number;
  num: number;
}

export class RewardCell extends RewardCellUI.Base {
  show({ type, id, num }: Reward): void {
    this.icon.skin = GameUtil.getRewardSkinByType(type, id);
    this.fontNum.value = num;
  }
}
