import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { OpenDataCommand } from '#platform/enums';
import { PlatformManager } from '#platform/PlatformManager';
import { RankType } from '#protocol/enums/RankType';
import { fitToScreen } from '#script/fitToScreen';
import { RankUI, rankResources } from '#ui/skin/rank/RankUI';
import { RankController } from './RankController';
import type { RankTab } from './runtime/RankTabItem';

/** Version of the host from which on its ranking leaves room for the button above. */
const ROOM_ABOVE_SINCE = '2.9.0';
const BUTTON_ABOVE = 200;
const BUTTON_BELOW = 560;

/** Room below the rankings. */
const FOOT = 36;

/** How other people's children are doing. */
export class RankView extends BaseView<typeof RankUI> {
  override readonly fillsScreen = true;
  private chosen: RankType | undefined;

  constructor(layer: UILayer) {
    super(layer, RankUI);
    this.setResources(rankResources);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }

  private get host() {
    return PlatformManager.getInstance().getSdk();
  }

  private get gifts(): number {
    return RankController.getInstance().getModel().getFriendGiftNum();
  }

  override initUI(): void {
    super.initUI();
    const { listTab, btnReceive, btnClose, rankBox } = this.parts;
    fitToScreen(rankBox, (_width, height) => rankBox.fit(height / 2 - FOOT - rankBox.y));
    listTab.render = (cell, tab) => cell.init(tab.type === this.chosen, tab);
    this.closeBy(btnClose);
    this.whileOpen(listTab.onItemTap(({ type }) => this.choose(type)));
    this.whileOpen(btnReceive.onTap(() => this.collectGifts()));
    this.listen(EventName.UpdateFriendGift, () => this.showGifts());
    this.host.showInterstitialAd();
  }

  override open(): void {
    const tabs: RankTab[] = [
      { type: RankType.World, icon: 'rank/ph_img_02.png', text: tr('世界') },
      { type: RankType.Collect, icon: 'rank/ph_img_08.png', text: tr('图鉴') },
      { type: RankType.Clothes, icon: 'rank/ph_img_10.png', text: tr('服装') },
    ];
    if (this.host.haveFriendRank) tabs.unshift({ type: RankType.Friend, icon: 'rank/ph_img_03.png', text: tr('好友') });
    this.chosen = undefined;
    this.parts.listTab.items = tabs;
    this.choose(tabs[0]!.type);
  }

  override close(): void {
    this.leaveFriends();
  }

  private choose(type: RankType): void {
    if (type === this.chosen) return;
    this.chosen = type;
    const { listTab, imgBg, rankBox, btnReceive } = this.parts;
    const isFriends = type === RankType.Friend;
    listTab.refresh();
    imgBg.visible = rankBox.visible = !isFriends;
    btnReceive.visible = isFriends && this.host.haveFriendGifts;
    if (isFriends) {
      this.showFriends();
    } else {
      this.leaveFriends();
      rankBox.init(type);
    }
  }

  // ---- the host's ranking of friends ----

  private showFriends(): void {
    const { openData, btnReceive } = this.parts;
    btnReceive.y = this.host.isNewVersion(ROOM_ABOVE_SINCE) ? BUTTON_ABOVE : BUTTON_BELOW;
    void RankController.getInstance().getModel().updateUserInteractiveStorage();
    this.showGifts();
    openData.visible = true;
    openData.postMsg({ type: OpenDataCommand.FriendRank, openid: this.host.openid });
  }

  private leaveFriends(): void {
    if (!this.host.haveFriendRank) return;
    this.parts.openData.visible = false;
    this.parts.openData.postMsg({ type: OpenDataCommand.Clear });
  }

  private showGifts(): void {
    const { labNum, redTips } = this.parts.btnReceive;
    labNum.text = `x${this.gifts}`;
    redTips.visible = this.gifts > 0;
  }

  private collectGifts(): void {
    if (this.gifts > 0) RankController.getInstance().getFriendReward(this.gifts);
    else GameUtil.flyTipsByKey(TextId.noGiftsYet);
  }
}
