import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { RoundButton } from '#ui/kit';

/** To the promoted games, on hosts that have them. */
export class RecommendBtn extends RoundButton {
  constructor() {
    super({ icon: 'ttgame/s1.png' });
    this.visible = PlatformManager.getInstance().getSdk().havePromotedGames;
    this.onTap(() => UIManager.getInstance().open(ScreenId.HalfRecommend));
  }
}
