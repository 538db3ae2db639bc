import { SAMPLE_RATE } from './Mix';
import { randomFrom } from './random';

/** Higher parts of a tone make it sharp; nothing here needs them. */
const HIGHEST_HZ = 9000;

/** One of the pure tones that make up the sound of a struck or plucked thing. */
export interface Overtone {
  /** Times the pitch. */
  ratio: number;
  gain: number;
  /** Seconds until it can't be heard any more. */
  ring: number;
}

/** Tones that begin together and die away, each at its own pace; `attack` in seconds rounds the blow off. */
export function ringing(hz: number, overtones: readonly Overtone[], attack = 0.002): Float32Array {
  const audible = overtones.filter(({ ratio }) => hz * ratio < HIGHEST_HZ);
  const longest = Math.max(0.05, ...audible.map(({ ring }) => ring));
  const sound = new Float32Array(Math.ceil(longest * SAMPLE_RATE));
  for (const { ratio, gain, ring } of audible) {
    // A damped swing needs only its last two places to find the next one.
    const turn = (2 * Math.PI * hz * ratio) / SAMPLE_RATE;
    const decay = 10 ** (-3 / (ring * SAMPLE_RATE));
    const next = 2 * decay * Math.cos(turn);
    const loss = decay * decay;
    let last = 0;
    let now = gain * Math.sin(turn) * decay;
    const length = Math.min(sound.length, Math.ceil(ring * SAMPLE_RATE));
    for (let i = 0; i < length; i++) {
      sound[i] += now;
      const after = next * now - loss * last;
      last = now;
      now = after;
    }
  }
  fadeIn(sound, attack);
  fadeOut(sound, 0.02);
  return sound;
}

/** A tone that is held, with the strengths of its harmonics. */
export function held(
  hz: number,
  seconds: number,
  harmonics: readonly number[],
  { attack = 0.1, release = 0.2, vibrato = 0, vibratoHz = 5 } = {},
): Float32Array {
  const sound = new Float32Array(Math.ceil((seconds + release) * SAMPLE_RATE));
  let phase = 0;
  for (let i = 0; i < sound.length; i++) {
    const at = i / SAMPLE_RATE;
    // A player first finds the note, then begins to swing.
    const swing = vibrato * Math.min(1, at / 0.6) * Math.sin(2 * Math.PI * vibratoHz * at);
    phase += (2 * Math.PI * hz * (1 + swing)) / SAMPLE_RATE;
    for (let k = 0; k < harmonics.length; k++) {
      if (hz * (k + 1) < HIGHEST_HZ) sound[i] += harmonics[k] * Math.sin(phase * (k + 1));
    }
  }
  fadeIn(sound, attack);
  fadeOut(sound, release);
  return sound;
}

/** A tone that slides from one pitch to another and dies away. */
export function sliding(fromHz: number, toHz: number, seconds: number, slideSeconds = seconds): Float32Array {
  const sound = new Float32Array(Math.ceil(seconds * SAMPLE_RATE));
  let phase = 0;
  for (let i = 0; i < sound.length; i++) {
    const at = i / SAMPLE_RATE;
    const hz = fromHz * (toHz / fromHz) ** Math.min(1, at / slideSeconds);
    phase += (2 * Math.PI * hz) / SAMPLE_RATE;
    sound[i] = Math.sin(phase) * 10 ** ((-2.5 * at) / seconds);
  }
  fadeIn(sound, 0.004);
  fadeOut(sound, Math.min(0.03, seconds / 4));
  return sound;
}

/** Air, paper, sand: noise around a pitch that may move. The wider, the less of a pitch it has. */
export function breath(fromHz: number, toHz: number, seconds: number, { width = 0.8, attack = 0.3, seed = 1 } = {}) {
  const random = randomFrom(seed);
  const sound = new Float32Array(Math.ceil(seconds * SAMPLE_RATE));
  let low = 0;
  let band = 0;
  let soft = 0;
  for (let i = 0; i < sound.length; i++) {
    const hz = fromHz * (toHz / fromHz) ** (i / sound.length);
    const pace = 2 * Math.sin((Math.PI * Math.min(hz, SAMPLE_RATE / 7)) / SAMPLE_RATE);
    low += pace * band;
    band += pace * (random() * 2 - 1 - low - width * band);
    // Noise has far more highs than anything else in a room: they are taken back twice.
    soft += (band * width - soft) * Math.min(1, pace);
    sound[i] = soft;
  }
  fadeIn(sound, seconds * attack);
  fadeOut(sound, seconds * (1 - attack));
  return sound;
}

export function fadeIn(sound: Float32Array, seconds: number): void {
  const length = Math.min(sound.length, Math.round(seconds * SAMPLE_RATE));
  for (let i = 0; i < length; i++) sound[i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / length);
}

export function fadeOut(sound: Float32Array, seconds: number): void {
  const length = Math.min(sound.length, Math.round(seconds * SAMPLE_RATE));
  for (let i = 0; i < length; i++) sound[sound.length - 1 - i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / length);
}

/** Cuts a ringing tone short, as a damper does. */
export function damped(sound: Float32Array, seconds: number, release = 0.25): Float32Array {
  const end = Math.round((seconds + release) * SAMPLE_RATE);
  if (end >= sound.length) return sound;
  const short = sound.slice(0, end);
  fadeOut(short, release);
  return short;
}

/** Several sounds as one. */
export function together(...parts: readonly (readonly [sound: Float32Array, gain: number])[]): Float32Array {
  const sum = new Float32Array(Math.max(...parts.map(([sound]) => sound.length)));
  for (const [sound, gain] of parts) for (let i = 0; i < sound.length; i++) sum[i] += sound[i] * gain;
  return sum;
}
