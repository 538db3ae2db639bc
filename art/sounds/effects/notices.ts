/*
 * Plays short tunes that call for attention, mostly one instrument each, so that they can be told
 * apart by timbre as well as by melody.
 */
import { effect } from '../sound';
import { glockenspiel, kalimba, marimba, musicBox } from '../synth/instruments';
import { phrase } from '../synth/phrase';

export default [
  /** Somebody is at the door. */
  effect('attention.mp3', { seconds: 1.3, hall: 0.9 }, (mix) => {
    phrase(mix, marimba, 'e5 c5', { pace: 0.24, gain: 0.5, echo: 0.3 });
    // Same pace and start as the marimba, an octave higher, so both sound as one bell.
    phrase(mix, glockenspiel, 'e6 c6', { pace: 0.24, gain: 0.25, echo: 0.4 });
  }),

  /** The sun is out. */
  effect('tips1.mp3', { seconds: 2, hall: 1.1 }, (mix) => {
    phrase(mix, kalimba, 'c5 e5 g5 . a5 . g5', { pace: 0.14, gain: 0.5, echo: 0.35 });
  }),

  /** The books are waiting. */
  effect('tips2.mp3', { seconds: 2, hall: 1.1 }, (mix) => {
    phrase(mix, musicBox, 'g5 . e5 f5 g5 . c6', { pace: 0.14, gain: 0.5, echo: 0.35 });
  }),

  effect('tips3.mp3', { seconds: 2, hall: 1.1 }, (mix) => {
    phrase(mix, marimba, 'a4 c5 . a4 c5 . f5', { pace: 0.14, gain: 0.5, echo: 0.35 });
  }),
];
