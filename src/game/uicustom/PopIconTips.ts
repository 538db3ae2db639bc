import { PopIconTipsUI } from '#ui/skin/common/PopIconTipsUI';

/** A thought bubble over the cat. `onHidePop` is called once it has faded, for whoever takes it away. */
export class PopIconTips extends PopIconTipsUI.Base {
  onHidePop: (() => void) | null = null;

  constructor() {
    super();
    this.aniHide.onEnd(() => this.onHidePop?.());
  }

  updateIcon(skin: string): void {
    if (!skin) return;
    this.imgBig.imgIcon.skin = skin;
    this.order = 999;
  }

  /** Its lower right corner is where the cat's head is. */
  updatePosItion(x: number, y: number): void {
    this.position.set(x - this.width, y - this.height);
  }

  showPop(): void {
    this.aniHide.stop();
    this.ani1.play();
  }

  hidePop(): void {
    this.ani1.stop();
    this.aniHide.play();
  }
}
