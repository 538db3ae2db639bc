import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { FatherDayUI } from '#ui/skin/setting/FatherDayUI';

export class FatherDayView extends BaseView<typeof FatherDayUI> {
  constructor(layer: UILayer) {
    super(layer, FatherDayUI);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.bgMask.onTap(() => UIManager.getInstance().close(ScreenId.FatherDay)));
  }
}
