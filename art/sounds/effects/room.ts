import { effect } from '../sound';
import { kalimba, marimba, woodblock } from '../synth/instruments';
import { phrase } from '../synth/phrase';

export default [
  /** A father with a hammer, and a pause to look at the plan. */
  effect('jianzaozhong.mp3', { seconds: 1.3, hall: 0.5 }, (mix) => {
    phrase(mix, woodblock, 'c5 . c5 e5 . . g4 . c5', { pace: 0.125, gain: 0.7 });
  }),

  /** Two last knocks, and it stands. */
  effect('jianzaowan.mp3', { seconds: 1.5, hall: 0.9 }, (mix) => {
    phrase(mix, woodblock, 'g4 c5', { pace: 0.11, gain: 0.5 });
    phrase(mix, marimba, 'c5+e5 c5+e5+g5', { at: 0.24, pace: 0.14, gain: 0.45, echo: 0.3 });
    phrase(mix, kalimba, 'c6', { at: 0.38, pace: 0.1, gain: 0.4, echo: 0.4 });
  }),
];
