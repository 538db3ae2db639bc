import { GameUtil } from '#app/common/GameUtil';
import type { Reward } from '#protocol/rewards';
import { RewardCellUI } from '#ui/skin/common/RewardCellUI';

/** One of the goods of a list: its picture and how many there are. */
export class RewardCell extends RewardCellUI.Base {
  show({ type, id, num }: Reward): void {
    this.icon.skin = GameUtil.getRewardSkinByType(type, id);
    this.fontNum.value = num;
  }
}
