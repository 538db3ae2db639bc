import type { PastelName, TintName, ToneName } from './tones';

type Edges = readonly [left: number, top: number, right: number, bottom: number];

/** A picture that controls are made of: the art draws it by these sizes and the game lays it out by them. */
export interface SurfaceArt {
  skin: string;
  /** Transparent room around the control's box, for shadows and rims. */
  room: Edges;
  /** What keeps its size along each edge of the box when the picture is stretched. */
  keep: Edges;
  /** Height that it is drawn in. Where it is given, another height scales the whole picture. */
  height?: number;
}

/** Stretches both ways. */
const sheetOf = (name: string, room: Edges, keep: Edges): SurfaceArt => ({
  skin: `preLoading/${name}.png`,
  room,
  keep,
});

/** Stretches sideways only. */
const strip = (name: string, height: number, room: Edges, sides: number): SurfaceArt => ({
  skin: `preLoading/${name}.png`,
  room,
  keep: [sides, height / 2, sides, height / 2],
  height,
});

const evenly = (size: number): Edges => [size, size, size, size];
const none = evenly(0);

export const surfaces = {
  paper: sheetOf('paper', [36, 24, 36, 48], evenly(48)),
  /** As wide as the screen; its lower end lies outside. */
  sheet: sheetOf('sheet', [0, 24, 0, 0], [52, 56, 52, 8]),
  well: sheetOf('well', none, evenly(40)),
  cell: sheetOf('cell', [10, 6, 10, 14], evenly(32)),
  cellChosen: sheetOf('cell-chosen', [10, 6, 10, 14], evenly(32)),
  cellWorn: sheetOf('cell-worn', [10, 6, 10, 14], evenly(32)),
  cellSpecial: sheetOf('cell-special', [10, 6, 10, 14], evenly(32)),
  /** A white-edged cream card that floats over the room. */
  card: sheetOf('card', [14, 10, 14, 20], evenly(38)),
  cardSmall: sheetOf('card-small', [12, 8, 12, 16], evenly(28)),
  bubble: sheetOf('bubble', [13, 9, 13, 17], evenly(30)),
  /** Tabs have no lower edge: they go on into the page under them. */
  tab: sheetOf('tab', [6, 3, 6, 0], [30, 30, 30, 20]),
  tabChosen: sheetOf('tab-chosen', [8, 10, 8, 0], [34, 34, 34, 20]),
  pillTab: sheetOf('pill-tab', [6, 4, 6, 8], evenly(26)),
  pillTabChosen: sheetOf('pill-tab-chosen', [6, 4, 6, 8], evenly(26)),
  pillTabLocked: sheetOf('pill-tab-locked', [6, 4, 6, 8], evenly(26)),
  /** Plum veil over something locked. */
  cover: sheetOf('cover', none, evenly(26)),
  focus: sheetOf('focus', none, evenly(28)),
  counter: strip('counter', 48, [10, 6, 10, 14], 26),
  toast: strip('toast', 72, [16, 10, 16, 26], 40),
  track: strip('track', 28, none, 16),
  done: strip('done', 64, none, 34),
  number: strip('number', 34, [7, 6, 7, 9], 18),
  /** White circle with a shadow, under a round face. */
  discRim: { skin: 'preLoading/disc-rim.png', room: [13, 8, 13, 18], keep: evenly(43), height: 90 },
} satisfies Record<string, SurfaceArt>;

/** Two drawings of everything that can be pressed serve all heights: from 72 px the large one. */
export type ButtonSize = 'large' | 'small';
const buttonHeights = { large: 92, small: 60 } as const;
export const buttonRadii = { large: 30, small: 27 } as const;
export const buttonLips = { large: 8, small: 6 } as const;

/** The white shape under a face: coloured as the lip, or left white as a rim. */
export const solidSurface = (size: ButtonSize): SurfaceArt =>
  strip(`solid-${size}`, buttonHeights[size], none, buttonRadii[size] + 4);
export const shadowSurface = (size: ButtonSize): SurfaceArt =>
  strip(`shadow-${size}`, buttonHeights[size], [12, 6, 12, 18], buttonRadii[size] + 10);
export const faceSurface = (tone: ToneName, size: ButtonSize): SurfaceArt =>
  strip(`face-${tone}-${size}`, buttonHeights[size] - buttonLips[size], none, buttonRadii[size] + 6);

export const ribbonSurface = (tone: ToneName): SurfaceArt => strip(`ribbon-${tone}`, 78, [58, 12, 58, 44], 48);
export const barSurface = (tone: ToneName): SurfaceArt => strip(`bar-${tone}`, 22, none, 12);
export const badgeSurface = (tone: ToneName): SurfaceArt => strip(`badge-${tone}`, 34, [7, 6, 7, 9], 18);
export const windowSurface = (pastel: PastelName): SurfaceArt => sheetOf(`window-${pastel}`, none, evenly(28));
export const discSurface = (tint: TintName): SurfaceArt => ({
  skin: `preLoading/disc-${tint}.png`,
  room: none,
  keep: evenly(38),
  height: 80,
});

export const buttonTones = ['honey', 'mint', 'coral', 'violet', 'sky', 'rose', 'leaf', 'grey', 'milk'] as const;
export const ribbonTones = ['coral', 'violet', 'mint'] as const;
export const badgeTones = ['honey', 'mint', 'coral', 'violet', 'sky', 'rose', 'leaf', 'grey'] as const;
export const barTones = ['honey', 'mint', 'coral', 'violet', 'sky', 'rose', 'leaf', 'grey'] as const;
