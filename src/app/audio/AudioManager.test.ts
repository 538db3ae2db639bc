import { beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { clock, sound, textures } from '#engine';
import { resetEngine } from '#engine/testing';
import { AudioManager } from './AudioManager';

const playMusic = vi.spyOn(sound, 'playMusic');
const play = vi.spyOn(sound, 'play');

beforeEach(() => {
  resetEngine();
  clock.tick(60_000);
  Singleton.resetAll();
  vi.clearAllMocks();
  playMusic.mockImplementation(() => {});
  play.mockImplementation(() => ({ stop() {} }));
});

const blur = () => EventCenter.event(EventName.Blur);
const focus = () => EventCenter.event(EventName.Focus);

test('the music that already plays is not started again', () => {
  AudioManager.getInstance().playMusic('room\\one.mp3');
  AudioManager.getInstance().playMusic('room\\one.mp3');
  expect(playMusic.mock.calls).toEqual([['music/room/one.mp3']]);
});

test('the game is silent while it is out of sight, and plays on when it comes back, however quickly', () => {
  const audio = AudioManager.getInstance();
  audio.playMusic('one.mp3');
  for (let i = 0; i < 2; i++) {
    blur();
    blur();
    expect(audio.playSound('coin.mp3')).toBeNull();
    clock.tick(20);
    focus();
    expect(audio.playSound('coin.mp3')).not.toBeNull();
    clock.tick(20);
  }
  expect(playMusic).toHaveBeenCalledTimes(3);
});

test('what is asked for twice in a frame is heard once', () => {
  const audio = AudioManager.getInstance();
  for (const file of ['coin.mp3', 'coin.mp3', 'page.mp3']) audio.playSound(file);
  clock.tick(20);
  audio.playSound('coin.mp3');
  expect(play.mock.calls.map(([path]) => path)).toEqual(['music/coin.mp3', 'music/page.mp3', 'music/coin.mp3']);
});

test('the switch silences everything and is kept', () => {
  const audio = AudioManager.getInstance();
  audio.playMusic('one.mp3');
  audio.settingCloseSound();
  expect(sound.muted).toBe(true);
  blur();
  clock.tick(200);
  focus();
  expect(playMusic).toHaveBeenCalledTimes(1);
  audio.settingOpenSound();
  expect(sound.muted).toBe(false);
  expect(playMusic).toHaveBeenCalledTimes(2);
});

test('sound that is switched on after a look elsewhere is heard at once', () => {
  const audio = AudioManager.getInstance();
  audio.settingCloseSound();
  audio.playMusic('one.mp3');
  expect(audio.playSound('coin.mp3')).toBeNull();
  blur();
  clock.tick(200);
  focus();
  expect(playMusic).not.toHaveBeenCalled();
  audio.settingOpenSound();
  expect(playMusic).toHaveBeenCalledExactlyOnceWith('music/one.mp3');
  expect([sound.muted, sound.musicMuted]).toEqual([false, false]);
});

test('music waits for what the player is to see next, and doesn’t begin when it is no longer wanted', () => {
  const isLoading = vi.spyOn(textures, 'isLoading', 'get').mockReturnValue(true);
  const audio = AudioManager.getInstance();
  audio.playMusic('one.mp3');
  clock.tick(10_000);
  expect(playMusic).not.toHaveBeenCalled();
  audio.playMusic('two.mp3');
  isLoading.mockRestore();
  clock.tick(200);
  expect(playMusic.mock.calls).toEqual([['music/two.mp3']]);
});
