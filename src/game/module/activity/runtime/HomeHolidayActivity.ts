import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RoundButton } from '#ui/kit';
import { HomeHolidayActivityUI } from '#ui/skin/home/homeButtons';
import { ActivityController } from '../ActivityController';

/** To the photos of the holiday, for as long as it can be seen. */
export class HomeHolidayActivity extends RoundButton {
  constructor() {
    super(HomeHolidayActivityUI);
    const model = ActivityController.getInstance().getModel();
    this.visible = model.getActivityBtnNeedShow(model.getCurActivity());
    this.onTap(() => UIManager.getInstance().open(ScreenId.ActivityHoliday));
  }
}
