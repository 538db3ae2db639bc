import { addHall } from './hall';
import type { Instrument } from './instruments';
import { folded, Mix, type Place, SAMPLE_RATE } from './Mix';
import { randomFrom } from './random';

const MAJOR = [0, 2, 4, 5, 7, 9, 11];
const MINOR = [0, 2, 3, 5, 7, 8, 10];

/** What still sounds when the last bar is over. */
const TAIL_SECONDS = 6;
/** Nobody plays exactly on the beat, or every note as loudly as the one before. */
const LATEST_SECONDS = 0.009;
const UNEVENNESS = 0.14;

interface SongOptions {
  /** The first note of the scale as a MIDI number: 60 is the middle C. */
  tonic: number;
  isMinor?: boolean;
  beatsPerMinute: number;
  beatsPerBar: number;
  /** One chord a bar, as the number of its first note in the scale; see `readChord`. */
  chords: string;
  /** Seconds that the room rings. */
  hall?: number;
  seed?: number;
}

interface Part extends Place {
  /** The bar it begins with, counted from 1. */
  bar?: number;
  /** Beats that each of its signs lasts. */
  step: number;
  /** Octaves above the song's own. */
  octave?: number;
  /** Moves every second step later, by this share of a step. */
  swing?: number;
}

interface Accompaniment extends Part {
  bars?: number;
  /** The lowest tone that may be played, as a MIDI number. */
  floor?: number;
  /** Every tone is held until the chord changes. */
  rings?: boolean;
}

interface Chord {
  /** Semitones above the tonic, lowest first. */
  tones: readonly number[];
  bass: number;
}

/**
 * A piece of music, written as one hums it. Notes are numbers of the scale: `1 3 5`, an octave higher `1'`, lower `5,`,
 * raised `#4`, lowered `b7`; `-` holds the note before, `.` is silence, `3+5` sounds together, and bars `|` are only
 * there for the eye.
 */
export class Song {
  readonly #options: SongOptions;
  readonly #scale: readonly number[];
  readonly #chords: readonly Chord[];
  readonly #beat: number;
  readonly #seconds: number;
  readonly #mix: Mix;
  readonly #random: () => number;
  readonly #played = new Map<string, Float32Array>();

  constructor(options: SongOptions) {
    this.#options = options;
    this.#scale = options.isMinor ? MINOR : MAJOR;
    this.#chords = signsOf(options.chords).map((sign) => this.#readChord(sign));
    this.#beat = 60 / options.beatsPerMinute;
    this.#seconds = this.#chords.length * options.beatsPerBar * this.#beat;
    this.#mix = new Mix(this.#seconds + TAIL_SECONDS);
    this.#random = randomFrom(options.seed ?? 1);
  }

  /** A melody, or any other part that is written out. */
  play(instrument: Instrument, notes: string, { bar = 1, octave = 0, ...part }: Part): this {
    const signs = signsOf(notes);
    signs.forEach((sign, i) => {
      if (sign === '-' || sign === '.') return;
      let steps = 1;
      while (signs[i + steps] === '-') steps++;
      for (const note of sign.split('+')) {
        this.#strike(instrument, this.#pitchOf(note) + 12 * octave, { ...part, bar, index: i, steps });
      }
    });
    return this;
  }

  /**
   * Chord tones in a figure that is repeated for some bars: `1` is the chord's first note, `2` the next one up, and so
   * on; `0` is the bass.
   */
  accompany(
    instrument: Instrument,
    figure: string,
    { bar = 1, bars = this.#chords.length, floor = 52, rings = false, ...part }: Accompaniment,
  ): this {
    const signs = signsOf(figure);
    const stepsPerBar = Math.round(this.#options.beatsPerBar / part.step);
    for (let i = 0; i < bars * stepsPerBar; i++) {
      const sign = signs[i % signs.length];
      if (sign === '-' || sign === '.') continue;
      let steps = 1;
      while ((rings || signs[(i + steps) % signs.length] === '-') && (i + steps) % stepsPerBar) steps++;
      const chord = this.#chords[(bar - 1 + Math.floor(i / stepsPerBar)) % this.#chords.length];
      for (const tone of sign.split('+')) {
        this.#strike(instrument, this.#toneOf(chord, Number(tone), floor), { ...part, bar, index: i, steps });
      }
    }
    return this;
  }

  /** Something without a pitch: `x` is a beat, `o` a soft one. */
  beat(instrument: Instrument, figure: string, { bar = 1, bars, ...part }: Part & { bars: number }): this {
    const signs = signsOf(figure);
    const steps = Math.round((bars * this.#options.beatsPerBar) / part.step);
    for (let i = 0; i < steps; i++) {
      const sign = signs[i % signs.length];
      if (sign === '.') continue;
      const gain = (part.gain ?? 1) * (sign === 'o' ? 0.5 : 1);
      this.#strike(instrument, 72, { ...part, gain, bar, index: i, steps: 1 });
    }
    return this;
  }

  /** The finished piece. What rings on after its end is heard at its beginning, so it can go round and round. */
  finish(): [left: Float32Array, right: Float32Array] {
    addHall(this.#mix, this.#options.hall ?? 1.8);
    const length = Math.round(this.#seconds * SAMPLE_RATE);
    return [folded(this.#mix.left, length), folded(this.#mix.right, length)];
  }

  #strike(instrument: Instrument, pitch: number, note: Part & { bar: number; index: number; steps: number }): void {
    const { bar, index, steps, step, swing = 0, gain = 1, ...place } = note;
    const { beatsPerBar } = this.#options;
    const beat = (index + (index % 2) * swing) * step;
    const isFirst = (index * step) % beatsPerBar === 0;
    const at = ((bar - 1) * beatsPerBar + beat) * this.#beat + this.#random() * LATEST_SECONDS;
    const loudness = gain * (isFirst ? 1.1 : 1) * (1 + (this.#random() - 0.5) * UNEVENNESS);
    this.#mix.add(this.#sound(instrument, pitch, steps * step * this.#beat), at, { ...place, gain: loudness });
  }

  /** The same note is made only once. */
  #sound(instrument: Instrument, pitch: number, seconds: number): Float32Array {
    const key = `${idOf(instrument)}:${pitch}:${seconds.toFixed(3)}`;
    let sound = this.#played.get(key);
    if (!sound) {
      sound = instrument(440 * 2 ** ((pitch - 69) / 12), seconds);
      this.#played.set(key, sound);
    }
    return sound;
  }

  #pitchOf(note: string): number {
    const [, sign, degree, octaves] = /^([#b]?)([1-7])([',]*)$/.exec(note) ?? [];
    if (!degree) throw new Error(`"${note}" is no note.`);
    const octave = [...octaves].reduce((sum, mark) => sum + (mark === "'" ? 1 : -1), 0);
    const shift = sign === '#' ? 1 : sign === 'b' ? -1 : 0;
    return this.#options.tonic + this.#scale[Number(degree) - 1] + shift + 12 * octave;
  }

  /** `4` is the triad on the fourth note, `4^` has a seventh, `3#` a raised third, and `1/3` stands on another bass. */
  #readChord(sign: string): Chord {
    const [, root, marks, bass = root] = /^([1-7])([\^#]*)(?:\/([1-7]))?$/.exec(sign) ?? [];
    if (!root) throw new Error(`"${sign}" is no chord.`);
    const step = (above: number) => {
      const degree = Number(root) - 1 + above;
      return this.#scale[degree % 7] + 12 * Math.floor(degree / 7);
    };
    const tones = [step(0), step(2) + (marks.includes('#') ? 1 : 0), step(4)];
    if (marks.includes('^')) tones.push(step(6));
    return { tones, bass: this.#scale[Number(bass) - 1] };
  }

  #toneOf({ tones, bass }: Chord, number: number, floor: number): number {
    const lift = (tone: number) => {
      const pitch = this.#options.tonic + tone;
      return pitch + 12 * Math.ceil((floor - pitch) / 12);
    };
    if (number === 0) return lift(bass);
    const ascending = tones.map(lift).sort((a, b) => a - b);
    const index = number - 1;
    return ascending[index % tones.length] + 12 * Math.floor(index / tones.length);
  }
}

const signsOf = (text: string) => text.split(/[\s|]+/).filter(Boolean);

const ids = new Map<Instrument, number>();

function idOf(instrument: Instrument): number {
  if (!ids.has(instrument)) ids.set(instrument, ids.size);
  return ids.get(instrument)!;
}
