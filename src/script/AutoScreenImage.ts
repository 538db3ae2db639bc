import { blueprint, Image, type ImageOptions } from '#engine';
import { fitToScreen } from './fitToScreen';

export interface AutoScreenOptions extends ImageOptions {
  autoWidth?: boolean;
  autoHeight?: boolean;
}

/** A picture as wide or as high as the screen; the other side is its own. */
export class AutoScreenImage extends Image {
  constructor({ autoWidth = false, autoHeight = false, ...options }: AutoScreenOptions = {}) {
    super(options);
    fitToScreen(this, (width, height) => {
      if (autoWidth) this.width = width;
      if (autoHeight) this.height = height;
    });
  }
}

/** `imgTop: autoScreenImage({ skin: 'circle/top.png', autoWidth: true })` */
export const autoScreenImage = (options: AutoScreenOptions) => blueprint(() => new AutoScreenImage(options));
