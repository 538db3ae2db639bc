import { GameUtil } from '#app/common/GameUtil';
import { GuideController } from '#app/guide/GuideController';
import { clock, ease, type Image } from '#engine';
import { ActivityController } from '#game/module/activity/ActivityController';
import { holidayLooks } from '#game/module/activity/holidayLooks';
import { PlatformManager } from '#platform/PlatformManager';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import { GuideStep } from '#protocol/enums/GuideStep';
import { DailyHolidayUI } from '#ui/skin/daily/DailyHolidayUI';

const TIPS = [228, 229];
const COLUMNS = 3;
/** From one row of photos to the next. */
const ROW = 167;
/** Of the board without photos. */
const HEIGHT = 399;
const SWING = { ms: 1200, ease: ease.sineInOut, times: Number.POSITIVE_INFINITY, yoyo: true };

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
    this.fit(model.getPhotos().length);
    for (const lantern of [this.lanternLeft, this.lanternRight]) {
      lantern.angle = -4;
      void clock.tween<Image>(lantern, { angle: 4 }, SWING);
    }
    // It may have begun since the player came.
    if (!model.knowsPhotos()) activity.reqActivityData();
    const guide = GuideController.getInstance();
    const isOpen = model.getActivityIsOpenByType(holiday) === ActivityOpenState.Opening;
    if (isOpen && !guide.getModel().getGuideIsCompleteById(GuideStep.FunGuideHolidayActivity))
      guide.runFuncGuideByStep(GuideStep.FunGuideHolidayActivity);
  }
  /** Some holidays are short. The cat comes where a place is free. */
  private fit(photos: number): void {
    const rows = Math.ceil(photos / COLUMNS);
    this.ground.resize(this.ground.width, HEIGHT + rows * ROW);
    this.cat.visible = photos % COLUMNS > 0;
    this.cat.y = this.ground.height - 188;
  }
}
