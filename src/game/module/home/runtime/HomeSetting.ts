import { GameUtil } from '#app/common/GameUtil';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RoundButton } from '#ui/kit';
import { HomeSettingUI } from '#ui/skin/home/homeButtons';

export class HomeSetting extends RoundButton {
  constructor() {
    super(HomeSettingUI);
    this.onTap(() => GameUtil.checkAuth(() => UIManager.getInstance().open(ScreenId.Setting)));
  }
}
