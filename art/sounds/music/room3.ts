import { music } from '../sound';
import { bass, brush, glockenspiel, guitar, marimba, woodblock } from '../synth/instruments';
import { Song } from '../synth/Song';

/** Building blocks, songs in a circle and a question every minute. */
export default music('room3.mp3', () =>
  new Song({
    tonic: 67,
    beatsPerMinute: 120,
    beatsPerBar: 4,
    hall: 1.3,
    seed: 3,
    chords: `1 6 2 5  1 6 2 5 1 6 5 1  1 6 2 5 1 6 5 1  4 4 1 1 2# 2# 5 5  1 6 2 5 1 6 5 1`,
  })
    .accompany(bass, '0 . . 3', { step: 1, floor: 38, gain: 0.195, echo: 0.1 })
    .accompany(guitar, '. 2+3+4 . 2+3+4', { step: 1, floor: 52, gain: 0.098, pan: -0.35, echo: 0.25 })
    .beat(brush, '. x . x', { step: 1, bar: 5, bars: 32, gain: 0.11, pan: 0.2, echo: 0.15 })
    .beat(woodblock, 'x . . o . . x .', { step: 0.5, bar: 21, bars: 8, gain: 0.05, pan: 0.5, swing: 0.3 })
    .play(
      marimba,
      `1' . 5 . 3 5 . 6 | 1' . 6 . 3 6 . 5 | 4 . 6 . 2' . 1' 6 | 7 . 5 . 2 . . .
       1' . 5 . 3 5 . 6 | 3' . 1' . 6 1' . 7 | 2' . 7 . 5 4 . 2 | 1 . 3 . 1' . . .`,
      { bar: 5, step: 0.5, swing: 0.3, gain: 0.4, pan: 0.1, echo: 0.25 },
    )
    .play(
      marimba,
      `5 . 3 . 1 3 . 5 | 6 . 3 . 1 3 . 6 | 6 . 4 . 2 4 . 6 | 7 6 5 . 2' . . .
       1' . 5 . 3 5 . 1' | 3' . 2' . 1' 6 . 1' | 7 . 2' . 4' 2' . 7 | 1' . 5 . 1' . . .`,
      { bar: 13, step: 0.5, swing: 0.3, gain: 0.38, pan: 0.1, echo: 0.25 },
    )
    .play(glockenspiel, "3' . . . | 1' . . . | 2' . 1' . | 7 . . . | 3' . . . | 6 . . . | 7 . 2' . | 1' . . .", {
      bar: 13,
      step: 1,
      gain: 0.11,
      pan: 0.4,
      echo: 0.5,
    })
    .play(
      glockenspiel,
      `6 - 4 - 6 - 1' - | 6 - - - . . . . | 5 - 3 - 5 - 1' - | 5 - - - . . . .
       #4 - 6 - 2' - 1' - | 6 - #4 - 2 - . . | 5 . 7 . 2' . 4' . | 2' . 7 . 5 . . .`,
      { bar: 21, step: 0.5, swing: 0.3, gain: 0.2, pan: 0.15, echo: 0.45 },
    )
    .play(
      marimba,
      `3 5 1' . 5 3 . 5 | 3 6 1' . 6 3 . 6 | 2 4 6 . 2' 1' . 6 | 5 7 2' . 7 5 . .
       3 5 1' . 5 3 . 5 | 6 1' 3' . 1' 6 . 1' | 7 . 5 . 4 . 2 . | 1 . 1 . 1' . . .`,
      { bar: 29, step: 0.5, swing: 0.3, gain: 0.38, pan: 0.1, echo: 0.25 },
    ),
);
