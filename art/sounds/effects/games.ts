import { effect } from '../sound';
import { glockenspiel, kalimba, marimba, musicBox, shaker, softDrum, woodblock } from '../synth/instruments';
import type { Mix } from '../synth/Mix';
import { hzOf, phrase } from '../synth/phrase';
import { breath, sliding } from '../synth/tones';

/** Ticks of a wheel that speeds up and slows down: half a circle's curve there, half a circle's curve back. */
function wheel(mix: Mix, seconds: number, ticks: number): void {
  for (let i = 0; i < ticks; i++) {
    const way = i / ticks;
    const time = way < 0.5 ? Math.sqrt(1 - (1 - 2 * way) ** 2) / 2 : 1 - Math.sqrt(1 - (2 * way - 1) ** 2) / 2;
    mix.add(woodblock(hzOf(i % 8 ? 'g5' : 'c6'), 0), time * seconds, { gain: i % 8 ? 0.4 : 0.55, echo: 0.15 });
  }
}

export default [
  /** Counts with the pictures: three, two, one, go. */
  effect('game_start.mp3', { seconds: 5.2, hall: 0.9 }, (mix) => {
    phrase(mix, shaker, 'c5 c5 c5 c5 c5 c5', { at: 0.2, pace: 0.17, gain: 0.18 });
    phrase(mix, marimba, 'c5 c5 c5', { at: 1.25, pace: 0.833, gain: 0.6, echo: 0.3 });
    phrase(mix, kalimba, 'c5+g5 e5+c6', { at: 3.75, pace: 0.12, gain: 0.5, echo: 0.35 });
    phrase(mix, glockenspiel, 'g6', { at: 3.87, pace: 0.1, gain: 0.25, echo: 0.5 });
  }),

  effect('game_end.mp3', { seconds: 2.6, hall: 1.3 }, (mix) => {
    phrase(mix, marimba, 'c6 g5 e5 g5 . c5+e5+c6', { pace: 0.15, gain: 0.55, echo: 0.3 });
    phrase(mix, glockenspiel, 'e6 g6 c7', { at: 0.78, pace: 0.08, gain: 0.22, echo: 0.5 });
  }),

  /** Two tiles that found each other. */
  effect('clear.mp3', { seconds: 0.7, louder: -1, hall: 0.6 }, (mix) => {
    mix.add(sliding(520, 900, 0.09, 0.07), 0, { gain: 0.4 });
    phrase(mix, musicBox, 'e6 g6', { at: 0.05, pace: 0.07, gain: 0.5, echo: 0.35 });
  }),

  /** A bag of flour falls off the table. */
  effect('boom.mp3', { seconds: 0.9, louder: 1, hall: 0.7 }, (mix) => {
    mix.add(softDrum(0, 0), 0, { gain: 1 });
    mix.add(sliding(170, 58, 0.5, 0.3), 0, { gain: 0.7 });
    mix.add(breath(1100, 260, 0.6, { width: 1.4, attack: 0.04, seed: 6 }), 0, { gain: 1.1 });
  }),

  /** As long as the light runs around the wheel. */
  effect('turntable.mp3', { seconds: 3.4, louder: -2, hall: 0.7 }, (mix) => {
    wheel(mix, 2.55, 64);
    phrase(mix, kalimba, 'g5 c6', { at: 2.56, pace: 0.09, gain: 0.45, echo: 0.35 });
  }),
  effect('weekend_turntable.mp3', { seconds: 3.4, louder: -2, hall: 0.7 }, (mix) => {
    wheel(mix, 2.55, 48);
    phrase(mix, musicBox, 'a5 d6', { at: 2.56, pace: 0.09, gain: 0.45, echo: 0.35 });
  }),

  /** Runs on as long as the button is held. */
  effect('speedup.mp3', { seconds: 1, louder: -3, hall: 0.5, isLoop: true }, (mix) => {
    phrase(mix, marimba, 'c5 e5 g5 c6 d5 f5 a5 d6', { pace: 0.125, gain: 0.4 });
    phrase(mix, shaker, 'c5 c5 c5 c5 c5 c5 c5 c5', { pace: 0.125, gain: 0.1 });
  }),
];
