/*
 * Folds a column of buttons out and in at a tap on its tab. `isOpen` tells where the column stands
 * or is heading, and `isInMove` blocks further taps until the running animation ends. The tab
 * carries a mark for gifts and album news. When the word and gesture guide opens, an open column
 * folds itself up.
 */
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ScreenId } from '#app/screen/ScreenId';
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
    listenWhileThere(this, (screen) => screen === ScreenId.GuideWordAndGesture && this.makeWay(), EventName.OpenUI);
  }

  /** A guide may point at what lies under the column, and then lets nothing else be tapped. */
  private makeWay(): void {
    if (!this.isOpen) return;
    // The column may still be on its way out. The animation is stopped and the flag cleared by
    // hand, since `fold` would otherwise return at once. A column on its way in already counts as
    // closed and is left alone.
    this.aniShow.stop();
    this.isInMove = false;
    this.fold();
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
