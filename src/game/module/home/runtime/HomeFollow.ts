import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { PlatformManager } from '#platform/PlatformManager';
import { FOLLOW_REWARD_CLOTHES_ID } from '#protocol/constants';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeFollowUI } from '#ui/skin/home/homeButtons';

/** Gives an outfit to whoever follows the game's account, on the host that has one. */
export class HomeFollow extends RoundButton {
  constructor() {
    super(HomeFollowUI);
    this.showOffer();
    const isGuided = !GuideController.getInstance().getModel().checkGuideVisible(GuideStep.GuideAttr);
    if (isGuided) this.visible = false;
    listenWhileThere(this, () => this.showOffer(), EventName.RefreshClothes, EventName.NewGuideEnd);
    this.onTap(() => PlatformManager.getInstance().getSdk().openAwemeUserProfile());
  }

  private showOffer(): void {
    const isOwned = ClothesController.getInstance().getModel().getClothesIsOwn(FOLLOW_REWARD_CLOTHES_ID);
    this.visible = PlatformManager.getInstance().getSdk().canFollowAccount && !isOwned;
    if (this.visible) this.icon = 'clothesIcon/10006.png';
  }
}
