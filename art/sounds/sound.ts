import { addHall } from './synth/hall';
import { folded, Mix } from './synth/Mix';
import { master } from './synth/master';
import type { Song } from './synth/Song';

/** A file of the folder "music", made when it is asked for. */
export interface SoundFile {
  name: string;
  /** Goes round and round without a gap. It lasts whole seconds. */
  isLoop: boolean;
  /** One channel, or left and right. */
  render(): readonly Float32Array[];
}

/** All music is as loud as this, in LUFS. The game plays it at half the volume. */
export const MUSIC_LOUDNESS = -19;
const EFFECT_LOUDNESS = -20;

export function music(name: string, compose: () => Song): SoundFile {
  return {
    name,
    isLoop: true,
    render() {
      const channels = compose().finish();
      master(channels, MUSIC_LOUDNESS);
      return channels;
    },
  };
}

interface EffectOptions {
  seconds: number;
  /** How much louder than other effects it is, in decibels. */
  louder?: number;
  /** Seconds that the room rings; 0 for none. */
  hall?: number;
  isLoop?: boolean;
}

/** A short sound for one thing that happens. `play` puts its parts where they belong. */
export function effect(name: string, options: EffectOptions, play: (mix: Mix) => void): SoundFile {
  const { seconds, louder = 0, hall = 0.7, isLoop = false } = options;
  return {
    name,
    isLoop,
    render() {
      const mix = new Mix(isLoop ? 2 * seconds : seconds);
      play(mix);
      if (hall) addHall(mix, hall);
      const whole = mix.left.map((left, i) => (left + mix.right[i]) / 2);
      const sound = isLoop ? folded(whole, whole.length / 2) : whole;
      master([sound], EFFECT_LOUDNESS + louder);
      return [sound];
    },
  };
}
