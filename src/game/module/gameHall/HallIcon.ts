import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideController } from '#app/guide/GuideController';
import { ScreenId } from '#app/screen/ScreenId';
import { openOverHome, showNews, unlock } from '#game/module/home/runtime/homeButton';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HallIconUI } from '#ui/skin/home/homeButtons';
import { GameHallController } from './GameHallController';

/** The way to the games, which are played at weekends. */
export class HallIcon extends RoundButton {
  constructor() {
    super(HallIconUI);
    const isWeekend = () => TimeFormatter.getInstance().getIsWeekendBySecond();
    const isKnown = () => GuideController.getInstance().getModel().getGuideIsCompleteById(GuideStep.FuncGuideGame);
    const show = () => {
      if (isWeekend()) unlock(this, { action: GuideActionId.ShowGame });
      this.visible = isWeekend() && isKnown();
    };
    show();
    listenWhileThere(this, show, EventName.GuideOver, EventName.UpdateToday);
    const hasFreeTimes = () => GameHallController.getInstance().getModel().getHaveFreeTimes();
    showNews(this.dot, hasFreeTimes, EventName.UpdateGameTimes);
    this.onTap(() => openOverHome(ScreenId.Hall));
  }
}
