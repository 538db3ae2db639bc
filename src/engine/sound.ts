/** A playing sound. */
export interface PlayingSound {
  stop(): void;
}

export interface SoundOptions {
  loop?: boolean;
  volume?: number;
  onEnd?: () => void;
}

/** One looping piece of music and any number of effects. Silent until the first tap and while the page is hidden. */
export class SoundPlayer {
  /** Silences everything. */
  muted = false;
  /** Silences the music alone. */
  musicMuted = false;
  musicVolume = 1;

  playMusic(_path: string): void {}
  stopMusic(): void {}
  /** Undefined when nothing can be heard now. */
  play(_path: string, _options: SoundOptions = {}): PlayingSound | undefined {
    return undefined;
  }
  /** Stops every sound of that file. */
  stop(_path: string): void {}
  stopAll(): void {}
  /** Drops the decoded file. */
  release(_path: string): void {}
}

export const sound = new SoundPlayer();
