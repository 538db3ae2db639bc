/*
 * Makes the sounds of lessons: a rising answer, a falling one and the bell. The bell is a function
 * from pitch to sound, so phrase can play it like any instrument.
 */
import { effect } from '../sound';
import { glockenspiel, marimba } from '../synth/instruments';
import { phrase } from '../synth/phrase';
import { ringing } from '../synth/tones';

/** A brass bell that somebody has polished for the first day of school. */
const bell = (hz: number) =>
  ringing(hz, [
    { ratio: 0.5, gain: 0.16, ring: 2.4 },
    { ratio: 1, gain: 0.35, ring: 2 },
    { ratio: 1.19, gain: 0.12, ring: 1.3 },
    { ratio: 1.5, gain: 0.08, ring: 1 },
    { ratio: 2, gain: 0.12, ring: 0.8 },
    { ratio: 2.66, gain: 0.04, ring: 0.4 },
  ]);

export default [
  effect('right.mp3', { seconds: 0.9, hall: 0.7 }, (mix) => {
    phrase(mix, glockenspiel, 'c6 g6', { pace: 0.11, gain: 0.5, echo: 0.35 });
    // The same two notes an octave lower, in step with the glockenspiel.
    phrase(mix, marimba, 'c5 g5', { pace: 0.11, gain: 0.4 });
  }),

  /** Not that one. It doesn't scold. */
  effect('worng.mp3', { seconds: 0.7, louder: -1, hall: 0.5 }, (mix) => {
    phrase(mix, marimba, 'e4 c4', { pace: 0.15, gain: 0.7 });
  }),

  effect('school_bell.mp3', { seconds: 3.6, hall: 1.8 }, (mix) => {
    // The last note starts at 5 * 0.42 = 2.1, which leaves it 1.5 seconds to ring.
    phrase(mix, bell, 'a5 f5 g5 c5 . f5', { pace: 0.42, gain: 0.6, echo: 0.35 });
  }),
];
