import { NormalTipsUI } from '#ui/skin/tips/NormalTipsUI';

/** A speech bubble in a screen: set `sp.lab.text`, then `show()`. */
export class NormalTips extends NormalTipsUI.Base {
  constructor() {
    super();
    this.ani1.onEnd(() => {
      this.visible = false;
    });
  }

  show(): void {
    this.visible = true;
    this.ani1.play();
  }
}
