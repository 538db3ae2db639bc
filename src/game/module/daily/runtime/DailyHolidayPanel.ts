import { GameUtil } from '#app/common/GameUtil';
import { GuideController } from '#app/guide/GuideController';
import { ActivityController } from '#game/module/activity/ActivityController';
import { holidayLooks } from '#game/module/activity/holidayLooks';
import { PlatformManager } from '#platform/PlatformManager';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import { GuideStep } from '#protocol/enums/GuideStep';
import { DailyHolidayUI } from '#ui/skin/daily/DailyHolidayUI';

const TIPS = [228, 229];

/** A photo for each day of the holiday. */
export class DailyHolidayPanel extends DailyHolidayUI.Base {
  init(): void {
    const activity = ActivityController.getInstance();
    const model = activity.getModel();
    const holiday = model.getCurActivity();
    this.img.skin = holidayLooks[holiday].picture;
    this.red.visible = PlatformManager.getInstance().getSdk().haveRedPacket;
    this.labTips.text = GameUtil.getDictionaryByKey(GameUtil.getRandomElementFromArr(TIPS));
    this.listActivity.render = (cell, photo) => cell.init(photo);
    this.listActivity.items = model.getPhotos();
    // It may have begun since the player came.
    if (!model.knowsPhotos()) activity.reqActivityData();
    const guide = GuideController.getInstance();
    const isOpen = model.getActivityIsOpenByType(holiday) === ActivityOpenState.Opening;
    if (isOpen && !guide.getModel().getGuideIsCompleteById(GuideStep.FunGuideHolidayActivity))
      guide.runFuncGuideByStep(GuideStep.FunGuideHolidayActivity);
  }
}
