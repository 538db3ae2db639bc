import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeTaskUI } from '#ui/skin/home/homeButtons';
import { openOverHome, showNews, unlock } from './homeButton';

/** To the achievements and the day's tasks. */
export class HomeTask extends RoundButton {
  constructor() {
    super(HomeTaskUI);
    unlock(this, { step: GuideStep.GuideAttr, event: EventName.NewGuideEnd });
    showNews(this.dot, hasRewards, EventName.AchievementRed, EventName.DailyTaskRed);
    this.onTap(() => openOverHome(ScreenId.Achievement));
  }
}

function hasRewards(): boolean {
  const tasks = AchievementController.getInstance().getModel();
  return tasks.getAchievementRed() || tasks.getDailyTaskRed();
}
