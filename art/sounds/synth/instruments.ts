import { breath, damped, held, type Overtone, ringing, sliding, together } from './tones';

/** Plays one note. */
export type Instrument = (hz: number, seconds: number) => Float32Array;

/** Long strings and bars ring longer. */
const ringAt = (hz: number, seconds: number) => seconds * Math.min(2, Math.sqrt(440 / hz));

const struck =
  (overtones: readonly Overtone[], attack?: number): Instrument =>
  (hz) =>
    ringing(
      hz,
      overtones.map((overtone) => ({ ...overtone, ring: ringAt(hz, overtone.ring) })),
      attack,
    );

/** Combed steel tongues in a wooden box. */
export const musicBox = struck([
  { ratio: 1, gain: 0.5, ring: 2.2 },
  { ratio: 2, gain: 0.05, ring: 1.2 },
  { ratio: 3.01, gain: 0.035, ring: 0.6 },
  { ratio: 6.27, gain: 0.03, ring: 0.12 },
]);

/** Tongues plucked with the thumbs, on a hollow board. */
export const kalimba: Instrument = (hz) =>
  together(
    [
      struck([
        { ratio: 1, gain: 0.55, ring: 1.5 },
        { ratio: 2, gain: 0.06, ring: 0.5 },
        { ratio: 5.4, gain: 0.05, ring: 0.09 },
      ])(hz, 0),
      1,
    ],
    [ringing(190, [{ ratio: 1, gain: 0.12, ring: 0.07 }]), 1],
  );

/** Rosewood bars under felt mallets. */
export const marimba = struck(
  [
    { ratio: 1, gain: 0.6, ring: 0.9 },
    { ratio: 3.98, gain: 0.09, ring: 0.16 },
    { ratio: 9.2, gain: 0.015, ring: 0.05 },
  ],
  0.003,
);

/** Small steel bars, struck softly. */
export const glockenspiel = struck([
  { ratio: 1, gain: 0.4, ring: 1.8 },
  { ratio: 2.76, gain: 0.06, ring: 0.5 },
  { ratio: 5.4, gain: 0.02, ring: 0.15 },
]);

/** A piano with felt between hammers and strings. */
export const feltPiano: Instrument = (hz, seconds) => {
  const overtones: Overtone[] = [];
  for (let n = 1; n <= 9; n++) {
    const stretched = n * Math.sqrt(1 + 0.0004 * n * n);
    const gain = 0.42 * n ** -1.25 * 0.62 ** (n - 1);
    const ring = ringAt(hz, 4.5) / (1 + 0.55 * (n - 1));
    // Two strings, never quite in tune with each other, sing instead of humming.
    overtones.push({ ratio: stretched, gain, ring }, { ratio: stretched * 1.0008, gain: gain * 0.6, ring: ring * 0.8 });
  }
  const hammer = breath(240, 120, 0.05, { attack: 0.1, seed: 7 });
  return damped(together([ringing(hz, overtones, 0.005), 1], [hammer, 0.12]), seconds);
};

/** An electric piano: a soft tone with a little bell on it. */
export const electricPiano: Instrument = (hz, seconds) =>
  damped(
    ringing(
      hz,
      [
        { ratio: 1, gain: 0.5, ring: ringAt(hz, 3.2) },
        { ratio: 1.0011, gain: 0.12, ring: ringAt(hz, 2.6) },
        { ratio: 2, gain: 0.1, ring: ringAt(hz, 1.4) },
        { ratio: 3, gain: 0.03, ring: ringAt(hz, 0.9) },
        { ratio: 7.1, gain: 0.016, ring: 0.14 },
      ],
      0.004,
    ),
    seconds,
  );

/** Nylon strings, plucked with the soft of the finger a fifth of the way up. */
export const guitar: Instrument = (hz, seconds) => {
  const overtones: Overtone[] = [];
  for (let n = 1; n <= 10; n++) {
    const gain = (0.75 * Math.abs(Math.sin(n * Math.PI * 0.21))) / n ** 1.45;
    overtones.push({ ratio: n, gain, ring: ringAt(hz, 2) / (1 + 0.45 * (n - 1)) });
  }
  return damped(ringing(hz, overtones, 0.003), seconds, 0.12);
};

/** A plucked double bass, far behind. */
export const bass: Instrument = (hz, seconds) =>
  damped(
    ringing(
      hz,
      [
        { ratio: 1, gain: 0.7, ring: 1.9 },
        { ratio: 2, gain: 0.22, ring: 1 },
        { ratio: 3, gain: 0.07, ring: 0.5 },
      ],
      0.008,
    ),
    seconds,
    0.1,
  );

/** A little clay flute. */
export const ocarina: Instrument = (hz, seconds) =>
  together(
    [held(hz, seconds, [0.36, 0.03, 0.025], { attack: 0.05, release: 0.12, vibrato: 0.004 }), 1],
    [breath(hz * 1.5, hz * 1.5, Math.min(0.4, seconds + 0.1), { width: 0.5, attack: 0.15, seed: 3 }), 0.025],
  );

/** Many strings, bowed so softly that nobody hears them begin. */
export const strings: Instrument = (hz, seconds) => {
  const harmonics = [0.2, 0.09, 0.045, 0.022, 0.01];
  const bow = { attack: Math.min(0.7, seconds / 2), release: 0.9 };
  return together([held(hz * 0.9988, seconds, harmonics, bow), 1], [held(hz * 1.0014, seconds, harmonics, bow), 0.9]);
};

/** Seeds in a gourd. */
export const shaker: Instrument = () => breath(5200, 4600, 0.07, { width: 1.1, attack: 0.35, seed: 11 });

/** A brush on a drum skin. */
export const brush: Instrument = () => breath(2400, 1500, 0.16, { width: 1.3, attack: 0.12, seed: 5 });

/** A big drum under a blanket. */
export const softDrum: Instrument = () => sliding(96, 52, 0.26, 0.09);

/** Two pieces of wood. */
export const woodblock: Instrument = (hz) =>
  ringing(hz, [
    { ratio: 1, gain: 0.5, ring: 0.09 },
    { ratio: 2.6, gain: 0.12, ring: 0.04 },
  ]);
