import { PopEmojTipsUI } from '#ui/skin/common/PopEmojTipsUI';

/** How the cat feels, in a bubble. `onHideEmoji` is for whoever takes it away. */
export class PopEmojiTips extends PopEmojTipsUI.Base {
  onHideEmoji: (() => void) | null = null;

  setEmoji(skin: string): void {
    if (!skin) return;
    this.imgIcon.skin = skin;
    this.imgIcon.scale.set(0);
    this.order = 999;
  }

  /** Its lower left corner is where the cat's head is. */
  updatePosItion(x: number, y: number): void {
    this.position.set(x, y - this.height);
  }

  showEmoji(): void {
    this.ani1.play();
  }

  hideEmoji(): void {
    this.ani1.stop();
    this.onHideEmoji?.();
  }
}
