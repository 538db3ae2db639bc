import { music } from '../sound';
import { bass, glockenspiel, kalimba, marimba, ocarina, shaker } from '../synth/instruments';
import { Song } from '../synth/Song';

/** First steps on two legs: it waddles, stops, and goes on. */
export default music('room2.mp3', () =>
  new Song({
    tonic: 60,
    beatsPerMinute: 96,
    beatsPerBar: 4,
    hall: 1.4,
    seed: 2,
    chords: '1 4 1 5  1 5 6 4 1 5 4 1  4 1 5 6 2 5 1 1  1 5 6 4 1 5 4 1',
  })
    .accompany(bass, '0 . . . 3 . . .', { step: 0.5, floor: 36, gain: 0.28, echo: 0.1 })
    .accompany(marimba, '. 1+2 . 3 . 1+2 . 3', { step: 0.5, floor: 55, gain: 0.13, pan: -0.35, echo: 0.25 })
    .beat(shaker, '. . x . . . x o', { step: 0.5, bar: 5, bars: 24, gain: 0.16, pan: 0.4, echo: 0.1 })
    .play(
      kalimba,
      `3 5 . 5 1' - 5 . | 7 5 . 5 2' - 7 . | 1' 6 . 6 3' - 1' . | 6 5 4 . 6 - - .
       3 5 . 5 1' - 5 . | 7 5 . 7 2' - 4 . | 6 . 4 . 1' . 6 .   | 5 4 3 2 1 - - .`,
      { bar: 5, step: 0.5, octave: 1, gain: 0.36, pan: 0.1, echo: 0.3 },
    )
    .play(
      ocarina,
      `6 - - 1' - - 4 - | 5 - - 3 - - - . | 7 - - 2' - - 5 - | 6 - - - 1' - 7 6
       4 - - 6 - - 1' - | 7 - - 5 - - 4 - | 3 - - - - - . .  | . . . . . . . .`,
      { bar: 13, step: 0.5, octave: 1, gain: 0.17, pan: -0.1, echo: 0.4 },
    )
    .play(kalimba, ". . . . . . . . | . . . . 1' 5 3 1 | . . . . 5 . 7 . | . . . . 5 . 3 . | . . 5 6 7 1' 2' .", {
      bar: 16,
      step: 0.5,
      octave: 1,
      gain: 0.22,
      pan: 0.25,
      echo: 0.35,
    })
    .play(
      kalimba,
      `3 . 5 6 1' - 5 3 | 2 . 5 7 2' - 7 5 | 6 . 1' 2' 3' - 1' 6 | 4 . 6 . 1' - - .
       5 5 . 3 1' - 5 . | 7 7 . 5 2' - 7 . | 1' . 6 . 4 . 6 .     | 5 . 3 . 1 - - .`,
      { bar: 21, step: 0.5, octave: 1, gain: 0.34, pan: 0.1, echo: 0.3 },
    )
    .play(glockenspiel, "1' . . . | 2' . . . | 3' . . . | 1' . . . | 1' . . . | 2' . . . | 1' . 6 . | 5 . . .", {
      bar: 21,
      step: 1,
      octave: 1,
      gain: 0.08,
      pan: 0.45,
      echo: 0.5,
    }),
);
