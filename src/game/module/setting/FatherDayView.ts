/*
 * Puts up a picture screen that takes no data and closes by a tap on its mask.
 */
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { FatherDayUI } from '#ui/skin/setting/FatherDayUI';

export class FatherDayView extends BaseView<typeof FatherDayUI> {
  constructor(layer: UILayer) {
    super(layer, FatherDayUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask);
  }
}
