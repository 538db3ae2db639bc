import { GameUtil } from '#app/common/GameUtil';
import { GuideController } from '#app/guide/GuideController';
import { ActivityController } from '#game/module/activity/ActivityController';
import { holidayPhotos } from '#game/module/activity/runtime/ActivityHolidayItem';
import { PlatformManager } from '#platform/PlatformManager';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import { GuideStep } from '#protocol/enums/GuideStep';
import { DailyHolidayUI } from '#ui/skin/daily/DailyHolidayUI';

const TIPS = [228, 229];

/** A photo for each day of the holiday. */
export class DailyHolidayPanel extends DailyHolidayUI.Base {
  init(): void {
    this.red.visible = PlatformManager.getInstance().getSdk().haveRedPacket;
    this.labTips.text = GameUtil.getDictionaryByKey(GameUtil.getRandomElementFromArr(TIPS));
    this.listActivity.render = (cell, photo) => cell.init(photo);
    this.listActivity.items = holidayPhotos();
    const model = ActivityController.getInstance().getModel();
    const guide = GuideController.getInstance();
    const isOpen = model.getActivityIsOpenByType(model.getCurActivity()) === ActivityOpenState.Opening;
    if (isOpen && !guide.getModel().getGuideIsCompleteById(GuideStep.FunGuideHolidayActivity))
      guide.runFuncGuideByStep(GuideStep.FunGuideHolidayActivity);
  }
}
