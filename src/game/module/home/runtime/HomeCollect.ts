import { EventName } from '#app/event/EventName';
import { baseOf } from '#engine';
import { CardController } from '#game/module/card/CardController';
import { RankController } from '#game/module/rank/RankController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { HomeCollectUI } from '#ui/skin/home/HomeCollectUI';
import { showNews, unlock } from './homeButton';

/** Height of the column with all its buttons, and what each of them takes of it. */
const FULL_HEIGHT = 449;
const BUTTON_HEIGHT = 106;
const SEAM_MARGIN = 16;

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
    const isUseful = this.group.img.column.children.some((button) => button.visible);
    if (isUseful) unlock(this, { step: GuideStep.GuideAttr, event: EventName.NewGuideEnd });
    else this.visible = false;
  }

  private fold(): void {
    if (this.isInMove) return;
    this.isInMove = true;
    this.isOpen = !this.isOpen;
    if (this.isOpen) {
      this.fitColumn();
      this.aniShow.play();
    } else {
      this.aniHide.play();
    }
  }

  /** It is as long as the buttons that are there need, and keeps its foot beside the tab. */
  private fitColumn(): void {
    const { img } = this.group;
    const hidden = img.column.children.filter((button) => !button.visible).length;
    const height = FULL_HEIGHT - hidden * BUTTON_HEIGHT;
    img.place({ y: FULL_HEIGHT - height, h: height });
    img.seam.resize(img.seam.width, height - SEAM_MARGIN * 2);
  }
}

function hasNews(): boolean {
  const hasGifts = RankController.getInstance().getModel().getFriendGiftNum() > 0;
  return hasGifts || CardController.getInstance().getModel().getIllustrationNum().length > 0;
}
