import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { type Box, clock } from '#engine';
import { CardController } from '#game/module/card/CardController';
import { HomeNotice } from '#game/module/notice/runtime/HomeNotice';
import { RankController } from '#game/module/rank/RankController';
import { HomeFuncUI } from '#ui/skin/home/spareWidgets';
import { HomeIllustration } from './HomeIllustration';
import { HomeRank } from './HomeRank';
import { HomeSetting } from './HomeSetting';
import { HomeTask } from './HomeTask';

/** Height of the column without its buttons, and folded up. */
const BG_DEFAULT_HEIGHT = 45;
const CLOSE_BG_HEIGHT = 120;
/** The arrow stands so far above the column's lower end. */
const ARROW_RISE = 22;

/** A column of buttons that folds up into the first one. */
export class HomeFunc extends HomeFuncUI.Base {
  private readonly buttons = [HomeTask, HomeIllustration, HomeNotice, HomeRank, HomeSetting].map((Kind) => new Kind());
  private readonly places: number[] = [];
  private readonly openHeight: number;
  private isOpen = true;

  constructor() {
    super();
    let y = 0;
    for (const button of this.buttons) {
      button.y = y;
      this.places.push(y);
      this.funcContainer.addChildAt(button, 0);
      // Some features come later in the child's life.
      if (button.visible) y += button.height;
    }
    this.openHeight = BG_DEFAULT_HEIGHT + y;
    this.height = this.imgBg.height = this.openHeight;
    this.imgBg.btnChange.y = this.openHeight - ARROW_RISE;
    this.imgBg.onTap(() => this.fold());
    this.updateRed();
    listenWhileThere(this, () => this.updateRed(), EventName.IllustrationRed, EventName.UpdateFriendGift);
  }

  /** Turns round on the way, too: a pixel takes a millisecond, so half the way takes half the time. */
  private fold(): void {
    AudioManager.getInstance().playSound(SoundName.SCALE_BUTTON);
    this.isOpen = !this.isOpen;
    const height = this.isOpen ? this.openHeight : CLOSE_BG_HEIGHT;
    const pace = { ms: Math.abs(height - this.imgBg.height) };
    void clock.tween<Box>(this, { height }, pace);
    void clock.tween<Box>(this.imgBg, { height }, pace);
    void clock.tween<Box>(this.imgBg.btnChange, { y: height - ARROW_RISE, angle: this.isOpen ? -90 : 90 }, pace);
    for (const [i, button] of this.buttons.entries()) {
      if (i > 0)
        void clock.tween<Box>(button, { y: this.isOpen ? this.places[i] : 0, alpha: Number(this.isOpen) }, pace);
    }
    this.updateRed();
  }

  /** Open, the buttons show their own news. */
  updateRed(): void {
    const hasCards = CardController.getInstance().getModel().getIllustrationNum().length > 0;
    const hasGifts = RankController.getInstance().getModel().getFriendGiftNum() > 0;
    this.imgBg.redTips.visible = !this.isOpen && (hasCards || hasGifts);
  }
}
