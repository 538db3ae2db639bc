import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { BuyType } from '#protocol/enums/BuyType';
import { ItemType } from '#protocol/enums/ItemType';
import { isAttribute } from '#protocol/rewards';
import { FirstPackUI } from '#ui/skin/pack/FirstPackUI';
import { packResources } from '#ui/skin/pack/offer';
import { CzController } from './CzController';
import { showOfferTime } from './runtime/offerTime';
import { showPrice } from './runtime/showPrice';

/** A little of everything for who has never bought anything. */
export class FirstPackView extends BaseView<typeof FirstPackUI> {
  constructor(layer: UILayer) {
    super(layer, FirstPackUI);
    this.setResources(packResources);
  }

  private get row() {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PAY_FISRT, 1);
  }

  private get offer() {
    return CzController.getInstance().model.getFirstPackOffer();
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, panel } = this.ui.MIDDLE_CENTER.boxPanel;
    this.closeBy(btnClose);
    this.whileOpen(panel.btnBuy.onTap(() => this.buy()));
    this.listen(EventName.StorePrices, () => this.open());
    panel.list.render = (cell, reward) => {
      const { skin, type, name, value } = GameUtil.getSplitRewardType(reward);
      const isCoins = type === ItemType.MONEY;
      cell.icon.skin = skin;
      const points = isAttribute({ type }) ? GameUtil.getDictionaryByKey(TextId.experience) : '';
      cell.labName.text = isCoins ? GameUtil.getDictionaryByKey(TextId.coinIncome) : name + points;
      cell.labNum.text = isCoins ? `${value}${GameUtil.getDictionaryByKey(TextId.minutesSuffix)}` : `+${value}`;
    };
  }

  override open(): void {
    const { row } = this;
    const { panel } = this.ui.MIDDLE_CENTER.boxPanel;
    const { btnBuy } = panel;
    showPrice(btnBuy, btnBuy.word, btnBuy.price, CzController.getInstance().model.getPriceBySkuid(row?.skuid));
    panel.list.items = row?.reward.split('_') ?? [];
    showOfferTime(panel.lbTime, this.offer, () => UIManager.getInstance().closeView(this));
  }

  private buy(): void {
    const { row } = this;
    if (!row) return;
    if (this.offer) CzController.getInstance().redayBuy(BuyType.FirstPack, row.id, row.skuid);
    else UIManager.getInstance().closeView(this);
  }
}
