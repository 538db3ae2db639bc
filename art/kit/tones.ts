/** The colours of the game. A tone is one hue in the steps that a control needs. */
export interface Tone {
  /** Top of the face. */
  readonly light: string;
  /** Bottom of the face. */
  readonly main: string;
  /** The lip under a pressable face. */
  readonly lip: string;
  /** Outline of white letters on the face. */
  readonly outline: string;
  /** Coloured text on cream. */
  readonly text: string;
}

const tone = (light: string, main: string, lip: string, outline: string, text: string): Tone => ({
  light,
  main,
  lip,
  outline,
  text,
});

export const tones = {
  honey: tone('#FFD25E', '#FFA63D', '#E2762A', '#A94A12', '#B4530F'),
  mint: tone('#86E6C4', '#3FC6A4', '#25987F', '#12695A', '#177A65'),
  coral: tone('#FFA59B', '#F7666F', '#CC3F55', '#8E2038', '#C0334B'),
  violet: tone('#C5A9FF', '#9170F2', '#6A4BCB', '#44298F', '#6A4BCB'),
  sky: tone('#93D6FF', '#4FA6FA', '#2F79D2', '#174E95', '#2567BD'),
  rose: tone('#FFB3C8', '#FF7FA3', '#D9537D', '#96284E', '#BD3C66'),
  leaf: tone('#B5E778', '#74C64F', '#4C9A35', '#2C661C', '#3A7D27'),
  grey: tone('#E4DBDD', '#C9BDC2', '#A5979E', '#75666F', '#75666F'),
  milk: tone('#FFFFFF', '#FFF0DA', '#E9C79D', '#8A5A3C', '#8A5A3C'),
} as const;

export type ToneName = keyof typeof tones;

export const colours = {
  ink: '#5B3A4C',
  ink2: '#7D5A69',
  /** Arrows and decoration, never text. */
  ink3: '#B79DA3',
  white: '#FFFDF8',
  paper: '#FFFBF3',
  cream: '#FFF3DF',
  sand: '#F9E2C4',
  thread: '#EFCFA8',
  plum: '#5A2F5E',
  mask: '#32183A',
  toast: '#4B2A4D',
  /** Outline of captions that stand on a picture. */
  caption: '#6B4358',
  /** Outline of a screen's title on the room. */
  screenTitle: '#2F6F66',
  /** Prompts in input fields. */
  prompt: '#7F5C50',
  /** A value on dark ground. */
  glow: '#FFD25E',
} as const;

/** Grounds of picture windows, top and bottom. */
export const pastels = {
  sky: ['#E2F3FF', '#B4DCFB'],
  rose: ['#FFEDF1', '#FFCBD8'],
  mint: ['#E4FAF1', '#B4E9D7'],
  violet: ['#F1EAFF', '#D2C0FB'],
  honey: ['#FFF4D6', '#FFDD98'],
  leaf: ['#F0FADB', '#CBE9A0'],
  coral: ['#FFF0EC', '#FFCFC6'],
  grey: ['#F1EBEA', '#DCD2D2'],
  sand: ['#FFF6E4', '#F9E2C4'],
} as const;

export type PastelName = keyof typeof pastels;

/** Faces of round icon buttons: middle, edge, lip. */
export const tints = {
  honey: ['#FFFDF4', '#FFE2A3', '#E8B566'],
  sky: ['#FBFEFF', '#C3E4FF', '#86B9E8'],
  rose: ['#FFFBFC', '#FFD0DD', '#E89AB2'],
  violet: ['#FDFBFF', '#DED0FF', '#AE97E6'],
  mint: ['#FAFFFD', '#BFEFDF', '#7CCDB6'],
  coral: ['#FFFBFA', '#FFD2CB', '#E99E96'],
  leaf: ['#FCFFF6', '#D6F0B4', '#9CCB74'],
  grey: ['#E4DBDD', '#C9BDC2', '#A5979E'],
} as const;

export type TintName = keyof typeof tints;

const channels = (colour: string) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

/** The colour that lies `share` of the way from one colour to another. */
export function mix(from: string, to: string, share: number): string {
  const end = channels(to);
  return `#${channels(from)
    .map((value, i) =>
      Math.round(value + (end[i] - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}

/** Colours never go towards pure white or black, which would leave the warm light of the game. */
export const lighten = (colour: string, share = 0.25) => mix(colour, '#FFF6E0', share);
export const darken = (colour: string, share = 0.25) => mix(colour, colours.plum, share);
