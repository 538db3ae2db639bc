import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Box } from '#engine';
import { OpenDataCommand } from '#platform/enums';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { PaidWith } from '#protocol/enums/PaidWith';
import { UserController } from '#session/UserController';
import { OfflineIncomeUI } from '#ui/skin/working/OfflineIncomeUI';
import { hasPlainButton, showPlainWayLater } from './plainWay';

const AFTER_ADVERT = 5;
const FOR_FLOWERS = 3;
const ABOVE_FRIENDS = -232;

/** The coins that work brought while the player was away: as they are, or more of them for a video or for flowers. */
export class OfflineIncomeView extends BaseView<typeof OfflineIncomeUI> {
  constructor(layer: UILayer) {
    super(layer, OfflineIncomeUI);
    this.setResources(['offline.json']);
  }

  /** How many times the coins are paid for flowers, and how many flowers. */
  private get offer() {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, 106);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel.spCoin;
  }

  override initUI(): void {
    super.initUI();
    const { btnAd, btnFlower, btnClose, btnClose1, dic3 } = this.parts;
    btnClose1.visible = hasPlainButton();
    btnAd.dic1.text = GameUtil.getDictionaryByKey(TextId.takeFivefold);
    btnAd.dic2.text = GameUtil.getDictionaryByKey(TextId.free);
    dic3.text = GameUtil.getDictionaryByKey(TextId.offlineIncomeLimits);
    btnClose.caption.text = GameUtil.getDictionaryByKey(TextId.takeWithoutBonus);
    this.whileOpen(btnClose.onTap(() => this.collectOnce()));
    this.whileOpen(btnClose1.onTap(() => this.collectOnce()));
    this.whileOpen(btnAd.onTap(() => this.watchAdvert()));
    this.whileOpen(btnFlower.onTap(() => this.payFlowers()));
    const host = PlatformManager.getInstance().getSdk();
    if (host.haveBannerBelowIncome) host.showBanner();
  }

  override open(): void {
    const { fontMoney, btnFlower, btnClose } = this.parts;
    fontMoney.value = UserController.getInstance().getModel().getOfflineMoney();
    if (this.offer) {
      btnFlower.labFlower.text = StringUtil.getInstance().getStringFormatByKey(TextId.takeManifold, this.offer.data1);
      btnFlower.labFlowerNum.text = String(this.offer.data2);
    }
    showPlainWayLater(btnClose);
    this.showFriends();
  }

  /** The host draws them below the coins, which make room. */
  private showFriends(): void {
    if (!PlatformManager.getInstance().getSdk().canInviteFriend) return;
    const { openData, boxPanel } = this.ui.MIDDLE_CENTER;
    boxPanel.y = ABOVE_FRIENDS;
    openData.postMsg({ type: OpenDataCommand.InviteFriend });
    this.whileOpen(() => openData.postMsg({ type: OpenDataCommand.Clear }));
  }

  override close(): void {
    PlatformManager.getInstance().getSdk().hideBanner();
  }

  private collectOnce(): void {
    this.celebrate(this.parts.btnClose, { coins: 75, height: 100, isAdvert: false, value: 100 });
    this.collect(1, PaidWith.Nothing);
  }

  private watchAdvert(): void {
    PlatformManager.getInstance()
      .getSdk()
      .splittingProcess(AdReason.OfflineCoin, () => {
        if (!this.isShow) return;
        this.celebrate(this.parts.btnAd, { coins: 75, height: 300, isAdvert: true, value: 300 });
        this.collect(AFTER_ADVERT, PaidWith.Nothing);
      });
  }

  private payFlowers(): void {
    GameUtil.showFlowerAlertByKey(this.offer?.data2 ?? 0, TextId.multiplyCoins, () => {
      if (!this.isShow) return;
      this.celebrate(this.parts.btnFlower, { coins: 45, height: 200, isAdvert: false, value: 200 });
      this.collect(this.offer?.data1 || FOR_FLOWERS, PaidWith.Flowers);
    });
  }

  private celebrate(from: Box, burst: { coins: number; height: number; isAdvert: boolean; value: number }): void {
    GameUtil.showMoneyEffect(from, burst.coins, burst.height);
    EventCenter.event(EventName.TRACK, ['glod_event', burst.isAdvert, burst.value]);
  }

  private collect(double: number, type: PaidWith): void {
    UserController.getInstance().reqGetOutMoney(double, type);
    PlatformManager.getInstance().delayHideCallBack();
    UIManager.getInstance().close(ScreenId.Offline);
  }
}
