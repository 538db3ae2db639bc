import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { ScreenId } from '#app/screen/ScreenId';
import { openOverHome, showNews } from '#game/module/home/runtime/homeButton';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeWeekendUI } from '#ui/skin/home/homeButtons';
import { WeekendController } from './WeekendController';

/** The way to the picnic; on other days only while something from there waits. */
export class HomeWeekend extends RoundButton {
  constructor() {
    super(HomeWeekendUI);
    const weekend = WeekendController.getInstance().getModel();
    const isWeekend = () => TimeFormatter.getInstance().getIsWeekendBySecond();
    const isKnown = () => GuideController.getInstance().getModel().getGuideIsCompleteById(GuideStep.FuncGuideGame);
    const show = () => (this.visible = isKnown() && (isWeekend() || weekend.getHaveReward()));
    const news = [EventName.WEEKEND_INVITE_UPDATE, EventName.WEEKEND_PUZZLE_UPDATE];
    show();
    listenWhileThere(this, show, EventName.GuideOver, EventName.UpdateToday, ...news);
    const hasNews = () => weekend.getHaveReward() || weekend.getIsTodayFirstRed();
    showNews(this.dot, hasNews, EventName.WEEKEND_FIRST_RED, ...news);
    this.onTap(() => openOverHome(ScreenId.DailyWeekend));
  }
}
