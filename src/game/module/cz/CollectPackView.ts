import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { BuyType } from '#protocol/enums/BuyType';
import { TouchPackId } from '#protocol/enums/TouchPackId';
import { CollectViewUI } from '#ui/skin/pack/CollectViewUI';
import { packResources } from '#ui/skin/pack/offer';
import { CzController } from './CzController';
import { monthCardRow, showGifts } from './runtime/cardGifts';
import { showOfferTime } from './runtime/offerTime';
import { showPrice } from './runtime/showPrice';

/** The card for collectors, which costs less after another purchase. */
export class CollectPackView extends BaseView<typeof CollectViewUI> {
  private id?: TouchPackId;

  constructor(layer: UILayer) {
    super(layer, CollectViewUI);
    this.setResources(packResources);
  }

  private get offer() {
    const { model } = CzController.getInstance();
    return this.id && !model.getIsCollectMonthCard() ? model.getDiscountRecordExistById(this.id) : null;
  }

  private get sku(): string | undefined {
    const { model } = CzController.getInstance();
    switch (this.id) {
      case TouchPackId.Pack_Month_Card_Pass:
        return model.getPassPackCollectSkuid();
      case TouchPackId.Pack_Month_Card_First:
        return model.getFirstPackCollectSkuid();
      case TouchPackId.Pack_Month_Card_Card:
        return model.getDiscountCollectSkuid();
      default:
        return undefined;
    }
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, panel } = this.ui.MIDDLE_CENTER.boxPanel;
    this.closeBy(btnClose);
    this.whileOpen(panel.btnBuy.onTap(() => this.buy()));
    this.listen(EventName.StorePrices, () => this.open(this.id));
  }

  override open(id?: TouchPackId): void {
    this.id = id;
    const { model } = CzController.getInstance();
    const { panel } = this.ui.MIDDLE_CENTER.boxPanel;
    showGifts(monthCardRow(2), panel.list, panel.viewShortly);
    panel.oldPrice.text = model.getPriceBySkuid(model.getNormalCollectSkuid());
    showPrice(panel.btnBuy, panel.btnBuy.word, panel.btnBuy.price, model.getPriceBySkuid(this.sku));
    showOfferTime(panel.lbTime, this.offer, () => UIManager.getInstance().closeView(this));
  }

  private buy(): void {
    const { sku } = this;
    if (!sku) return;
    if (this.offer) CzController.getInstance().redayBuy(BuyType.CollectionMonthCard, 2, sku);
    else UIManager.getInstance().closeView(this);
  }
}
