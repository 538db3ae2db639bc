import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { FlyTipsUI } from '#ui/skin/tips/FlyTipsUI';
import { writeToast } from './writeToast';

/** A single toast as a screen of its own. */
export class FlyTipsView extends BaseView<typeof FlyTipsUI> {
  constructor(layer: UILayer) {
    super(layer, FlyTipsUI);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.ani1.onEnd(() => UIManager.getInstance().close(ScreenId.FlyTips)));
  }

  override open(html: string): void {
    const { imgBg } = this.ui.MIDDLE_CENTER;
    imgBg.place(writeToast(imgBg.htmlContent, html));
    this.ui.ani1.play();
  }
}
