import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { BuyType } from '#protocol/enums/BuyType';
import { Item0UI } from '#ui/skin/cz/Item0UI';
import { CzController } from '../CzController';
import { showOfferTime } from './offerTime';

const pictures: Record<number, { icon: string; badge: string }> = {
  1: { icon: 'cz/cz_icon_16.png', badge: 'cz/cz_icon_20.png' },
  2: { icon: 'cz/cz_icon_18.png', badge: 'cz/cz_icon_21.png' },
  3: { icon: 'cz/cz_icon_17.png', badge: 'common/cz_icon_22.png' },
};

/** A parcel for real money. */
export class Item0 extends Item0UI.Base {
  private row?: Tables['pay_gift'];

  constructor() {
    super();
    this.btn.onTap(() => this.buy());
    listenWhileThere(this, () => this.showOffer(), EventName.UPDATE_CZ_GIFT);
  }

  init(row: Tables['pay_gift']): void {
    this.row = row;
    const { icon = '', badge = '' } = pictures[row.id] ?? {};
    this.icon.skin = icon;
    this.badge.skin = badge;
    this.txtName.text = row.name;
    this.labDesc.html = row.reward_desc;
    this.labLimit.visible = row.daily_limit > 0;
    this.showOffer();
  }

  private showOffer(): void {
    if (!this.row) return;
    const { id, daily_limit } = this.row;
    const { model } = CzController.getInstance();
    this.labLimit.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.boughtToday,
      model.getGiftByTimes(id),
      daily_limit,
    );
    this.btn.tone = model.getGiftLimit(id) ? 'grey' : 'milk';
    this.btn.text = model.getPriceBySkuid(model.getCurGiftSkuidById(id));
    const offer = model.getGiftDiscountRecordById(id);
    this.boxOld.oldPrice.text = model.getGiftNormalPrice(id);
    this.boxOld.visible = offer !== null || TimeFormatter.getInstance().getIsWeekendBySecond();
    showOfferTime(this.boxTime.lbTime, offer, () => this.showOffer());
  }

  private buy(): void {
    if (!this.row) return;
    const shop = CzController.getInstance();
    const sku = shop.model.getCurGiftSkuidById(this.row.id);
    if (shop.model.getGiftLimit(this.row.id)) GameUtil.flyTipsByKey(TextId.noPurchasesLeftToday);
    else if (sku) shop.redayBuy(BuyType.Gift, this.row.id, sku);
  }
}
