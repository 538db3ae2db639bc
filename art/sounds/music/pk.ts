import { music } from '../sound';
import { bass, kalimba, marimba, shaker, softDrum, woodblock } from '../synth/instruments';
import { Song } from '../synth/Song';

/** A match between two children who will eat noodles together afterwards. */
export default music('pk.mp3', () =>
  new Song({
    tonic: 57,
    isMinor: true,
    beatsPerMinute: 120,
    beatsPerBar: 4,
    hall: 1,
    seed: 9,
    chords: '1 1 6 7 1 1 4 5#  1 1 6 7 1 1 4 5#  6 7 1 1 6 7 5# 5#  1 1 6 7 1 1 5# 1',
  })
    .accompany(bass, '0 . 0 . 0 . 3 0', { step: 0.5, floor: 36, gain: 0.174, echo: 0.05 })
    .accompany(marimba, '1 . 2 3 . 2 3 .', { step: 0.5, floor: 52, gain: 0.093, pan: -0.35, echo: 0.15 })
    .beat(softDrum, 'x . . x . . x .', { step: 0.5, bars: 32, gain: 0.28, echo: 0.08 })
    .beat(shaker, 'o x o x', { step: 0.5, bar: 9, bars: 24, gain: 0.1, pan: 0.35, echo: 0.1 })
    .beat(woodblock, '. . x . . . x o', { step: 0.5, bars: 32, gain: 0.06, pan: 0.45 })
    .play(
      marimba,
      `1' . 1' 7 1' . 5 . | 3' . 2' . 1' . 5 . | 6 . 1' . 3' . 1' . | 2' . 7 . 4 . 7 .
       1' . 1' 7 1' . 5 . | 3' . 4' . 5' . 3' . | 4' . 1' . 6 . 4 .  | 5 . #7 . 2' . . .`,
      { step: 0.5, octave: 1, gain: 0.36, pan: 0.1, echo: 0.2 },
    )
    .play(
      kalimba,
      `5 . 3 . 1' . 1' 7 | 1' . 5 . 3 . 5 . | 6 . 6 5 6 . 3' . | 4' . 2' . 7 . 2' .
       1' 3' . 1' 5 . 3 .  | 5' . 3' . 1' . 3' . | 6 1' . 4' 1' . 6 . | 5 . 2' . #7 . . .`,
      { bar: 9, step: 0.5, octave: 1, gain: 0.34, pan: 0.1, echo: 0.25 },
    )
    .play(
      marimba,
      `3' - - - 1' - 6 - | 2' - - - 7 - 4 - | 3' - 2' - 1' - 7 - | 1' - - - . . . .
       3' . . 4' 3' . 1' . | 4' . . 5' 4' . 2' . | 5' . 4' . 2' . #7 . | 5 . 5 . 5 . . .`,
      { bar: 17, step: 0.5, octave: 1, gain: 0.34, pan: 0.1, echo: 0.25 },
    )
    .play(
      kalimba,
      `1' . 1' 7 1' . 3' . | 5' . 3' . 1' . 5 . | 6 1' 3' . 1' . 6 . | 7 2' 4' . 2' . 7 .
       1' . 1' 7 1' . 5 .   | 3' . 1' . 5 . 3 .   | 2' . #7 . 5 . 2 .   | 1 . . . 1' . . .`,
      { bar: 25, step: 0.5, octave: 1, gain: 0.34, pan: 0.1, echo: 0.25 },
    ),
);
