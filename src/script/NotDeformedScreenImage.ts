import { blueprint, Image, type ImageOptions } from '#engine';
import { fitToScreen } from './fitToScreen';

/**
 * A picture that covers the screen in its own proportions; what is too long on one side lies outside. Its anchor says
 * which part is kept: [0.5, 0.5] the middle, none the top left.
 */
export class NotDeformedScreenImage extends Image {
  private default_width = 0;
  private default_height = 0;
  private screen = { width: 0, height: 0 };

  constructor(options: ImageOptions = {}) {
    super(options);
    this.keepSize(this.width, this.height);
    fitToScreen(this, (width, height) => {
      this.screen = { width, height };
      this.cover();
    });
  }

  /** Without a size of its own it has that of the picture, which may come later. */
  protected override setNaturalSize(width: number, height: number): void {
    super.setNaturalSize(width, height);
    if (this.default_width || !this.screen) return;
    this.keepSize(width, height);
    this.cover();
  }

  private keepSize(width: number, height: number): void {
    this.default_width = width;
    this.default_height = height;
  }

  private cover(): void {
    const { default_width, default_height, screen } = this;
    if (!default_width || !default_height) return;
    const factor = Math.max(screen.width / default_width, screen.height / default_height);
    this.resize(default_width * factor, default_height * factor);
    this.position.set(screen.width * this.anchorX, screen.height * this.anchorY);
  }
}

/** `bgMask: notDeformedScreenImage({ skin: 'loading/loading_bg_00.png', anchor: [0.5, 0.5] })` */
export const notDeformedScreenImage = (options: ImageOptions) => blueprint(() => new NotDeformedScreenImage(options));
