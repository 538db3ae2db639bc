import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { paintButton } from '#game/module/mall/runtime/paintButton';
import { BuyType } from '#protocol/enums/BuyType';
import { MonthCardType } from '#protocol/enums/MonthCardType';
import { MonthCardUI } from '#ui/skin/cz/MonthCardUI';
import { CzController } from '../CzController';
import { monthCardRow, showGifts } from './cardGifts';
import { showPrice } from './showPrice';

/** The month card: its price, or the days that are left of it. */
export class MonthCard extends MonthCardUI.Base {
  private readonly row = monthCardRow(1);

  constructor() {
    super();
    const { list, s0, row } = this;
    showGifts(row, list, s0.viewShortly);
    const { btn } = s0;
    showPrice(btn, btn.imgBuy, btn.labNow, CzController.getInstance().model.getPriceBySkuid(row?.skuid));
    btn.onTap(() => this.buy());
    this.updateUI();
    listenWhileThere(this, () => this.updateUI(), EventName.UPDATE_CZ_MONTH_CARD, EventName.UpdateToday);
  }

  private updateUI(): void {
    const { model } = CzController.getInstance();
    this.s1.visible = model.getMonthCardExist() && model.getMonthCardType() === MonthCardType.Normal;
    this.s0.visible = !this.s1.visible;
    // The collector's card holds all of it.
    const { btn } = this.s0;
    paintButton(btn, model.getMonthCardExist() ? 'grey' : 'milk', btn.imgBuy, btn.labNow);
    this.s1.labDay.text = String(model.getMonthCardRemaining());
  }

  private buy(): void {
    const shop = CzController.getInstance();
    if (shop.model.getMonthCardExist()) GameUtil.flyTipsByKey(TextId.monthCardAlreadyOwned);
    else if (this.row) shop.redayBuy(BuyType.MonthCard, this.row.id, this.row.skuid);
  }
}
