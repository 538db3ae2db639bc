import { ConfigManager } from '#app/config/ConfigManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { clock, type PlayingSound, type Speaker, textures } from '#engine';

/** The player's sound switch. */
export enum SoundState {
  Close = 0,
  Open,
}

/** One change of focus can be told several times, by the page and by the host. */
const SAME_CHANGE_MS = 100;
const MUSIC_VOLUME = 0.5;

/** Plays one piece of music and the effects, keeps the sound switch, and falls silent while the game is out of sight. */
export class AudioPlayer {
  private soundState = SoundState.Open;
  /** The music that was asked for last, also while it is silent. */
  private musicUrl = '';
  private isMusicPlaying = false;
  /** When each effect was last begun. */
  private readonly begun = new Map<string, number>();
  private lastBlur = 0;
  private lastFocus = 0;

  constructor(private readonly speaker: Speaker) {
    speaker.musicVolume = MUSIC_VOLUME;
    const stored = LocalStorageManager.getInstance().getData(StorageKey.SOUND_STATE);
    if (stored !== null) this.soundState = stored === '0' ? SoundState.Close : SoundState.Open;
    speaker.muted = this.soundState === SoundState.Close;
  }

  getSoundState(): SoundState {
    return this.soundState;
  }

  setSoundState(state: SoundState): void {
    this.soundState = state;
    this.speaker.muted = state === SoundState.Close;
    LocalStorageManager.getInstance().setData(StorageKey.SOUND_STATE, String(state));
  }

  getMusicUrl(): string {
    return this.musicUrl;
  }

  playMusic(file: string): void {
    const path = soundPath(file);
    if (!file || path === this.musicUrl) return;
    this.musicUrl = path;
    this.isMusicPlaying = false;
    this.resumeMusic();
  }

  resumeMusic(): void {
    // Music that nobody will hear isn't downloaded.
    if (!this.musicUrl || this.isMusicPlaying || this.soundState === SoundState.Close) return;
    this.isMusicPlaying = true;
    this.beginWhenFree();
  }

  /** Music is large, and on a slow line it would keep the screens waiting that the player opens. */
  private readonly beginWhenFree = (): void => {
    if (!this.isMusicPlaying) return;
    const isFree = ConfigManager.getInstance().isComplete && !textures.isLoading;
    if (isFree) this.speaker.playMusic(this.musicUrl);
    else clock.nextFrame(this.beginWhenFree, this);
  };

  stopMusic(): void {
    this.musicUrl = '';
    this.isMusicPlaying = false;
    this.speaker.stopMusic();
  }

  /** Frees the music but remembers it, so that it can be resumed. */
  destroyMusic(): void {
    if (!this.musicUrl) return;
    this.isMusicPlaying = false;
    this.speaker.stopMusic();
    this.speaker.release(this.musicUrl);
  }

  playSound(file: string, loop = false, volume = 1, onEnd?: () => void, pace = 1): PlayingSound | null {
    if (!file || this.speaker.musicMuted || this.soundState === SoundState.Close) return null;
    const path = soundPath(file);
    // Two at once are only louder.
    if (this.begun.get(path) === clock.now && !loop && !onEnd) return null;
    this.begun.set(path, clock.now);
    console.log(`播放音效${path}`);
    return this.speaker.play(path, { loop, volume, onEnd, pace }) ?? null;
  }

  /** Fetches sounds that will soon be wanted. */
  prepare(files: readonly string[]): void {
    if (this.soundState === SoundState.Open) this.speaker.prepare(files.map(soundPath));
  }

  clearSound(file: string): void {
    this.begun.delete(soundPath(file));
    this.speaker.stop(soundPath(file));
  }

  clearAllSound(): void {
    this.begun.clear();
    this.speaker.stopAll();
    this.destroyMusic();
  }

  onBlur(): void {
    console.log('离开屏幕了');
    if (clock.now - this.lastBlur < SAME_CHANGE_MS) return;
    this.lastBlur = clock.now;
    this.lastFocus = 0;
    this.speaker.musicMuted = true;
    this.clearAllSound();
  }

  onFocus(): void {
    console.log('进入屏幕了');
    if (clock.now - this.lastFocus < SAME_CHANGE_MS) return;
    this.lastFocus = clock.now;
    this.lastBlur = 0;
    this.speaker.musicMuted = false;
    this.resumeMusic();
  }
}

/** Tables may write the folders of a sound with backslashes. */
function soundPath(file: string): string {
  return `music/${file.replaceAll('\\', '/')}`;
}
