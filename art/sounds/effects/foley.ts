import { effect } from '../sound';
import { brush } from '../synth/instruments';
import { SAMPLE_RATE } from '../synth/Mix';
import { phrase } from '../synth/phrase';
import { breath, sliding } from '../synth/tones';

/** How much quieter than other effects it is in the room: these are heard for hours, under the music. */
const IN_THE_ROOM = -9;

/** A cat that is content: its breath, chopped by the throat. */
function purr(seconds: number): Float32Array {
  const sound = breath(170, 150, seconds, { width: 0.5, attack: 0.4, seed: 21 });
  return sound.map((sample, i) => sample * (0.5 - 0.5 * Math.cos((2 * Math.PI * 24 * i) / SAMPLE_RATE)) ** 2);
}

/** None of these has a pitch, so they fit every room's music. */
export default [
  effect('rattle.mp3', { seconds: 1.2, louder: IN_THE_ROOM, hall: 0.4 }, (mix) => {
    [0, 0.14, 0.28, 0.56, 0.7, 0.84].forEach((at, i) => {
      mix.add(breath(1050, 850, 0.1, { width: 0.6, attack: 0.2, seed: 60 + i }), at);
    });
  }),

  effect('page.mp3', { seconds: 0.6, louder: IN_THE_ROOM, hall: 0.4 }, (mix) => {
    mix.add(breath(700, 1500, 0.34, { width: 0.9, attack: 0.7, seed: 31 }), 0);
    mix.add(breath(900, 600, 0.09, { width: 0.9, attack: 0.1, seed: 32 }), 0.3, { gain: 0.8 });
  }),

  effect('pencil.mp3', { seconds: 1.5, louder: IN_THE_ROOM, hall: 0.3 }, (mix) => {
    [0, 0.13, 0.24, 0.42, 0.52, 0.76, 0.9, 1.04].forEach((at, i) => {
      mix.add(breath(1300, 1000 + 120 * (i % 3), 0.08, { width: 0.6, attack: 0.4, seed: 40 + i }), at);
    });
  }),

  effect('sweeping.mp3', { seconds: 1.7, louder: IN_THE_ROOM, hall: 0.4 }, (mix) => {
    phrase(mix, brush, 'c5 . c5', { pace: 0.2, gain: 0.2 });
    for (const at of [0, 0.75]) mix.add(breath(800, 1300, 0.55, { width: 1, attack: 0.6, seed: 50 }), at);
  }),

  effect('bubbles.mp3', { seconds: 1.3, louder: IN_THE_ROOM, hall: 0.5 }, (mix) => {
    [380, 520, 440, 610].forEach((hz, i) => {
      mix.add(sliding(hz, hz * 2.2, 0.07, 0.06), [0, 0.28, 0.5, 0.86][i], { gain: 0.6 });
    });
  }),

  effect('purr.mp3', { seconds: 3, louder: -4, hall: 0.3 }, (mix) => {
    mix.add(purr(1.5), 0);
    mix.add(purr(1.3), 1.6, { gain: 0.85 });
  }),
];
