import { ColorMatrixFilter, type Renderer, Sprite, Texture, TextureSource } from 'pixi.js';

/** The gray pictures by the coloured ones. */
const grayOnes = new Map<Texture, Texture>();

/** The picture without its colours: drawn once, since a filter on each node would cost two drawings a frame each. */
export function grayOf(texture: Texture, renderer: Renderer): Texture {
  let gray = grayOnes.get(texture);
  if (!gray) {
    const { width, height, defaultBorders, source } = texture;
    gray = new Texture({ source: new TextureSource({ width, height, resolution: source.resolution }), defaultBorders });
    grayOnes.set(texture, gray);
    texture.once('destroy', () => {
      grayOnes.delete(texture);
      gray?.destroy(true);
    });
    drawGray(texture, gray, renderer);
  }
  return gray;
}

/** Draws a grey point, since the first grey picture takes many times longer than all others: the card learns how. */
export function prepareGray(renderer: Renderer | undefined): void {
  if (renderer) grayOf(Texture.WHITE, renderer);
}

/** Only the drawing context has these pictures: a new one needs them drawn again. */
export function redrawGrayOnes(renderer: Renderer): void {
  for (const [texture, gray] of grayOnes) drawGray(texture, gray, renderer);
}

function drawGray(texture: Texture, target: Texture, renderer: Renderer): void {
  const filter = new ColorMatrixFilter();
  filter.desaturate();
  const container = new Sprite({ texture, filters: [filter] });
  container.anchor.set(0);
  renderer.render({ container, target, clearColor: [0, 0, 0, 0] });
  container.destroy();
  filter.destroy();
}
