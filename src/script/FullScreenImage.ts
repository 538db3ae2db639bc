import { blueprint, type Children, Image, type ImageOptions } from '#engine';
import { fitToScreen } from './fitToScreen';

/** A picture as large as the screen, such as the dark mask behind a dialog. */
export class FullScreenImage extends Image {
  constructor(options: ImageOptions = {}) {
    super(options);
    fitToScreen(this, (width, height) => this.resize(width, height));
  }
}

/** `bgMask: fullScreenImage({ skin: 'working/bg.png', tap: true })` */
export const fullScreenImage = <C extends Children = Record<never, never>>(options: ImageOptions, children?: C) =>
  blueprint(() => new FullScreenImage(options), children);
