/*
 * Opens the `Circle` screen on a tap, by way of `GameUtil.checkAuth`. The tile is tied to the
 * `GuideAttr` step and the end of the beginners' guide, and its dot follows the friend circle's
 * own red mark, with `CircleFriendRed` telling of changes.
 */
import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { HomeTile } from '#ui/kit';
import { HomeCircleUI } from '#ui/skin/home/homeButtons';
import { showNews, unlock } from './homeButton';

/** To what the family and friends have posted. */
export class HomeCircle extends HomeTile {
  constructor() {
    super(HomeCircleUI);
    unlock(this, { step: GuideStep.GuideAttr, event: EventName.NewGuideEnd });
    const hasNewPost = () => EmergencyController.getInstance().getModel().getFriendCircleRed();
    showNews(this.dot, hasNewPost, EventName.CircleFriendRed);
    this.onTap(() => GameUtil.checkAuth(() => UIManager.getInstance().open(ScreenId.Circle)));
  }
}
