/*
 * Puts the picture from a given url on the screen at a given scale; a tap on the mask closes it.
 */
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ImageDetailUI } from '#ui/skin/setting/ImageDetailUI';

/** Shows a picture larger than where it was tapped. */
export class ImageDetailView extends BaseView<typeof ImageDetailUI> {
  constructor(layer: UILayer) {
    super(layer, ImageDetailUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask);
  }

  override open(url: string, scale = 1): void {
    const { img } = this.ui.MIDDLE_CENTER.boxPanel;
    // Without a url the former picture and scale stay.
    if (!url) return;
    img.skin = url;
    img.place({ scale });
  }
}
