import { type Channels, loudnessOf } from './loudness';

/** Up to here nothing is changed; above it, peaks are pressed together and never pass the ceiling. */
const KNEE = 0.55;
const CEILING = 0.8;

/** Brings a sound to a loudness in LUFS, in place, and keeps its peaks clear of the end of the scale. */
export function master(channels: Channels, loudness: number): void {
  const gain = 10 ** ((loudness - loudnessOf(channels)) / 20);
  const room = CEILING - KNEE;
  for (const channel of channels) {
    for (let i = 0; i < channel.length; i++) {
      const sample = channel[i] * gain;
      const over = Math.abs(sample) - KNEE;
      channel[i] = over > 0 ? Math.sign(sample) * (KNEE + room * Math.tanh(over / room)) : sample;
    }
  }
}
