import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { InviteController } from '#game/module/invite/InviteController';
import { PlatformManager } from '#platform/PlatformManager';
import { HomeInviteUI } from '#ui/skin/home/spareWidgets';

/** A badge that hops while a reward for an invitation waits. */
export class HomeInvite extends HomeInviteUI.Base {
  constructor() {
    super();
    this.visible = PlatformManager.getInstance().getSdk().haveInvite;
    if (!this.visible) return;
    this.updateRed();
    listenWhileThere(this, () => this.updateRed(), EventName.RefreshInvite);
  }

  updateRed(): void {
    if (InviteController.getInstance().getModel().getInviteRed()) this.ani1.play(true);
    else this.ani1.stop(0);
  }
}
