/*
 * Opens the `Pk` screen on a tap, by way of `GameUtil.checkAuth`. It is unlocked by the same
 * feature and event as `BtnFriend`, and carries no dot for news.
 */
import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeBattleUI } from '#ui/skin/home/homeButtons';
import { unlock } from './homeButton';

/** To the challenges between players. */
export class HomeBattle extends RoundButton {
  constructor() {
    super(HomeBattleUI);
    unlock(this, {
      feature: GuideStep.FuncGuideSocialIcon,
      event: EventName.GuideShowFriend,
    });
    this.onTap(() => GameUtil.checkAuth(() => UIManager.getInstance().open(ScreenId.Pk)));
  }
}
