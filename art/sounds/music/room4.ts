import { music } from '../sound';
import { bass, feltPiano, guitar, ocarina, shaker, strings } from '../synth/instruments';
import { Song } from '../synth/Song';

/** Whistling on the way to school, with one shoelace open. */
export default music('room4.mp3', () =>
  new Song({
    tonic: 62,
    beatsPerMinute: 90,
    beatsPerBar: 4,
    hall: 1.7,
    seed: 4,
    chords: '1 5 6 3 4 1 4 5  6 3 4 1 2 5 1 1  1 5 6 3 4 1 5 1',
  })
    .accompany(guitar, '0 2 3 4 3 2 3 4', { step: 0.5, rings: true, floor: 50, gain: 0.173, pan: -0.25, echo: 0.25 })
    .accompany(bass, '0 . 0 .', { step: 1, floor: 38, gain: 0.144, echo: 0.1 })
    .accompany(strings, '1+2+3 - - -', { step: 1, bar: 9, bars: 16, floor: 57, gain: 0.043, echo: 0.5 })
    .beat(shaker, 'o . x . o . x o', { step: 0.5, bar: 9, bars: 16, gain: 0.1, pan: 0.4, echo: 0.1 })
    .play(
      ocarina,
      `3 - - 2 3 - 5 - | 2 - - 1 2 - 5, - | 1 - - 7, 1 - 3 - | 7, - - - 5, - - .
       6, - 1 - 4 - 6 - | 5 - - 3 1 - - . | 4 - - 3 4 - 6 -   | 5 - - - - . . .`,
      { step: 0.5, octave: 1, gain: 0.2, pan: 0.1, echo: 0.4 },
    )
    .play(
      feltPiano,
      `1' - - 7 6 - - - | 7 - - 6 5 - 3 - | 4 - 6 - 1' - 6 - | 5 - - - 3 - - -
       4 - - 3 2 - 4 -  | 5 - - 4 5 - 7 - | 1' - - - 5 - - - | 3 - - - - - . .`,
      { bar: 9, step: 0.5, octave: 1, gain: 0.3, pan: 0.15, echo: 0.35 },
    )
    .play(
      ocarina,
      `5 - 3 - 1' - 5 - | 7 - 5 - 2' - - 7 | 1' - 7 6 3 - 6 - | 5 - - - 7 - - .
       6 - 4 - 1' - 6 - | 5 - 3 - 1' - - . | 7 - - 6 5 - 2 -  | 1 - - - - . . .`,
      { bar: 17, step: 0.5, octave: 1, gain: 0.18, pan: 0.1, echo: 0.45 },
    ),
);
