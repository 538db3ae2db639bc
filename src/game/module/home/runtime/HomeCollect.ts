import { EventName } from '#app/event/EventName';
import { baseOf } from '#engine';
import { CardController } from '#game/module/card/CardController';
import { RankController } from '#game/module/rank/RankController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { HomeCollectUI } from '#ui/skin/home/HomeCollectUI';
import { showNews, unlock } from './homeButton';

/** Rankings, album, notices and settings on a column that a tab folds out and in. */
export class HomeCollect extends baseOf(() => HomeCollectUI) {
  private isOpen = false;
  private isInMove = false;

  constructor() {
    super();
    this.aniOpen.play();
    const stand = () => {
      this.isInMove = false;
    };
    this.aniShow.onEnd(stand);
    this.aniHide.onEnd(stand);
    this.group.btn.onTap(() => this.fold());
    showNews(this.group.redTips, hasNews, EventName.UpdateFriendGift, EventName.IllustrationRed);
    unlock(this, { step: GuideStep.GuideAttr, event: EventName.NewGuideEnd });
  }

  private fold(): void {
    if (this.isInMove) return;
    this.isInMove = true;
    this.isOpen = !this.isOpen;
    if (this.isOpen) this.aniShow.play();
    else this.aniHide.play();
  }
}

function hasNews(): boolean {
  const hasGifts = RankController.getInstance().getModel().getFriendGiftNum() > 0;
  return hasGifts || CardController.getInstance().getModel().getIllustrationNum().length > 0;
}
