import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { MonthMoneyUI } from '#ui/skin/working/MonthMoneyUI';
import { MonthMoneyController } from './MonthMoneyController';
import { hasPlainButton, showPlainWayLater } from './plainWay';
import { WorkingController } from './WorkingController';
import { MONTH_MONEY_SECONDS } from './workingRules';

/** Offers the monthly bonus, three times as much of it for a video. */
export class MonthMoneyView extends BaseView<typeof MonthMoneyUI> {
  constructor(layer: UILayer) {
    super(layer, MonthMoneyUI);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  override initUI(): void {
    super.initUI();
    const { btnAd, btnFree, btnTTFree } = this.parts;
    btnTTFree.visible = hasPlainButton();
    btnFree.caption.text = GameUtil.getDictionaryByKey(TextId.takeWithoutBonus);
    this.whileOpen(btnAd.onTap(() => this.watchAdvert()));
    this.whileOpen(btnFree.onTap(() => this.collect(MONTH_MONEY_SECONDS.free, 15, 200)));
    this.whileOpen(btnTTFree.onTap(() => this.collect(MONTH_MONEY_SECONDS.free, 15, 200)));
    PlatformManager.getInstance().getSdk().showBanner();
  }

  override open(): void {
    const { single, more, btnFree } = this.parts;
    const perSecond = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
    const talents = SpecialtyController.getInstance().getModel();
    single.fontNum.value = talents.getMonthMoney(MONTH_MONEY_SECONDS.free * perSecond);
    more.fontMore.value = talents.getMonthMoney(MONTH_MONEY_SECONDS.advert * perSecond);
    showPlainWayLater(btnFree);
  }

  override close(): void {
    PlatformManager.getInstance().getSdk().hideBanner();
    PlatformManager.getInstance().delayHideCallBack();
  }

  private watchAdvert(): void {
    PlatformManager.getInstance()
      .getSdk()
      .splittingProcess(AdReason.MonthMoney, () => {
        if (this.isShow) this.collect(MONTH_MONEY_SECONDS.advert, 75, 300);
      });
  }

  private collect(seconds: number, coins: number, flyHeight: number): void {
    GameUtil.showMoneyEffect(this.parts.btnAd, coins, flyHeight);
    MonthMoneyController.getInstance().changeStopWork(seconds);
    UIManager.getInstance().close(ScreenId.MonthMoney);
  }
}
