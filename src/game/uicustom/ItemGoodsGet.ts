import { GameUtil } from '#app/common/GameUtil';
import { CardController } from '#game/module/card/CardController';
import { WorkingController } from '#game/module/working/WorkingController';
import { ItemType } from '#protocol/enums/ItemType';
import type { Reward } from '#protocol/rewards';
import { ItemGoodsGetUI } from '#ui/skin/common/ItemGoodsGetUI';

/** What a battle or a game has brought. Coins are given in seconds of work. */
export class ItemGoodsGet extends ItemGoodsGetUI.Base {
  /** `bonus` is what somebody has added to it. */
  setGoodsInfo({ type, id, num }: Reward, bonus?: { num: number } | null): void {
    const perSecond = () => WorkingController.getInstance().getModel().getPerSecondWorkMoney();
    const card =
      type === ItemType.FEATURE_CARD &&
      CardController.getInstance()
        .getModel()
        .getCardCfgById(id ?? 0);
    this.icon.skin = GameUtil.getRewardSkinByType(type, id);
    this.labName.text = card ? card.name : GameUtil.getItemCHN(type);
    this.fontNum.value = type === ItemType.MONEY ? num * perSecond() : num;
    this.spFlag.visible = !!bonus;
    this.spFlag.text = `+${bonus?.num}`;
  }
}
