import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformName } from '#platform/PlatformName';
import { RoundButton } from '#ui/kit';

/** To the promoted games, on the one host that has them. */
export class RecommendBtn extends RoundButton {
  constructor() {
    super({ icon: 'ttgame/s1.png' });
    this.visible = PlatformManager.getInstance().checkPlatformByName(PlatformName.WEIXIN);
    this.onTap(() => UIManager.getInstance().open(ScreenId.HalfRecommend));
  }
}
