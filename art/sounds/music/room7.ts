import { music } from '../sound';
import { bass, brush, electricPiano, glockenspiel, softDrum, strings } from '../synth/instruments';
import { Song } from '../synth/Song';

/** Half past ten at night, one more exercise, and somebody has put a glass of milk on the desk. */
export default music('room7.mp3', () =>
  new Song({
    tonic: 63,
    beatsPerMinute: 72,
    beatsPerBar: 4,
    hall: 2.1,
    seed: 7,
    chords: '2^ 5^ 1^ 6^ 2^ 5^ 1^ 1^  4^ 3^ 2^ 1^ 4^ 3^ 2^ 5^  2^ 5^ 1^ 6^ 2^ 5^ 1^ 1^',
  })
    .accompany(electricPiano, '1+2+3+4 - - . . 2+3 - .', { step: 0.5, floor: 53, gain: 0.101, pan: -0.2, echo: 0.3 })
    .accompany(bass, '0 - - . 0 - 3 .', { step: 0.5, floor: 36, gain: 0.203, echo: 0.08 })
    .accompany(strings, '2+4 - - -', { step: 1, bar: 9, bars: 16, floor: 62, gain: 0.035, echo: 0.6 })
    .beat(softDrum, 'x . . . . o x .', { step: 0.5, bars: 24, gain: 0.22, echo: 0.08, swing: 0.25 })
    .beat(brush, '. o x o . o x o', { step: 0.5, bars: 24, gain: 0.08, pan: 0.2, echo: 0.15, swing: 0.25 })
    .play(
      electricPiano,
      `. . 4 5 6 - 1' - | 7 - - - 5 - . .   | . . 3 5 7 - 2' - | 1' - - - 6 - . .
       . . 4 6 1' - 3' - | 2' - - 1' 7 - 5 - | 5 - - - - - 3 -  | - - - . . . . .`,
      { step: 0.5, gain: 0.3, pan: 0.15, echo: 0.35, swing: 0.25 },
    )
    .play(
      glockenspiel,
      `3' - - 1' 6 - - - | 2' - - 7 5 - - - | 1' - - 6 4 - - - | 7 - - 5 3 - - -
       3' - 4' 3' 1' - 6 - | 2' - 3' 2' 7 - 5 - | 1' - 2' 1' 6 - 4 - | 5 - - - 4 - 2 -`,
      { bar: 9, step: 0.5, gain: 0.13, pan: 0.2, echo: 0.5, swing: 0.25 },
    )
    .play(
      electricPiano,
      `. . 6 1' 3' - 2' - | 2' - - 7 5 - 4 - | . . 5 7 2' - 3' - | 3' - 1' - 6 - . .
       . 4 6 1' 2' - 1' -  | 7 - - 2' 4' - 2' - | 3' - - - 7 - 5 -  | 5 - - - - . . .`,
      { bar: 17, step: 0.5, gain: 0.3, pan: 0.15, echo: 0.35, swing: 0.25 },
    ),
);
