import { GameUtil } from '#app/common/GameUtil';
import { CardController } from '#game/module/card/CardController';
import { WorkingController } from '#game/module/working/WorkingController';
import { CardFace } from '#protocol/enums/CardFace';
import { ItemType } from '#protocol/enums/ItemType';
import type { Reward } from '#protocol/rewards';
import { ItemGoodsGetUI } from '#ui/skin/common/ItemGoodsGetUI';

/** What a battle or a game has brought. */
export class ItemGoodsGet extends ItemGoodsGetUI.Base {
  /** `bonus` is what somebody has added to it. */
  setGoodsInfo({ type, id = 0, num }: Reward, bonus?: { num: number } | null): void {
    this.spAdd.visible = !!bonus;
    this.spAdd.text = `+${bonus?.num}`;
    const card = type === ItemType.FEATURE_CARD ? CardController.getInstance().getModel().getCardCfgById(id) : null;
    this.goods.visible = card === null;
    this.trick.visible = card !== null;
    if (card) {
      this.trick.itemIcon.init(card.id, CardFace.Open);
      this.trick.lblName.text = card.name;
      this.trick.lblDesc.text = card.desc;
      return;
    }
    this.goods.imgIcon.skin = GameUtil.getRewardSkinByType(type);
    this.goods.lblName.text = GameUtil.getItemCHN(type);
    this.goods.lblNum.text = `+ ${GameUtil.convertNum(type === ItemType.MONEY ? coinsOf(num) : num)}`;
    this.centreGoods();
  }

  /** A few flowers are short, a rich family's coins are not. */
  private centreGoods(): void {
    const { lblName, lblNum } = this.goods;
    const width = lblNum.x + Math.max(lblName.width, lblNum.width);
    this.goods.x = (this.width - width) / 2;
  }
}

/** Coins are given in seconds of work. */
const coinsOf = (seconds: number): number =>
  seconds * WorkingController.getInstance().getModel().getPerSecondWorkMoney();
