import { ColorMatrixFilter, type Renderer, Sprite, Texture } from 'pixi.js';

const grayOnes = new WeakMap<Texture, Texture>();

/** The picture without its colours: drawn once, since a filter on each node would cost two drawings a frame each. */
export function grayOf(texture: Texture, renderer: Renderer): Texture {
  let gray = grayOnes.get(texture);
  if (!gray) {
    const filter = new ColorMatrixFilter();
    filter.desaturate();
    const sprite = new Sprite({ texture, filters: [filter] });
    sprite.anchor.set(0);
    const drawn = renderer.generateTexture({ target: sprite, resolution: texture.source.resolution });
    sprite.destroy();
    filter.destroy();
    gray = new Texture({ source: drawn.source, frame: drawn.frame, defaultBorders: texture.defaultBorders });
    grayOnes.set(texture, gray);
    texture.once('destroy', () => gray?.destroy(true));
  }
  return gray;
}
