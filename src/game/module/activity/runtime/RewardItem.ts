import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { WorkingController } from '#game/module/working/WorkingController';
import { ItemType } from '#protocol/enums/ItemType';
import { RewardItemUI } from '#ui/skin/activity/RewardItemUI';

const NAMES: Partial<Record<ItemType, TextId>> = {
  [ItemType.MONEY]: TextId.coins,
  [ItemType.FLOWER]: TextId.flowers,
  [ItemType.ClothingChip]: TextId.outfitPieces,
};

/** One of the things in a gift, before and after it is opened. */
export class RewardItem extends RewardItemUI.Base {
  /** `reward` is a kind and an amount, such as "8891:80". */
  init(reward: string, showsAmount = false): void {
    if (!reward) return;
    const [type = 0, num = 0] = reward.split(':').map((part) => Number.parseInt(part, 10) || 0);
    const attribute = AttrDisplayTable[type - ItemType.DE];
    const name = NAMES[type as ItemType];
    const isCard = !attribute && !name;
    this.viewCard.visible = isCard;
    this.imgReward.visible = !isCard;
    this.imgReward.skin = isCard ? '' : GameUtil.getRewardSkinByType(type);
    this.labRewardName.text = attribute
      ? GameUtil.getAttrCHN(attribute.type)
      : GameUtil.getDictionaryByKey(name ?? TextId.featureCard);
    this.labRewardDesc.text = `+ ${showsAmount ? amountOf(type, num) : hidden(type, attribute !== undefined)}`;
  }
}

function amountOf(type: ItemType, num: number): string {
  if (type !== ItemType.MONEY) return String(num);
  return GameUtil.convertNum(num * WorkingController.getInstance().getModel().getPerSecondWorkMoney());
}

const hidden = (type: ItemType, isAttribute: boolean): string =>
  '?'.repeat(type === ItemType.MONEY ? 7 : isAttribute ? 3 : 2);
