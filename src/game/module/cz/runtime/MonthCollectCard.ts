import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { BuyType } from '#protocol/enums/BuyType';
import { CollectMonthCardUI } from '#ui/skin/cz/CollectMonthCardUI';
import { CzController } from '../CzController';
import { monthCardRow, showGifts } from './cardGifts';
import { showPrice } from './showPrice';

/** The card for collectors. Whoever has the other one pays the difference. */
export class MonthCollectCard extends CollectMonthCardUI.Base {
  private readonly row = monthCardRow(2);

  constructor() {
    super();
    const { list, s0, row } = this;
    showGifts(row, list, s0.viewShortly);
    s0.btn.onTap(() => this.buy());
    this.updateUI();
    listenWhileThere(this, () => this.updateUI(), EventName.UPDATE_CZ_MONTH_CARD, EventName.UpdateToday);
  }

  /** The name under which the store sells it to this player. */
  private get sku(): string | undefined {
    const { model } = CzController.getInstance();
    return model.getMonthCardExist() ? model.getDiscountCollectSkuid() : model.getNormalCollectSkuid();
  }

  private updateUI(): void {
    const { model } = CzController.getInstance();
    const { s0, s1 } = this;
    s1.visible = model.getIsCollectMonthCard();
    s0.visible = !s1.visible;
    s1.labDay.text = String(model.getMonthCardRemaining());
    const isUpgrade = model.getMonthCardExist();
    const { imgBuy, labNow } = s0.btn;
    imgBuy.text = isUpgrade ? tr('升级') : tr('购买');
    showPrice(s0.btn, imgBuy, labNow, model.getPriceBySkuid(this.sku));
    s0.boxOld.visible = isUpgrade;
    s0.boxOld.oldPrice.text = model.getPriceBySkuid(model.getNormalCollectSkuid());
  }

  private buy(): void {
    const shop = CzController.getInstance();
    const { row, sku } = this;
    if (shop.model.getIsCollectMonthCard()) GameUtil.flyTipsByKey(TextId.monthCardAlreadyOwned);
    else if (row && sku) shop.redayBuy(BuyType.CollectionMonthCard, row.id, sku);
  }
}
