import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { unlock } from '#game/module/home/runtime/homeButton';
import { RoundButton } from '#ui/kit';
import { HomeNoticeUI } from '#ui/skin/home/homeButtons';

/** To the notice board. */
export class HomeNotice extends RoundButton {
  constructor() {
    super(HomeNoticeUI);
    unlock(this, { screen: ScreenId.Notice });
    this.onTap(() => UIManager.getInstance().open(ScreenId.Notice));
  }
}
