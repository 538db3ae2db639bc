import type { At } from './Box';
import type { Cancel } from './Clock';
import { Image } from './Image';
import type { Blueprint } from './layout';

export interface FrameAnimationOptions extends At {
  skins: readonly string[];
  fps: number;
  loop?: boolean;
  /** Starts by itself. */
  auto?: boolean;
}

/** Shows pictures one after the other. */
export class FrameAnimation extends Image {
  constructor(readonly frameOptions: FrameAnimationOptions) {
    super(frameOptions);
  }

  get isPlaying(): boolean {
    return false;
  }

  play(_loop = this.frameOptions.loop ?? false): void {}

  stop(_frame?: number): void {}

  onEnd(_fn: () => void): Cancel {
    return () => {};
  }
}

export const frames = (options: FrameAnimationOptions): Blueprint<FrameAnimation> => ({
  make: () => new FrameAnimation(options),
});
