import { type At, Box } from './Box';
import { blueprint, type Children } from './layout';

export interface ImageOptions extends At {
  /** Logical path of the picture, such as `home/coin.png`. */
  skin?: string;
  gray?: boolean;
}

/** A picture. It stretches by the borders its atlas gives it, and has its natural size where none is given. */
export class Image extends Box {
  #skin = '';
  gray = false;

  constructor(options: ImageOptions = {}) {
    super(options);
    this.gray = options.gray ?? false;
    this.skin = options.skin ?? '';
  }

  get skin(): string {
    return this.#skin;
  }
  set skin(skin: string) {
    this.#skin = skin;
  }
}

export const image = <C extends Children = Record<never, never>>(options: ImageOptions, children?: C) =>
  blueprint(() => new Image(options), children);
