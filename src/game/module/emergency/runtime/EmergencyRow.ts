import { ObjectPool } from '#app/common/ObjectPool';
import type { PoolSign } from '#app/common/PoolSign';
import { type Box, clock, ease } from '#engine';
import type { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { EmergencyItemUI } from '#ui/skin/emergency/EmergencyItemUI';

const SLIDE_MS = 500;
/** From one row to the next, where many come at once. */
const STAGGER_MS = 300;
/** What the row and its card are wider than the text. */
const ROW_MARGIN = 182;
const CARD_MARGIN = 167;
/** The card goes on behind the screen's edge, so that its round corners don't show there. */
const HIDDEN_END = 40;
/** Top of the words above a countdown. */
const CONTENT_Y = 16;

/** How a row looks. The ground of the icon has the colour of its matter. */
export interface News {
  icon: string;
  disc?: 'sky' | 'violet' | 'honey' | 'rose';
  text: string;
  hasCountdown?: boolean;
}

/** A row of the notice column. Each kind of news has one of its own, which knows what a tap leads to. */
export abstract class EmergencyRow extends EmergencyItemUI.Base {
  /** What it is about; a guide has no number. */
  abstract readonly kind: ProcessingEventType;
  abstract readonly id: number;
  /** Rows that come and go often are used again. */
  protected readonly sign?: PoolSign;
  private isLeaving = false;

  constructor() {
    super();
    this.onTap(() => (this.isLeaving ? this.onMissed() : this.onClick()));
  }

  protected abstract onClick(): void;

  /** A finger that comes too late. */
  protected onMissed(): void {}

  /** Comes in with its news, the `index`th of several. */
  protected show({ icon, disc = 'sky', text, hasCountdown = false }: News, index = 0): void {
    clock.cancel(this);
    this.isLeaving = false;
    const { imgType, labContent, labTime, imgBg, seam } = this;
    imgType.skin = icon;
    this.disc.skin = `preLoading/disc-${disc}.png`;
    labContent.text = text;
    labContent.y = hasCountdown ? CONTENT_Y : (this.height - labContent.textHeight) / 2;
    labTime.visible = hasCountdown;
    imgBg.width = CARD_MARGIN + labContent.textWidth + HIDDEN_END;
    seam.width = imgBg.width - 24;
    this.width = ROW_MARGIN + labContent.textWidth;
    this.x = 0;
    if (index) clock.after(STAGGER_MS * index, this.effectShow, this);
    else this.effectShow();
  }

  private readonly effectShow = (): void => {
    this.ani1.play();
    void clock.tween<Box>(this, { x: -this.width }, { ms: SLIDE_MS, ease: ease.circInOut });
  };

  effectHide(onGone: () => void): void {
    // Rows slide in one after another, and this one may still be waiting for its turn.
    clock.cancel(this, this.effectShow);
    this.ani1.stop();
    this.isLeaving = true;
    const onEnd = () => {
      this.clear();
      onGone();
    };
    void clock.tween<Box>(this, { x: 0 }, { ms: SLIDE_MS, ease: ease.circInOut, onEnd });
  }

  private clear(): void {
    clock.cancel(this);
    if (!this.sign) {
      this.destroy();
      return;
    }
    this.removeFromParent();
    ObjectPool.give(this.sign, this);
  }
}
