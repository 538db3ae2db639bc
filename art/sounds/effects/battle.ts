/*
 * Mixes the sounds of winning, losing, being hit and playing cards. Each effect pairs a file name
 * and its settings with a function that fills the mix: phrase lays out notes at a steady pace,
 * mix.add puts a single sound at a time in seconds. Layers stay together only because their times
 * and paces are matched by hand.
 */
import { effect } from '../sound';
import { feltPiano, glockenspiel, kalimba, marimba, softDrum, strings } from '../synth/instruments';
import { phrase } from '../synth/phrase';
import { breath, ringing, sliding } from '../synth/tones';

export default [
  effect('pk_win.mp3', { seconds: 3.2, hall: 1.5 }, (mix) => {
    phrase(mix, marimba, 'g4 c5 e5 . e5+g5', { pace: 0.14, gain: 0.6, echo: 0.3 });
    phrase(mix, feltPiano, 'c4+g4 . . . c4+e4+g4', { pace: 0.14, hold: 1.5, gain: 0.4, echo: 0.3 });
    // 0.98 is seven steps of 0.14, so the answer stays on the beat of the opening.
    phrase(mix, marimba, 'f5 e5 g5+c6', { at: 0.98, pace: 0.14, gain: 0.6, echo: 0.3 });
    // Starts with the marimba's last chord, at 0.98 + 2 * 0.14 = 1.26.
    phrase(mix, glockenspiel, 'c6 e6 g6 c7', { at: 1.27, pace: 0.07, gain: 0.25, echo: 0.5 });
    phrase(mix, strings, 'c4+g4+e5', { at: 1.1, pace: 1, hold: 0.7, gain: 0.2, echo: 0.5 });
  }),

  /** Goes down, and looks up again at the end. */
  effect('pk_lose.mp3', { seconds: 2.6, louder: -1, hall: 1.4 }, (mix) => {
    phrase(mix, kalimba, 'a5 g5 e5 . c5 d5 . g5', { pace: 0.2, gain: 0.55, echo: 0.35 });
    // Has eight steps like the tune above, so its chords change under c5 and the final g5.
    phrase(mix, feltPiano, 'f4+c5 . . . d4+a4 . . e4+c5', { pace: 0.2, hold: 0.9, gain: 0.35, echo: 0.35 });
  }),

  /** A pillow, not a fist. */
  effect('hurt.mp3', { seconds: 0.35, louder: 1, hall: 0.3 }, (mix) => {
    mix.add(softDrum(0, 0), 0, { gain: 0.7 });
    mix.add(sliding(320, 130, 0.16, 0.12), 0, { gain: 0.5 });
    mix.add(breath(900, 400, 0.2, { width: 1.2, attack: 0.08 }), 0, { gain: 0.9 });
  }),

  /** A card flies over the table. */
  effect('card_fashe.mp3', { seconds: 0.45, hall: 0.4 }, (mix) => {
    mix.add(breath(500, 2400, 0.28, { width: 0.7, attack: 0.6, seed: 4 }), 0);
    phrase(mix, marimba, 'g5', { at: 0.24, pace: 0.1, gain: 0.25 });
  }),

  /** A card shows its face. */
  effect('card_fanzhuan.mp3', { seconds: 0.3, louder: -1, hall: 0.3 }, (mix) => {
    mix.add(breath(900, 1300, 0.08, { width: 0.8, attack: 0.3, seed: 8 }), 0, { gain: 0.7 });
    // Waits until the first breath of 0.08 is over, so two separate flicks are heard.
    mix.add(breath(800, 600, 0.06, { width: 0.9, attack: 0.1, seed: 9 }), 0.09, { gain: 0.9 });
    mix.add(ringing(620, [{ ratio: 1, gain: 0.2, ring: 0.07 }]), 0.09);
  }),
];
