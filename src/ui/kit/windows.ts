import { windowSurface } from '#art/kit/surfaces';
import type { PastelName } from '#art/kit/tones';
import { type At, blueprint, type Children, Image } from '#engine';
import { rays } from './panels';
import { Surface } from './Surface';

export interface WindowOptions extends At {
  pastel?: PastelName;
  /** The thing that is shown, in the middle. */
  skin?: string;
  /** Its size as a share of the window's shorter side. */
  fill?: number;
  rays?: boolean;
}

/** A pastel window in which a thing is shown. */
class PictureWindow extends Surface {
  readonly picture: Image;
  readonly #rays: Image | undefined;
  readonly #fill: number;

  constructor({ pastel = 'sand', skin = '', fill = 0.76, rays: hasRays = true, ...at }: WindowOptions) {
    super(windowSurface(pastel), at);
    this.#fill = fill;
    if (hasRays) this.#rays = this.addChild(rays(this.width, this.height));
    this.picture = this.addChild(new Image({ skin, anchor: [0.5, 0.5], name: 'picture' }));
    this.#show();
  }

  protected override arrange(): void {
    super.arrange();
    if (this.picture) this.#show();
  }

  #show(): void {
    const { width, height } = this;
    const side = Math.min(width, height) * this.#fill;
    this.#rays?.resize(width, height);
    this.picture.place({ x: width / 2, y: height / 2, w: side, h: side });
  }

  get skin(): string {
    return this.picture.skin;
  }
  set skin(skin: string) {
    this.picture.skin = skin;
  }

  set pastel(pastel: PastelName) {
    this.art = windowSurface(pastel);
  }
}

/** `imgIcon: pictureWindow({ x: 14, y: 18, w: 124, h: 124, pastel: 'sky', skin: 'icon/books.png' })` */
export const pictureWindow = <C extends Children = Record<never, never>>(options: WindowOptions, children?: C) =>
  blueprint(() => new PictureWindow(options), children);
