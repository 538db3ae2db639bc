import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { BuyType } from '#protocol/enums/BuyType';
import type { TouchPackId } from '#protocol/enums/TouchPackId';
import { GiftPackUI } from '#ui/skin/pack/GiftPackUI';
import { packResources } from '#ui/skin/pack/offer';
import { CzController } from './CzController';
import { giftOffers } from './czRules';
import { showOfferTime } from './runtime/offerTime';
import { showPrice } from './runtime/showPrice';

const pictures: Record<number, { bigIcon: string; icon: string }> = {
  1: { bigIcon: 'pack/cz_icon_16.png', icon: 'pack/cz_icon_20.png' },
  2: { bigIcon: 'pack/cz_icon_18.png', icon: 'pack/cz_icon_21.png' },
  3: { bigIcon: 'pack/cz_icon_17.png', icon: 'common/cz_icon_22.png' },
};

/** A gift pack that costs less for a while. */
export class GiftPackView extends BaseView<typeof GiftPackUI> {
  /** Row of the gift pack. */
  private id = 1;

  constructor(layer: UILayer) {
    super(layer, GiftPackUI);
    this.setResources(packResources);
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, panel } = this.ui.MIDDLE_CENTER.boxPanel;
    this.closeBy(btnClose);
    this.whileOpen(panel.btnBuy.onTap(() => this.buy()));
    this.listen(EventName.StorePrices, () => this.open());
  }

  override open(offer?: TouchPackId): void {
    const found = Object.keys(giftOffers).find((id) => giftOffers[Number(id)] === offer);
    if (found) this.id = Number(found);
    const { id } = this;
    const { model } = CzController.getInstance();
    const row = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PAY_GIFT, id);
    const { panel, title } = this.ui.MIDDLE_CENTER.boxPanel;
    const { name, value } = GameUtil.getSplitRewardType(row?.reward ?? '');
    title.text = row?.name ?? '';
    panel.window.bigIcon.skin = pictures[id]?.bigIcon ?? '';
    panel.icon.skin = pictures[id]?.icon ?? '';
    panel.labName.text = `${name}x${value}`;
    showPrice(panel.btnBuy, panel.btnBuy.word, panel.btnBuy.price, model.getGiftPackPrice(id));
    panel.oldPrice.text = model.getGiftNormalPrice(id);
    const leave = () => UIManager.getInstance().closeView(this);
    showOfferTime(panel.lbTime, model.getGiftDiscountRecordById(id), leave);
  }

  private buy(): void {
    const shop = CzController.getInstance();
    const sku = shop.model.getCurGiftSkuidById(this.id);
    if (shop.model.getGiftLimit(this.id)) GameUtil.flyTipsByKey(TextId.noPurchasesLeftToday);
    else if (sku) shop.redayBuy(BuyType.Gift, this.id, sku);
  }
}
