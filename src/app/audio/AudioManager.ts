import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { type PlayingSound, type Speaker, sound } from '#engine';
import { AudioPlayer, SoundState } from './AudioPlayer';
import { SoundName } from './SoundName';

export { SoundState };

/** Heard so often, and so soon after a tap, that they must be there before. */
const COMMON = [
  ...[SoundName.SCALE_BUTTON, SoundName.BTN_DISPLAY, SoundName.Coin, SoundName.GET_CARD, SoundName.BUILDED],
  ...[SoundName.SWEEP, SoundName.COUNT, SoundName.HEART],
];

/** Music and sound effects by file name, for every module. */
export class AudioManager extends Singleton {
  /** A host with one of its own puts it here before the first sound. */
  static speaker: Speaker = sound;
  private readonly player = new AudioPlayer(AudioManager.speaker);

  constructor() {
    super();
    EventCenter.getInstance().on(EventName.Focus, this.player, this.player.onFocus);
    EventCenter.getInstance().on(EventName.Blur, this.player, this.player.onBlur);
  }

  /** Loops the file; the music that is already playing goes on. */
  playMusic(file: string): void {
    this.player.playMusic(file);
  }
  resumeMusic(): void {
    this.player.resumeMusic();
  }
  stopMusic(): void {
    this.player.stopMusic();
  }
  destroyMusic(): void {
    this.player.destroyMusic();
  }
  getMusicUrl(): string {
    return this.player.getMusicUrl();
  }

  /** Fetches what is heard everywhere. */
  prepareCommon(): void {
    this.player.prepare(COMMON);
  }

  /** Fetches what a screen will soon want: a sound that comes late isn't played. */
  prepare(files: readonly string[]): void {
    this.player.prepare(files);
  }

  /** Null when nothing can be heard now. At a `pace` of 2 the sound is twice as fast and an octave higher. */
  playSound(file: string, loop = false, volume = 1, onEnd?: () => void, pace = 1): PlayingSound | null {
    return this.player.playSound(file, loop, volume, onEnd, pace);
  }
  clearSound(file: string): void {
    this.player.clearSound(file);
  }
  clearAllSound(): void {
    this.player.clearAllSound();
  }

  getSoundState(): SoundState {
    return this.player.getSoundState();
  }

  settingOpenSound(): void {
    if (this.getSoundState() === SoundState.Open) return;
    this.player.setSoundState(SoundState.Open);
    this.player.resumeMusic();
    EventCenter.event(EventName.SoundStateChange);
  }

  settingCloseSound(): void {
    if (this.getSoundState() === SoundState.Close) return;
    this.player.clearAllSound();
    this.player.setSoundState(SoundState.Close);
    EventCenter.event(EventName.SoundStateChange);
  }
}
