import { effect } from '../sound';
import { marimba } from '../synth/instruments';
import { phrase } from '../synth/phrase';
import { ringing, sliding } from '../synth/tones';

export default [
  /** A fingertip on wood. It is heard more often than anything else, so it is the quietest. */
  effect('button.mp3', { seconds: 0.16, louder: -5, hall: 0 }, (mix) => {
    phrase(mix, marimba, 'e5', { pace: 0.1, gain: 0.5 });
    mix.add(ringing(330, [{ ratio: 1, gain: 0.5, ring: 0.07 }]), 0);
  }),

  /** A bubble that comes up. */
  effect('btn_display.mp3', { seconds: 0.35, louder: -2, hall: 0.4 }, (mix) => {
    mix.add(sliding(300, 720, 0.13, 0.09), 0, { gain: 0.6 });
    phrase(mix, marimba, 'g5', { at: 0.07, pace: 0.1, gain: 0.35 });
  }),
];
