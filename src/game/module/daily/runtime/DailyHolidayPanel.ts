import { GuideController } from '#app/guide/GuideController';
import { ActivityController } from '#game/module/activity/ActivityController';
import { showHoliday } from '#game/module/activity/runtime/showHoliday';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import { GuideStep } from '#protocol/enums/GuideStep';
import { DailyHolidayUI } from '#ui/skin/daily/DailyHolidayUI';

/** The holiday's page of the daily screen. The first time, his mother shows him the first photo. */
export class DailyHolidayPanel extends DailyHolidayUI.Base {
  init(): void {
    showHoliday(this);
    const model = ActivityController.getInstance().getModel();
    const guide = GuideController.getInstance();
    const isOpen = model.getActivityIsOpenByType(model.getCurActivity()) === ActivityOpenState.Opening;
    if (isOpen && !guide.getModel().getGuideIsCompleteById(GuideStep.FunGuideHolidayActivity))
      guide.runFuncGuideByStep(GuideStep.FunGuideHolidayActivity);
  }
}
