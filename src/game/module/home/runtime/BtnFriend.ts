/*
 * Opens the friends screen on a tap, by way of `GameUtil.checkAuth`. The guide's feature decides
 * when the tile appears, and the friends' tips decide about its dot.
 */
import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { FriendController } from '#game/module/friend/FriendController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { HomeTile } from '#ui/kit';
import { BtnFriendUI } from '#ui/skin/home/homeButtons';
import { showNews, unlock } from './homeButton';

/** To the friends. */
export class BtnFriend extends HomeTile {
  constructor() {
    super(BtnFriendUI);
    // `HomeBattle` waits for the same feature and event, so a change to one alone parts the two.
    unlock(this, {
      feature: GuideStep.FuncGuideSocialIcon,
      event: EventName.GuideShowFriend,
    });
    showNews(
      this.dot,
      () => FriendController.getInstance().getFriendTips(),
      EventName.UPDATE_APPLY_FRIEND,
      EventName.UPDATE_FRIEND_INFO,
      EventName.UPDATE_FRIEND_GET_GIFT_RED,
      EventName.UPDATE_FRIEND_COIN,
      EventName.UPDATE_FRIEND_MESSAGE_RED,
    );
    this.onTap(() => GameUtil.checkAuth(() => UIManager.getInstance().open(ScreenId.FriendIndexLayer)));
  }
}
