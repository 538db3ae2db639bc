import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { baseOf } from '#engine';
import { DAYS_PER_YEAR } from '#protocol/constants';
import { DecorationGiftItemUI } from '#ui/skin/decoration/attributeRow';
import { DecorationController } from '../DecorationController';
import { GiftState } from '../decorationRules';
import type { Goods } from './GoodsTile';
import { showAttribute } from './showAttribute';

type Gift = Tables['gift_type'];

/** The gifts of one attribute; what is sold out stands last. */
export class DecorationGiftBoxItem extends baseOf(() => DecorationGiftItemUI) {
  private get model() {
    return DecorationController.getInstance().getModel();
  }

  show(group: readonly Gift[]): void {
    showAttribute(this, group[0].type);
    const isSoldOut = (gift: Gift) => this.leftOf(gift) === 0;
    const inOrder = [...group].sort((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.id - b.id);
    this.listIcon.items = inOrder.flatMap((gift) => this.goodsOf(gift) ?? []);
  }

  private leftOf({ build_id, purchase_max }: Gift): number {
    return Math.max(0, purchase_max - (this.model.getBuildInfoByBuildId(build_id)?.buy ?? 0));
  }

  private goodsOf(gift: Gift): Goods | undefined {
    const row = this.model.getDecorateRow(gift.build_id);
    if (!row) return undefined;
    const state = this.model.getGiftState(gift);
    const hasRedDot = this.model.canRedOne() && this.model.canBuyGift(gift);
    if (hasRedDot) this.model.setNeedOneRed();
    return {
      type: gift.type,
      icon: row.icon,
      cost: row.cost,
      purchase: row.purchase_type,
      isClosed: closedMark[state],
      remaining: `${GameUtil.getDictionaryByKey(TextId.stock)}${this.leftOf(gift)}`,
      hasRedDot,
      choose: () => choose(gift, state),
    };
  }
}

const closedMark: Readonly<Record<GiftState, Goods['isClosed']>> = {
  [GiftState.Locked]: 'locked',
  [GiftState.ForSale]: undefined,
  [GiftState.SoldOut]: { text: '售罄', tone: 'grey' },
};

function choose(gift: Gift, state: GiftState): void {
  if (state === GiftState.ForSale) {
    UIManager.getInstance().open(ScreenId.GiftDetail, null, gift);
  } else if (state === GiftState.SoldOut) {
    GameUtil.flyTipsByKey(TextId.soldOut);
  } else {
    const years = Math.floor(gift.unlock_exp / DAYS_PER_YEAR);
    const days = gift.unlock_exp % DAYS_PER_YEAR;
    const texts = StringUtil.getInstance();
    GameUtil.flyTips(texts.getStringFormatByKey(TextId.buyableFromAge, years, days, texts.getRedHtml(gift.name)));
  }
}
