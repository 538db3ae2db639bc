/*
 * A round button in the home skin that opens the family's log when it is tapped.
 */
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RoundButton } from '#ui/kit';
import { HomeNoticeUI } from '#ui/skin/home/homeButtons';

/** To the notice board. */
export class HomeNotice extends RoundButton {
  constructor() {
    super(HomeNoticeUI);
    this.onTap(() => UIManager.getInstance().open(ScreenId.Notice));
  }
}
