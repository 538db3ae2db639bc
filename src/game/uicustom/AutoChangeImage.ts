import { blueprint, clock, Image, type ImageOptions } from '#engine';

const FRAME_MS = 1000 / 60;

/** A picture that goes through a list of skins, for small things that move a little. */
export class AutoChangeImage extends Image {
  private iconUrl: readonly string[] = [];
  private iconIndex = 0;
  private isInit = false;

  /** Each picture stays for `imgSpeed` frames of a sixtieth of a second. */
  init(iconUrl: readonly string[], imgSpeed: number): void {
    this.isInit = true;
    this.iconUrl = iconUrl;
    this.iconIndex = 0;
    this.skin = iconUrl[0] ?? '';
    clock.cancel(this, this.showNext);
    if (iconUrl.length > 1) clock.every(imgSpeed * FRAME_MS, this.showNext, this);
  }

  getIsInit(): boolean {
    return this.isInit;
  }

  private readonly showNext = (): void => {
    this.iconIndex = (this.iconIndex + 1) % this.iconUrl.length;
    this.skin = this.iconUrl[this.iconIndex] as string;
  };
}

/** `imgIcon: autoChangeImage({ x: 60, y: 14, w: 272, h: 118 })`, then `imgIcon.init(skins, 24)` */
export const autoChangeImage = (options: ImageOptions) => blueprint(() => new AutoChangeImage(options));
