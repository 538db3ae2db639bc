/*
 * Has the room photographed and then calls the host's share function. A tap puts up the loading
 * sign and hides the home panels, and `shoot` follows after a delay, taking the picture and
 * bringing the panels back.
 */
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeCameraUI } from '#ui/skin/home/homeButtons';
import { unlock } from './homeButton';

/** The home screen's panels have left the picture by then. */
const SHOT_DELAY_MS = 300;

/** Takes a picture of the room, for hosts that can share it. */
export class HomeCamera extends RoundButton {
  constructor() {
    super(HomeCameraUI);
    const { haveHomeCamera } = PlatformManager.getInstance().getSdk();
    // Without the host's support `unlock` isn't called at all, so the end of the guide has no hold
    // on the hidden button.
    if (haveHomeCamera) unlock(this, { step: GuideStep.GuideAttr, event: EventName.NewGuideEnd });
    else this.visible = false;
    this.onTap(() => {
      LoadingIndicator.getInstance().showLoading();
      EventCenter.event(EventName.HomeUIHide);
      clock.after(SHOT_DELAY_MS, this.shoot, this);
    });
  }

  private readonly shoot = (): void => {
    // The loading sign has to go before the shot, or it would be in the picture. For the same
    // reason the panels come back after it.
    LoadingIndicator.getInstance().hideLoading();
    const { screenWidth, screenHeight } = ScreenAdapter.ins;
    EventCenter.event(EventName.SHOT_SCENE, [screenWidth, screenHeight, 0, 0]);
    EventCenter.event(EventName.HomeUIShow);
    PlatformManager.getInstance().getSdk().shareApp();
  };
}
