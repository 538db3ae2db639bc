import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { PlayingSound } from '#engine';
import { AudioPlayer, SoundState } from './AudioPlayer';

export { SoundState };

/** Music and sound effects by file name, for every module. */
export class AudioManager extends Singleton {
  private readonly player = new AudioPlayer();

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

  /** Null when nothing can be heard now. */
  playSound(file: string, loop = false, volume = 1, onEnd?: () => void): PlayingSound | null {
    return this.player.playSound(file, loop, volume, onEnd);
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
