import { music } from '../sound';
import { bass, brush, glockenspiel, guitar, kalimba, marimba, softDrum } from '../synth/instruments';
import { Song } from '../synth/Song';

/** For the small games: quick fingers, no worries. */
export default music('game_match_ing.mp3', () =>
  new Song({
    tonic: 65,
    beatsPerMinute: 120,
    beatsPerBar: 4,
    hall: 1.1,
    seed: 10,
    chords: '1 4 1 5 1 4 5 1  6 3 4 1 2 5 1 5  1 4 1 5 1 4 5 1  4 5 3 6 2 5 1 5',
  })
    .accompany(bass, '0 . . 0 3 . . .', { step: 0.5, floor: 36, gain: 0.185, echo: 0.05 })
    .accompany(guitar, '. . 2+3+4 . . 2+3+4 . .', { step: 0.5, floor: 53, gain: 0.086, pan: -0.35, echo: 0.2 })
    .beat(softDrum, 'x . . x x . . .', { step: 0.5, bars: 32, gain: 0.22, echo: 0.05 })
    .beat(brush, '. . x . . . x o', { step: 0.5, bars: 32, gain: 0.1, pan: 0.2, echo: 0.1 })
    .play(
      kalimba,
      `5 . 3 . 1 3 . 5 | 6 . 4 . 1 4 . 6 | 5 . 3 . 1 3 . 5 | 2 . 5, . 7, 2 . .
       5 . 3 . 1 3 . 5 | 6 . 1' . 6 4 . 6 | 7 . 5 . 2 5 . 7 | 1' . 5 . 1 . . .`,
      { step: 0.5, octave: 1, gain: 0.34, pan: 0.1, echo: 0.25 },
    )
    .play(
      marimba,
      `1' 7 6 . 3 . 6 . | 7 6 5 . 3 . 5 . | 6 5 4 . 1 . 4 . | 5 4 3 . 1 . 3 .
       4 3 2 . 4 . 6 .  | 5 . 7 . 2' . . . | 1' . 5 . 3 . 5 . | 2 . 4 . 5 . . .`,
      { bar: 9, step: 0.5, octave: 1, gain: 0.38, pan: 0.1, echo: 0.2 },
    )
    .play(
      kalimba,
      `1' 5 . 3 5 . 1' . | 1' 6 . 4 6 . 1' . | 3' 1' . 5 1' . 3' . | 2' . 7 . 5 . . .
       1' 5 . 3 5 . 1' . | 4' 1' . 6 1' . 4' . | 4' . 2' . 7 . 5 .  | 1' . . . 1 . . .`,
      { bar: 17, step: 0.5, octave: 1, gain: 0.32, pan: 0.1, echo: 0.25 },
    )
    .play(
      glockenspiel,
      `6 - 1' - 4' - 1' - | 7 - 2' - 5' - 2' - | 5 - 7 - 3' - 7 - | 6 - - - 1' - - -
       4 - 6 - 2' - 6 -    | 5 - 7 - 4' - 2' -  | 3' . 1' . 5 . 3 . | 2 . 5 . 7 . . .`,
      { bar: 25, step: 0.5, gain: 0.2, pan: 0.1, echo: 0.35 },
    ),
);
