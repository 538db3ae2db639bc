import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { IncentiveType } from '#platform/enums';
import { PlatformManager } from '#platform/PlatformManager';
import { ShareAndAdUI } from '#ui/skin/common/ShareAndAdUI';

/** The mark on a reward button: whether a video or a share earns the reward. */
export class ShareAndAd extends ShareAndAdUI.Base {
  private onlyAd = false;

  constructor() {
    super();
    this.updateImg();
    listenWhileThere(this, () => this.updateImg(), EventName.AdLoaded, EventName.UPDATE_ADV_JUMP);
  }

  /** From now on it shows a video, whatever the host would rather have. */
  setOnlyAd(): void {
    this.onlyAd = true;
    this.updateImg();
  }

  updateImg(): void {
    const isShare = !this.onlyAd && PlatformManager.getInstance().getSdk().getIncentiveType() === IncentiveType.Share;
    this.img.skin = isShare ? 'common/yqhy_icon_00.png' : GameUtil.getAdUrlByPlatform();
  }
}
