import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ItemType } from '#protocol/enums/ItemType';
import { ownPlayer } from '#session/ownPlayer';

/** Whether the player has what something costs. If not, he hears where there is more. */
export function canPay(cost: string): boolean {
  const { type, value } = GameUtil.getSplitRewardType(cost);
  const user = ownPlayer();
  if (type === ItemType.FLOWER && user.getFlower() < value) GameUtil.showMall();
  else if (type === ItemType.MONEY && user.getMoney() < value) GameUtil.flyTipsByKey(TextId.notEnoughCoinsNow);
  else return true;
  return false;
}
