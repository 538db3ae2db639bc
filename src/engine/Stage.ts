import { Container, type Renderer, type Texture } from 'pixi.js';
import type { PointerHandler } from './Box';
import type { Cancel } from './Clock';

export interface StageOptions {
  /** The element that the frame is centred in; the page without it. */
  parent?: HTMLElement;
  background?: string;
}

export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The picture that the player sees: a portrait frame in the page, 750 units wide and at least 1334 high. */
export class Stage {
  readonly root = new Container({ label: 'stage' });
  width = 750;
  height = 1334;
  renderer: Renderer | undefined;
  /** Script time of the last frame in milliseconds. */
  frameCost = 0;

  /** Makes the canvas and starts the frame loop. */
  async open(_options: StageOptions = {}): Promise<void> {}

  /** Width and height of the page's frame in CSS pixels. */
  get clientWidth(): number {
    return this.width;
  }
  get clientHeight(): number {
    return this.height;
  }

  background = '#ffffff';

  /** Halts drawing; time goes on. */
  isPaused = false;

  onResize(_fn: () => void): Cancel {
    return () => {};
  }
  onFocus(_fn: () => void): Cancel {
    return () => {};
  }
  onBlur(_fn: () => void): Cancel {
    return () => {};
  }
  /** Hears every tap anywhere, whoever takes it. */
  onTap(_fn: PointerHandler): Cancel {
    return () => {};
  }
  /** Hears every finger that goes down anywhere. */
  onPress(_fn: PointerHandler): Cancel {
    return () => {};
  }

  /** What the player sees as a texture that the caller destroys, of the whole stage or a part of it. */
  picture(_area?: Area): Texture {
    throw new Error('The stage is not open.');
  }

  /** The same as a data URL. */
  pictureUrl(_area?: Area, _type: 'image/jpeg' | 'image/png' = 'image/jpeg'): string {
    throw new Error('The stage is not open.');
  }
}

export const stage = new Stage();
