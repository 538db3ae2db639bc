import { music } from '../sound';
import { bass, feltPiano, glockenspiel, musicBox, strings } from '../synth/instruments';
import { Song } from '../synth/Song';
import { theme } from '../theme';

/** A lullaby from the mobile over the cot. */
export default music('room1.mp3', () =>
  new Song({
    tonic: 62,
    beatsPerMinute: 90,
    beatsPerBar: 3,
    hall: 2.6,
    chords: `1 4 1 5  ${theme.chords}  4 5 3 6  2 5 1 1  1 3 4 5  4 1 5 1`,
  })
    .accompany(feltPiano, '0 2 3 4 3 2', { step: 0.5, rings: true, floor: 50, gain: 0.114, pan: -0.25, echo: 0.35 })
    .accompany(strings, '1+2+3 - -', { step: 1, bar: 5, bars: 32, floor: 57, gain: 0.051, echo: 0.5 })
    .accompany(bass, '0 - -', { step: 1, bar: 13, bars: 24, floor: 38, gain: 0.091, echo: 0.1 })
    .play(glockenspiel, `. . 5 | . . 6 | . . 5 | . . 2`, { step: 1, octave: 1, gain: 0.12, pan: 0.4, echo: 0.6 })
    .play(musicBox, theme.notes, { bar: 5, step: 1, octave: 1, gain: 0.42, pan: 0.15, echo: 0.4 })
    .play(musicBox, "1' - 6 | 7 - 5 | 3 4 5 | 6 - - | 4 - 6 | 5 - 4 | 3 - - | - - .", {
      bar: 21,
      step: 1,
      octave: 1,
      gain: 0.38,
      pan: 0.15,
      echo: 0.45,
    })
    // The last time the tune moves in little steps, like a mobile that is running down.
    .play(musicBox, "3 4 5 7 1' - | 7 1' 7 6 5 - | 6 5 4 5 6 4 | 5 - - - - -", {
      bar: 29,
      step: 0.5,
      octave: 1,
      gain: 0.36,
      pan: 0.15,
      echo: 0.45,
    })
    .play(musicBox, '4 5 6 | 5 - 3 | 2 - 7, | 1 - -', { bar: 33, step: 1, octave: 1, gain: 0.34, echo: 0.5 })
    .play(glockenspiel, `. . 1' | . . 7 | . . 6 | . . 2 | . . 1' | . . 5 | . . 4 | . . 3`, {
      bar: 29,
      step: 1,
      octave: 1,
      gain: 0.1,
      pan: 0.45,
      echo: 0.7,
    }),
);
