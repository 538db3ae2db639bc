import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import type { Tables } from '#content/table';
import { BuyType } from '#protocol/enums/BuyType';
import { currencySkins } from '#ui/kit';
import { ShopItemUI } from '#ui/skin/cz/ShopItemUI';
import { CzController } from '../CzController';

/** Flowers for real money, the first time twice as many. */
export class ShopItem extends ShopItemUI.Base {
  private row?: Tables['pay_recharge'];

  constructor() {
    super();
    this.btn.onTap(() => {
      if (this.row) CzController.getInstance().redayBuy(BuyType.Cz, this.row.id, this.row.skuid);
    });
    listenWhileThere(this, () => this.updateDouble(), EventName.UPDATE_CZ_CZ);
  }

  init(row: Tables['pay_recharge']): void {
    this.row = row;
    this.icon.skin = `cz/${row.icon}`;
    this.btn.text = CzController.getInstance().model.getPriceBySkuid(row.skuid);
    this.updateDouble();
  }

  private updateDouble(): void {
    if (!this.row) return;
    const isFirst = CzController.getInstance().model.getRechargeIsFirstById(this.row.id);
    const { htmlNum } = this.amount;
    const amount = GameUtil.getSplitRewardType(this.row.flower_num).value;
    const flower = StringUtil.getInstance().imgHtml(currencySkins.flower, 25);
    this.double.visible = isFirst;
    htmlNum.html = `${flower}&nbsp;&nbsp;${amount}${isFirst ? '&nbsp;x&nbsp;2' : ''}`;
    htmlNum.x = (this.amount.width - htmlNum.contentWidth) / 2;
  }
}
