import { music } from '../sound';
import { bass, feltPiano, musicBox, strings } from '../synth/instruments';
import { Song } from '../synth/Song';
import { theme } from '../theme';

/** The lullaby again, played by somebody who has learned to reach all the keys. */
export default music('room8.mp3', () =>
  new Song({
    tonic: 67,
    beatsPerMinute: 72,
    beatsPerBar: 3,
    hall: 2.4,
    seed: 8,
    chords: `${theme.chords}  4 5 3# 6 2 5 1 5  6 5 4 1 4 1 5 1`,
  })
    .accompany(feltPiano, '0 2 3 4 3 2', { step: 0.5, rings: true, floor: 48, gain: 0.18, pan: -0.2, echo: 0.3 })
    .accompany(bass, '0 - -', { step: 1, floor: 36, gain: 0.135, echo: 0.1 })
    .accompany(strings, '1+2+3 - -', { step: 1, bar: 9, bars: 24, floor: 55, gain: 0.068, echo: 0.5 })
    .play(feltPiano, theme.notes, { step: 1, gain: 0.4, pan: 0.1, echo: 0.3 })
    .play(strings, '6 - - | 5 - - | 4 - - | 3 - - | 6 - - | 5 - - | 4 - - | 3 - -', { bar: 9, step: 1, gain: 0.1 })
    .play(feltPiano, "1' - 6 | 7 - 5 | 3 #5 7 | 1' - 6 | 4 - 6 | 5 - 4 | 3 - 5 | 2' - -", {
      bar: 17,
      step: 1,
      gain: 0.38,
      pan: 0.1,
      echo: 0.35,
    })
    .play(feltPiano, "6+1' - 3' | 7+2' - 7 | 6+1' - 6 | 3+5 - - | 4 5 6 | 3+5 - 3 | 2 - 7, | 1 - -", {
      bar: 25,
      step: 1,
      gain: 0.36,
      pan: 0.1,
      echo: 0.35,
    })
    // Somewhere in a box the old mobile still turns.
    .play(musicBox, ". . 3' | . . 2' | . . 1' | . . 5 | . . 6 | . . 5 | . . 4 | . . 3", {
      bar: 25,
      step: 1,
      octave: 1,
      gain: 0.1,
      pan: 0.45,
      echo: 0.7,
    }),
);
