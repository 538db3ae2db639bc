import type { At } from './Box';
import { type Cancel, clock } from './Clock';
import { guard } from './engineHooks';
import { Image } from './Image';
import type { Blueprint } from './layout';
import { textures } from './textures';

export interface FrameAnimationOptions extends At {
  skins?: readonly string[];
  fps?: number;
  loop?: boolean;
  /** Starts by itself. */
  auto?: boolean;
}

/** Shows pictures one after the other. */
export class FrameAnimation extends Image {
  fps: number;
  #skins: readonly string[] = [];
  readonly #loops: boolean;
  readonly #listeners = new Set<() => void>();
  #cancel: Cancel | undefined;

  constructor(options: FrameAnimationOptions = {}) {
    super(options);
    this.fps = options.fps ?? 24;
    this.#loops = options.loop ?? false;
    this.skins = options.skins ?? [];
    if (options.auto) this.play();
  }

  get skins(): readonly string[] {
    return this.#skins;
  }
  /** All of them stay loaded, so that none is missing when its turn comes. */
  set skins(skins: readonly string[]) {
    const old = this.#skins;
    this.#skins = skins;
    for (const skin of skins) textures.hold(skin);
    textures.release(old);
    this.skin = skins[0] ?? '';
  }

  get isPlaying(): boolean {
    return this.#cancel !== undefined;
  }

  /** Starts from the first picture. */
  play(loop = this.#loops): void {
    this.#cancel?.();
    const start = clock.now;
    this.skin = this.#skins[0] ?? '';
    this.#cancel = clock.everyFrame(() => {
      const frame = Math.floor(((clock.now - start) / 1000) * this.fps);
      if (loop || frame < this.#skins.length) this.skin = this.#skins[frame % this.#skins.length] ?? '';
      else this.#end();
    }, this);
  }

  /** Stands still. */
  stop(): void {
    this.#cancel?.();
    this.#cancel = undefined;
  }

  /** Hears the end of a single play. */
  onEnd(fn: () => void): Cancel {
    this.#listeners.add(fn);
    return () => this.#listeners.delete(fn);
  }

  override destroy(): void {
    if (this.destroyed) return;
    textures.release(this.#skins);
    super.destroy();
  }

  #end(): void {
    this.stop();
    for (const fn of [...this.#listeners]) guard(fn);
  }
}

export const frames = (options: FrameAnimationOptions): Blueprint<FrameAnimation> => ({
  make: () => new FrameAnimation(options),
});
