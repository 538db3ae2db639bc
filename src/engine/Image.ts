import { NineSliceSprite, Sprite, type Texture } from 'pixi.js';
import { type At, Box } from './Box';
import { engineHooks } from './engineHooks';
import { grayOf } from './gray';
import { type Blueprint, blueprint, type Children, type With } from './layout';
import { pathOf } from './nodePath';
import { stage } from './Stage';
import { textures } from './textures';

export interface ImageOptions extends At {
  /** Logical path of the picture, such as `home/coin.png`, or an outside address. */
  skin?: string;
}

/** A picture. It stretches by the borders that its atlas gives it, and has its natural size where none is given. */
export class Image extends Box {
  #skin = '';
  /** What is seen: the picture before stays until the next one has come, and has to be kept for so long. */
  #shown = '';
  #texture: Texture | undefined;
  #sprite: Sprite | NineSliceSprite | undefined;

  constructor(options: ImageOptions = {}) {
    super(options);
    this.skin = options.skin ?? '';
  }

  /** The picture's full path; an empty one clears it. */
  get skin(): string {
    return this.#skin;
  }
  set skin(skin: string) {
    // Players name their portraits themselves, and an atlas would put its pictures in place of the game's.
    const path = skin && textures.isPicture(skin) ? engineHooks.path(skin) : '';
    if (path === this.#skin) return;
    if (this.#skin !== this.#shown) textures.release(this.#skin);
    this.#skin = path;
    if (path === this.#shown) return;
    const loading = path ? textures.hold(path) : undefined;
    if (!loading) this.#show();
    else loading.then(() => this.#showLater(path));
  }

  override destroy(): void {
    if (this.destroyed) return;
    for (const path of new Set([this.#skin, this.#shown])) textures.release(path);
    super.destroy();
  }

  protected override arrange(): void {
    this.#sprite?.setSize(this.width, this.height);
  }

  protected override recolor(): void {
    this.#draw();
  }

  #showLater(path: string): void {
    if (this.#skin === path && !this.destroyed) this.#show();
  }

  #show(): void {
    if (this.#shown !== this.#skin) textures.release(this.#shown);
    this.#shown = this.#skin;
    this.#texture = textures.texture(this.#skin);
    if (this.#skin && !this.#texture) {
      const path = this.#skin;
      engineHooks.report(new Error(`${pathOf(this)} shows nothing: there is no picture "${path}".`));
      textures.whenLate(path, () => this.#showLater(path));
    }
    this.setNaturalSize(this.#texture?.width ?? 0, this.#texture?.height ?? 0);
    this.#draw();
  }

  #draw(): void {
    const { renderer } = stage;
    const texture = this.#texture && this.gray && renderer ? grayOf(this.#texture, renderer) : this.#texture;
    const isStretched = texture?.defaultBorders !== undefined;
    if (this.#sprite && (!texture || isStretched !== this.#sprite instanceof NineSliceSprite)) {
      this.#sprite.destroy();
      this.#sprite = undefined;
    }
    if (!texture) return;
    if (this.#sprite) {
      this.#sprite.texture = texture;
      // It would keep the borders of the picture before.
      if (this.#sprite instanceof NineSliceSprite && texture.defaultBorders) {
        const { left, top, right, bottom } = texture.defaultBorders;
        Object.assign(this.#sprite, { leftWidth: left, topHeight: top, rightWidth: right, bottomHeight: bottom });
      }
    } else {
      this.#sprite = isStretched ? new NineSliceSprite({ texture }) : new Sprite({ texture });
      this.#sprite.eventMode = 'none';
      this.#sprite.anchor.set(0);
      this.addChildAt(this.#sprite, 0);
    }
    this.arrange();
  }
}

export const image = <C extends Children = Record<never, never>>(
  options: ImageOptions,
  children?: C,
): Blueprint<With<Image, C>> => blueprint(() => new Image(options), children);
