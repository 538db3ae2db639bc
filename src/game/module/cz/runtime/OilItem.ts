import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { WorkingController } from '#game/module/working/WorkingController';
import { currencySkins } from '#ui/kit';
import { OilItemUI } from '#ui/skin/cz/OilItemUI';
import { CzController } from '../CzController';
import { gasBagPrice } from '../czRules';

/** Some minutes of income for flowers. Who owns more flowers pays less. */
export class OilItem extends OilItemUI.Base {
  private row?: Tables['pay_gasbag'];
  private actualCost = 0;

  constructor() {
    super();
    this.btn.onTap(() => this.buy());
    listenWhileThere(this, () => this.updateUI(), EventName.UPDATE_CZ_GASBAG, EventName.UpdateFlower);
  }

  init(row: Tables['pay_gasbag']): void {
    this.row = row;
    this.icon.skin = `cz/${row.icon}`;
    this.labDesc.html = row.reward_desc;
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.row) return;
    const { id, daily_limit, discount, condition, reward } = this.row;
    const { model } = CzController.getInstance();
    const texts = StringUtil.getInstance();
    const { value } = GameUtil.getSplitRewardType(reward);
    const coins = value * WorkingController.getInstance().getModel().getPerSecondWorkMoney();
    this.labIncome.html = `${texts.imgHtml(currencySkins.coin, 28)}&nbsp;+${GameUtil.convertNum(coins)}`;
    this.labLimit.visible = daily_limit > 0;
    this.labLimit.text = texts.getStringFormatByKey(TextId.boughtToday, model.getGasBagByTimes(id), daily_limit);
    this.btn.tone = model.getGasBagLimit(id) ? 'grey' : 'rose';

    const factor = model.getOilDiscount(discount);
    this.actualCost = gasBagPrice(factor, condition);
    this.btn.text = String(this.actualCost);
    this.zk.visible = this.boxLimit.visible = factor < 1;
    this.zk.text = `${Math.round(100 * (factor - 1))}%`;
    const { labDiscount, oldPrice } = this.boxLimit;
    labDiscount.html = `${GameUtil.getDictionaryByKey(TextId.originalPrice)}&nbsp;${texts.imgHtml(currencySkins.flower, 20)}`;
    oldPrice.text = `x${condition}`;
  }

  private buy(): void {
    if (!this.row) return;
    const { id } = this.row;
    const shop = CzController.getInstance();
    if (shop.model.getGasBagLimit(id)) GameUtil.flyTipsByKey(TextId.noPurchasesLeftToday);
    else GameUtil.showFlowerAlertByKey(this.actualCost, TextId.buyFuelPack, () => shop.buyUseFlower(id));
  }
}
