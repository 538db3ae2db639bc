import { type SurfaceArt, surfaces } from '#art/kit/surfaces';
import { type At, Box, blueprint, type Children, Image } from '#engine';

export type SurfaceName = keyof typeof surfaces;

/** A stretched picture whose box is what one sees of it: shadows and rims stand out of the box. */
export class Surface extends Box {
  readonly #image = new Image();
  #art: SurfaceArt;

  constructor(art: SurfaceArt, at: At = {}) {
    super(at);
    this.#art = art;
    this.addChild(this.#image);
    this.#show();
  }

  get art(): SurfaceArt {
    return this.#art;
  }
  set art(art: SurfaceArt) {
    if (art === this.#art) return;
    this.#art = art;
    this.#show();
  }

  #show(): void {
    this.#image.skin = this.#art.skin;
    if (this.#art.height) this.setNaturalSize(this.#art.height, this.#art.height);
    this.#stretch();
  }

  protected override arrange(): void {
    this.#stretch();
  }

  #stretch(): void {
    const { room, height } = this.#art;
    const [left, top, right, bottom] = room;
    const scale = height ? this.height / height : 1;
    this.#image.place({
      x: -left * scale,
      y: -top * scale,
      w: this.width / scale + left + right,
      h: this.height / scale + top + bottom,
      scale,
    });
  }
}

/**
 * A plain part of the look, such as `surface('well', { x: 62, y: 300, w: 516, h: 180 })`. Children stand on it, placed
 * from its top left corner.
 */
export const surface = <C extends Children = Record<never, never>>(name: SurfaceName, at: At, children?: C) =>
  blueprint(() => new Surface(surfaces[name], at), children);
