import { type Box, clock, ease } from '#engine';
import type { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { EmergencyItemUI } from '#ui/skin/emergency/EmergencyItemUI';

const SLIDE_MS = 500;
/** What the row and its card are wider than the text. */
const ROW_MARGIN = 182;
const CARD_MARGIN = 167;
/** The card goes on behind the screen's edge, so that its round corners don't show there. */
const HIDDEN_END = 40;

/** A row of the notice column. Each kind of news has one of its own, which knows what a tap leads to. */
export abstract class EmergencyRow extends EmergencyItemUI.Base {
  constructor() {
    super();
    this.onTap(() => this.onClick());
  }

  protected abstract onClick(): void;

  /** Is this the news that is over? */
  abstract isAbout(kind: ProcessingEventType, id?: number): boolean;

  /** Comes in with its news. */
  protected show(icon: string, message: string): void {
    const { imgType, labContent, imgBg, seam } = this;
    imgType.skin = icon;
    labContent.text = message;
    labContent.y = (this.height - labContent.textHeight) / 2;
    imgBg.width = CARD_MARGIN + labContent.textWidth + HIDDEN_END;
    seam.width = imgBg.width - 24;
    this.width = ROW_MARGIN + labContent.textWidth;
    this.effectShow();
  }

  private effectShow(): void {
    this.ani1.play();
    this.x = 0;
    void clock.tween<Box>(this, { x: -this.width }, { ms: SLIDE_MS, ease: ease.circInOut });
  }

  /** Goes for good. */
  effectHide(onGone: () => void): void {
    this.ani1.stop();
    this.tappable = false;
    const onEnd = () => {
      this.destroy();
      onGone();
    };
    void clock.tween<Box>(this, { x: 0 }, { ms: SLIDE_MS, ease: ease.circInOut, onEnd });
  }
}
