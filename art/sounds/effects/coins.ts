/*
 * Builds two money sounds: a spill of single clinks, each placed by hand, and a rising run of
 * notes.
 */
import { effect } from '../sound';
import { glockenspiel, musicBox } from '../synth/instruments';
import { phrase } from '../synth/phrase';
import { ringing } from '../synth/tones';

/** A small coin that falls on others. */
const clink = (hz: number) =>
  ringing(hz, [
    { ratio: 1, gain: 0.4, ring: 0.28 },
    { ratio: 1.52, gain: 0.2, ring: 0.16 },
    { ratio: 2.4, gain: 0.08, ring: 0.07 },
  ]);

export default [
  effect('coin.mp3', { seconds: 0.65, louder: -3, hall: 0.4 }, (mix) => {
    // Pitch, time and gain are matched by index, so another coin needs an entry in all three
    // lists.
    [1568, 1865, 1661, 2093, 1760].forEach((hz, i) => {
      mix.add(clink(hz), [0, 0.055, 0.1, 0.17, 0.26][i], { gain: [1, 0.7, 0.8, 0.6, 0.4][i], echo: 0.2 });
    });
  }),

  /** Everything is loaded: the door opens. */
  effect('flyMoney.mp3', { seconds: 1.8, hall: 1.2 }, (mix) => {
    phrase(mix, musicBox, 'd5 f#5 a5 d6 f#6', { pace: 0.075, gain: 0.5, echo: 0.35 });
    // Follows as the sixth step: 5 * 0.075 = 0.375.
    phrase(mix, glockenspiel, 'a6', { at: 0.38, pace: 0.1, gain: 0.25, echo: 0.5 });
  }),
];
