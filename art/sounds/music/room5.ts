import { music } from '../sound';
import { bass, glockenspiel, guitar, kalimba, marimba, ocarina, softDrum } from '../synth/instruments';
import { Song } from '../synth/Song';

/** An expedition to the end of the street, with a map drawn by himself. */
export default music('room5.mp3', () =>
  new Song({
    tonic: 57,
    beatsPerMinute: 105,
    beatsPerBar: 4,
    hall: 1.8,
    seed: 5,
    chords: '6 4 1 5  6 4 1 5 6 4 5 5  4 5 3 6 2 4 5 5  6 4 1 5 6 4 5 1',
  })
    .accompany(marimba, '1 3 2 3 1 3 2 4', { step: 0.5, floor: 57, gain: 0.112, pan: -0.3, echo: 0.25 })
    .accompany(bass, '0 . . 0 . . 3 .', { step: 0.5, floor: 36, gain: 0.172, echo: 0.1 })
    .accompany(guitar, '0+2+3 - - . 3+4 - . .', { step: 0.5, bar: 13, bars: 16, floor: 50, gain: 0.066, pan: 0.3 })
    .beat(softDrum, 'x . . o x . . .', { step: 0.5, bar: 5, bars: 24, gain: 0.2, echo: 0.1 })
    .play(
      kalimba,
      `6 - 1' - 3' - 2' 1' | 1' - 6 - 4 - . . | 5 - 1' - 3' - 2' 1' | 2' - - 7 5 - . .
       6 - 1' - 3' - 5' 3' | 4' - 3' - 1' - 6 - | 2' - - 1' 7 - 2' - | 5 - - - . . . .`,
      { bar: 5, step: 0.5, octave: 1, gain: 0.32, pan: 0.1, echo: 0.35 },
    )
    .play(
      ocarina,
      `1' - - - 4 5 6 1' | 7 - - - 5 - 2' - | 7 - 5 - 3 - 5 - | 6 - - - - - . .
       4 - 6 - 2' - 1' -  | 1' - 6 - 4 - 6 - | 5 - 7 - 2' - 4' - | 5' - 2' - 7 - . .`,
      { bar: 13, step: 0.5, octave: 1, gain: 0.16, pan: -0.05, echo: 0.45 },
    )
    .play(
      kalimba,
      `3' - 1' - 6 - 1' 3' | 4' - 1' - 6 - . . | 3' - 1' - 5 - 1' 3' | 2' - 7 - 5 - 7 2'
       3' - 2' 1' 6 - 1' - | 1' - 7 6 4 - 6 -   | 7 - 5 - 2' - 7 -     | 1' - - - . . . .`,
      { bar: 21, step: 0.5, octave: 1, gain: 0.3, pan: 0.1, echo: 0.35 },
    )
    .play(glockenspiel, "6 . . . | 4 . . . | 5 . . . | 2' . . . | 6 . . . | 4 . . . | 5 . 7 . | 1' . . .", {
      bar: 21,
      step: 1,
      octave: 1,
      gain: 0.1,
      pan: 0.45,
      echo: 0.5,
    }),
);
