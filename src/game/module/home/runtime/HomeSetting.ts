import { GameUtil } from '#app/common/GameUtil';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RoundButton } from '#ui/kit';
import { HomeSettingUI } from '#ui/skin/home/homeButtons';
import { unlock } from './homeButton';

export class HomeSetting extends RoundButton {
  constructor() {
    super(HomeSettingUI);
    unlock(this, { screen: ScreenId.Setting });
    this.onTap(() => GameUtil.checkAuth(() => UIManager.getInstance().open(ScreenId.Setting)));
  }
}
