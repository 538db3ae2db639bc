import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { clock } from '#engine';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { PlatformManager } from '#platform/PlatformManager';
import { FOLLOW_REWARD_CLOTHES_ID } from '#protocol/constants';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeFollowUI } from '#ui/skin/home/homeButtons';

const GAME = ['stage1/action/playball1_10006.png', 'stage1/action/playball2_10006.png'];
const PICTURE_MS = 1000 / 8;

/** Gives an outfit to whoever follows the game's account, on the host that has one; the child plays in it there. */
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
    clock.cancel(this, this.showNext);
    if (!this.visible) return;
    this.showNext();
    clock.every(PICTURE_MS, this.showNext, this);
  }

  private readonly showNext = (): void => {
    this.icon = GAME[Number(this.icon === GAME[0])];
  };
}
