import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RankController } from '#game/module/rank/RankController';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformName } from '#platform/PlatformName';
import { ownPlayer } from '#session/ownPlayer';
import { RoundButton } from '#ui/kit';
import { HomeRankUI } from '#ui/skin/home/homeButtons';
import { showNews } from './homeButton';

const SUBSCRIBING_HOST_VERSION = '2.9.4';

/** To the rankings. */
export class HomeRank extends RoundButton {
  constructor() {
    super(HomeRankUI);
    const hasGifts = () => RankController.getInstance().getModel().getFriendGiftNum() > 0;
    showNews(this.dot, hasGifts, EventName.UpdateFriendGift);
    this.onTap(() => GameUtil.checkAuth(() => UIManager.getInstance().open(ScreenId.Rank)));
    this.initSubscribe();
  }

  /** One host lets the player subscribe to its messages, and only while a finger touches something. */
  private initSubscribe(): void {
    const host = PlatformManager.getInstance();
    const canSubscribe =
      ownPlayer().getAuthorization() &&
      host.sdkName === PlatformName.WEIXIN &&
      host.getSdk().isNewVersion(SUBSCRIBING_HOST_VERSION);
    if (!canSubscribe) return;
    const stop = this.onTap(() => {
      stop();
      host.getSdk().requestSubscribeSystemMessage();
    });
  }
}
