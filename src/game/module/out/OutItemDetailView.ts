import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { partsOf, showConditions } from '#game/module/decoration/runtime/goodsParts';
import { payByAdvert } from '#game/uicustom/payByAdvert';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { ConditionKind } from '#protocol/enums/ConditionKind';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';
import type { OutItem } from '#protocol/routes/itemHandler';
import { UserController } from '#session/UserController';
import { OutItemDetailUI } from '#ui/skin/out/OutItemDetailUI';
import { OutController } from './OutController';
import { isLackPayable, paymentFor } from './outRules';
import { itemPicture } from './runtime/itemPicture';

/** Offers something to take along: for coins, for flowers or for an advertisement. */
export class OutItemDetailView extends BaseView<typeof OutItemDetailUI> {
  private row?: Tables['out_item'];

  constructor(layer: UILayer) {
    super(layer, OutItemDetailUI);
  }

  private get user() {
    return UserController.getInstance().getUserInfo();
  }

  override initUI(): void {
    super.initUI();
    const { btnBuy, btnAd } = partsOf(this.ui);
    const close = () => UIManager.getInstance().close(ScreenId.OutItemDetail);
    this.whileOpen(this.ui.bgMask.onTap(close));
    this.whileOpen(this.ui.MIDDLE_CENTER.btnClose.onTap(close));
    this.whileOpen(btnBuy.onTap(() => this.buy()));
    this.whileOpen(btnAd.onTap(() => this.buyForAdvert()));
    this.whileOpen(EventCenter.listen(EventName.UpdateMoney, () => this.showPrice()));
    btnAd.text = tr('看视频购买');
    payByAdvert(btnAd);
  }

  override open(row?: Tables['out_item'], owned?: OutItem): void {
    if (!row || !owned) return;
    this.row = row;
    const { txtName, imgIcon, txtDesc } = partsOf(this.ui);
    txtName.text = row.name;
    imgIcon.skin = itemPicture(row);
    txtDesc.text = tr('带上它出门，\n玩得更久，学得更多。');
    const texts = StringUtil.getInstance();
    showConditions(this.ui, [
      [ConditionKind.Star, texts.getStringFormat(tr('外出获得的属性{0}'), texts.getGreenHtml(`<b>+${row.bonus}%</b>`))],
      [ConditionKind.Star, texts.getStringFormat(tr('包里有{0}个'), texts.getGreenHtml(`<b>${owned.item_num}</b>`))],
    ]);
    this.showPrice();
  }

  override close(): void {
    PlatformManager.getInstance().getSdk().hideBanner();
  }

  private get payment() {
    return paymentFor(this.row?.cost_type ?? 0);
  }

  private get costEnough(): boolean {
    const cost = this.row?.cost ?? 0;
    if (this.payment === OutItemCostType.Money) return this.user.getMoney() >= cost;
    return this.payment === OutItemCostType.Ad || this.user.getFlower() >= cost;
  }

  private showPrice(): void {
    const { btnBuy, btnAd } = partsOf(this.ui);
    const { row, payment, costEnough } = this;
    if (!row) return;
    if (payment === OutItemCostType.Ad) {
      btnBuy.text = GameUtil.getDictionaryByKey(85);
      payByAdvert(btnBuy);
    } else {
      const isForCoins = payment === OutItemCostType.Money;
      btnBuy.text = GameUtil.convertNum(row.cost);
      btnBuy.pays = isForCoins ? 'coin' : 'flower';
      btnBuy.tone = !costEnough ? 'grey' : isForCoins ? 'honey' : 'rose';
    }
    // It takes the place of the price that can't be paid.
    btnAd.visible = payment === OutItemCostType.Money && isLackPayable(row.cost, this.user.getMoney());
    btnBuy.visible = !btnAd.visible;
  }

  private buy(): void {
    const { row, payment, costEnough } = this;
    if (!row) return;
    if (payment === OutItemCostType.Ad) {
      PlatformManager.getInstance()
        .getSdk()
        .splittingProcess(AdReason.OutItemAd, () => this.order(0));
    } else if (costEnough) {
      this.order(row.cost, payment === OutItemCostType.Flower ? 1 : 0);
    } else if (payment === OutItemCostType.Money) {
      GameUtil.flyTipsByKey(367);
    } else {
      GameUtil.showMall();
    }
  }

  private buyForAdvert(): void {
    // All coins that the server knows of are paid; the advertisement stands for the others.
    const buy = () => this.order(this.user.getServerMoney());
    PlatformManager.getInstance().getSdk().splittingProcess(AdReason.BuyOutItem, buy);
  }

  private order(money: number, type = 0): void {
    if (this.row) OutController.getInstance().reqBuyOutItem(this.row.id, 1, money, type);
    UIManager.getInstance().close(ScreenId.OutItemDetail);
  }
}
