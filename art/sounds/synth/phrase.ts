import type { Instrument } from './instruments';
import type { Mix, Place } from './Mix';

const STEPS: Readonly<Record<string, number>> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };

/** The frequency of a note such as `a4`, `c#5` or `bb3`. */
export function hzOf(note: string): number {
  const [, letter, sign, octave] = /^([a-g])([#b]?)(\d)$/.exec(note) ?? [];
  if (!letter) throw new Error(`"${note}" is no note.`);
  const shift = sign === '#' ? 1 : sign === 'b' ? -1 : 0;
  return 440 * 2 ** ((STEPS[letter] + shift - 9) / 12 + Number(octave) - 4);
}

interface Phrase extends Place {
  /** Second of its first note. */
  at?: number;
  /** Seconds from one note to the next. */
  pace: number;
  /** How long a note is held, for instruments that can. */
  hold?: number;
}

/** A few notes one after another; `c5+e5` sounds together and `.` leaves a gap. */
export function phrase(
  mix: Mix,
  instrument: Instrument,
  notes: string,
  { at = 0, pace, hold = pace, ...place }: Phrase,
) {
  notes.split(' ').forEach((sign, i) => {
    if (sign === '.') return;
    for (const note of sign.split('+')) mix.add(instrument(hzOf(note), hold), at + i * pace, place);
  });
}
