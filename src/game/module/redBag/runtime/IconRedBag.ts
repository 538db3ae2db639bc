import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { showNews } from '#game/module/home/runtime/homeButton';
import { IconRedBagUI } from '#ui/skin/home/shopButtons';
import { RedBagController } from '../RedBagController';

/** The way to the red bag while there is the activity. */
export class IconRedBag extends IconRedBagUI.Base {
  constructor() {
    super();
    const redBag = RedBagController.getInstance();
    this.btn.onTap(() => void redBag.getMsg().reqMatchCash());
    showNews(this.vRed, () => redBag.getModel().getIsRedTips(), EventName.UPDATE_CASH_RED);
    listenWhileThere(this, () => this.showIfMeant(), EventName.SHOW_RED_BAG);
    this.showIfMeant();
  }

  private showIfMeant(): void {
    this.visible = RedBagController.getInstance().getActivityCondition();
    if (this.visible && !this.redAni.isPlaying) this.redAni.play();
  }
}
