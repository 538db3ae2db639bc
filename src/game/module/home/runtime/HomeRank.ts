import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RankController } from '#game/module/rank/RankController';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import { RoundButton } from '#ui/kit';
import { HomeRankUI } from '#ui/skin/home/homeButtons';
import { showNews } from './homeButton';

/** To the rankings. */
export class HomeRank extends RoundButton {
  constructor() {
    super(HomeRankUI);
    const hasGifts = () => RankController.getInstance().getModel().getFriendGiftNum() > 0;
    showNews(this.dot, hasGifts, EventName.UpdateFriendGift);
    this.onTap(() => GameUtil.checkAuth(() => UIManager.getInstance().open(ScreenId.Rank)));
    this.initSubscribe();
  }

  /** Some hosts offer messages of their own, and only while a finger touches something. */
  private initSubscribe(): void {
    if (!ownPlayer().getAuthorization()) return;
    const stop = this.onTap(() => {
      stop();
      PlatformManager.getInstance().getSdk().requestSubscribeSystemMessage();
    });
  }
}
