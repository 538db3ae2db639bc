import { engineHooks, type PlayingSound, type SoundOptions, type Speaker } from '#engine';

/** One sound at a time, played by the host. */
export interface HostAudio {
  src: string;
  loop: boolean;
  volume: number;
  play(): void;
  stop(): void;
  onEnded(fn: () => void): void;
  offEnded(fn: () => void): void;
}

/** Plays a file in place of the one before, once it has come. */
class Channel {
  path = '';
  private end = () => {};

  constructor(
    private readonly audio: HostAudio,
    private readonly download: (path: string) => Promise<string>,
  ) {}

  async play(path: string, { loop = false, volume = 1, onEnd }: SoundOptions): Promise<void> {
    const { audio } = this;
    this.stop();
    this.path = path;
    const end = () => {
      this.stop();
      onEnd?.();
    };
    this.end = end;
    const file = await this.download(path);
    // Meanwhile something else may have been wanted, or silence.
    if (this.end !== end) return;
    audio.onEnded(end);
    Object.assign(audio, { src: file, loop, volume });
    audio.play();
  }

  stop(): void {
    this.audio.offEnded(this.end);
    this.audio.stop();
    this.end = () => {};
    this.path = '';
  }
}

/** For a host that plays sounds itself, from files on the device: one piece of music and one effect at a time. */
export class HostSpeaker implements Speaker {
  musicVolume = 1;
  muted = false;
  /** Until the host has shown the game. */
  musicMuted = true;
  private readonly music: Channel;
  private readonly effect: Channel;
  private readonly files = new Map<string, Promise<string>>();

  constructor(
    createAudio: () => HostAudio,
    private readonly download: (url: string) => Promise<string>,
  ) {
    const file = (path: string) => this.file(path);
    this.music = new Channel(createAudio(), file);
    this.effect = new Channel(createAudio(), file);
  }

  playMusic(path: string): void {
    if (this.music.path === path) return;
    this.music.play(path, { loop: true, volume: this.musicVolume }).catch(notHeard);
  }

  stopMusic(): void {
    this.music.stop();
  }

  play(path: string, options: SoundOptions = {}): PlayingSound {
    this.effect.play(path, options).catch(notHeard);
    return { stop: () => this.stop(path) };
  }

  stop(path: string): void {
    if (this.effect.path === path) this.effect.stop();
  }

  stopAll(): void {
    this.effect.stop();
  }

  prepare(paths: readonly string[]): void {
    for (const path of paths) this.file(path).catch(notHeard);
  }

  release(path: string): void {
    this.files.delete(path);
  }

  /** Its place on the device. */
  private file(path: string): Promise<string> {
    let file = this.files.get(path);
    if (!file) {
      file = this.download(engineHooks.url(path));
      this.files.set(path, file);
      file.catch(() => this.files.delete(path));
    }
    return file;
  }
}

const notHeard = (error: unknown) => console.warn('A sound did not come.', error);
