/*
 * Scores the rewards, from a quick tick to a small piece of music. Most follow one plan: a rising
 * run first, then a brighter instrument that enters on its last note or just after it.
 */
import { effect } from '../sound';
import { feltPiano, glockenspiel, kalimba, marimba, musicBox, strings } from '../synth/instruments';
import { phrase } from '../synth/phrase';
import { breath } from '../synth/tones';

export default [
  /** Something is yours now. */
  effect('chengjiu.mp3', { seconds: 1.7, hall: 1.1 }, (mix) => {
    phrase(mix, kalimba, 'g5 c6 e6', { pace: 0.09, gain: 0.6, echo: 0.3 });
    phrase(mix, musicBox, 'g5+c6+g6', { at: 0.3, pace: 0.1, gain: 0.4, echo: 0.45 });
  }),

  /** One thing on the list is done. */
  effect('finish.mp3', { seconds: 1.1, hall: 0.8 }, (mix) => {
    phrase(mix, marimba, 'c5 g5 e6', { pace: 0.1, gain: 0.6, echo: 0.3 });
    // Doubles the marimba's third note, which falls at 2 * 0.1.
    phrase(mix, glockenspiel, 'e6', { at: 0.2, pace: 0.1, gain: 0.2, echo: 0.4 });
  }),

  /** The boy's own tune, while he grows out of his clothes. */
  effect('stage_up.mp3', { seconds: 6, hall: 2.2 }, (mix) => {
    phrase(mix, strings, 'd4+a4 b3+g4 d4+f#4+a4', { pace: 1.3, hold: 1.5, gain: 0.3, echo: 0.5 });
    phrase(mix, feltPiano, 'd4 a4 d5 f#5 a5 d6', { pace: 0.2, hold: 2, gain: 0.35, echo: 0.35 });
    // Enters with the second string chord at 1.3, after the piano's last note at 1.0. Its own last
    // note falls at 1.3 + 8 * 0.3 = 3.7, right before the glockenspiel.
    phrase(mix, musicBox, 'f#5 a5 d6 . c#6 . a5 . d6', { at: 1.3, pace: 0.3, gain: 0.5, echo: 0.45 });
    phrase(mix, glockenspiel, 'd6 f#6 a6', { at: 3.75, pace: 0.09, gain: 0.2, echo: 0.6 });
  }),

  /** Pieces that become one. */
  effect('synthesis.mp3', { seconds: 1.8, hall: 1.2 }, (mix) => {
    mix.add(breath(500, 2600, 0.6, { attack: 0.8 }), 0, { gain: 0.25 });
    phrase(mix, marimba, 'c5 e5 d5 f5 e5 g5 f5 a5', { pace: 0.07, gain: 0.35 });
    // Comes when the breath of 0.6 ends and the run, whose last note starts at 0.49, is through.
    phrase(mix, musicBox, 'g5+b5+d6', { at: 0.6, pace: 0.1, gain: 0.5, echo: 0.5 });
  }),
];
