import { music } from '../sound';
import { bass, brush, feltPiano, guitar, softDrum, strings } from '../synth/instruments';
import { Song } from '../synth/Song';

/** Headphones on, door half closed, and dinner smells good all the same. */
export default music('room6.mp3', () =>
  new Song({
    tonic: 65,
    beatsPerMinute: 84,
    beatsPerBar: 4,
    hall: 1.9,
    seed: 6,
    chords: '4^ 5 3^ 6^  4^ 5 3^ 6^ 2^ 5 1^ 1^  6 3 4^ 1 2^ 3# 6 5  4^ 5 3^ 6^ 2^ 5 1 1',
  })
    .accompany(guitar, '0 . 2 3 . 4 3 2', { step: 0.5, rings: true, floor: 50, gain: 0.2, pan: -0.3, echo: 0.25 })
    .accompany(bass, '0 - . 0 . 0 - .', { step: 0.5, bar: 5, bars: 24, floor: 36, gain: 0.24, echo: 0.1 })
    .accompany(strings, '1+2+3 - - -', { step: 1, bar: 13, bars: 16, floor: 58, gain: 0.06, echo: 0.5 })
    .beat(softDrum, 'x . . . . x . .', { step: 0.5, bar: 5, bars: 24, gain: 0.2, echo: 0.08 })
    .beat(brush, '. . x . . . x .', { step: 0.5, bar: 5, bars: 24, gain: 0.1, pan: 0.15, echo: 0.15 })
    .play(
      feltPiano,
      `1' - 7 1' - 3' - - | 2' - 1' 2' - 5 - - | 7 - 6 7 - 3' - - | 1' - 7 1' - 6 - -
       6 - 5 6 - 1' - 2'  | 7 - - - 5 - 4 -    | 3 - - - - - 5 -  | 5 - - - . . . .`,
      { bar: 5, step: 0.5, gain: 0.36, pan: 0.12, echo: 0.3 },
    )
    .play(
      feltPiano,
      `3' - - - 1' - 6 - | 7 - - - 5 - 3 -  | 6 - - - 4 - 1' - | 5 - - - - - 3 4
       4 - 6 - 2' - 1' - | 7 - #5 - 3 - #5 - | 6 - - - 1' - 3' - | 2' - 7 - 5 - . .`,
      { bar: 13, step: 0.5, gain: 0.32, pan: 0.12, echo: 0.35 },
    )
    .play(
      feltPiano,
      `3' - 1' 3' - 6 - - | 2' - 7 2' - 5 - 7 | 3' - 2' 7 - 5 - - | 1' - 6 1' - 3 - -
       4 - 6 1' - 2' - 4' | 4' - 2' - 7 - 5 -  | 3' - - - 1' - - - | 5 - - - . . . .`,
      { bar: 21, step: 0.5, gain: 0.34, pan: 0.12, echo: 0.3 },
    ),
);
