import { CanvasSource, Sprite, Texture } from 'pixi.js';
import { type At, Box } from './Box';
import { clock } from './Clock';

/** Shows a canvas that somebody else draws on, as it is in each frame. */
export class CanvasView extends Box {
  constructor(canvas: HTMLCanvasElement, at: At = {}) {
    super(at);
    const texture = new Texture({ source: new CanvasSource({ resource: canvas }) });
    const picture = this.addChild(new Sprite(texture));
    picture.setSize(this.width, this.height);
    const stop = clock.everyFrame(() => texture.source.update());
    this.once('destroyed', () => {
      stop();
      texture.destroy(true);
    });
  }
}
