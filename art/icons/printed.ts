/*
 * Draws things of paper, and two board games, as SVG strings, one function to each key. Most
 * entries only choose a tone and a picture and leave the shape to book, uprightCard or pass, so a
 * change in one of those reaches several icons at once. The games use board and piece from below
 * the table; board can be called at any time, but piece is a const and exists only after the
 * module has loaded.
 */
import { emoji } from '#art/kit/emoji';
import { soft } from '#art/kit/light';
import { circle, down, group, inside, path, rect, type Svg } from '#art/kit/svg';
import { book, dark, face, paper, pass, timber, turned, uprightCard } from './parts';

/** The signs for "large" and "small". */
const LARGE = 'M-12 -7 H12 M0 -19 V-7 Q-2 9 -13 17 M1 -5 Q4 9 14 17';
/**
 * Only path data: word-cards gives it colour and a line width of 6. It holds three separate
 * strokes, a stem with a hook to the left and two side strokes that mirror each other about x 0.
 */
const SMALL = 'M0 -19 V15 L-5 12 M-9 -6 L-14 7 M9 -6 L14 7';

/**
 * Four flat facets of one folded figure, joined at load. They overlap and share corners, so both
 * order and points matter: the third covers the corner of the first at 4 2, and the fourth brings
 * that point to the front again. origami-book scales before it moves, so the corner 34 -16 lands
 * at about 30.5 -17.5 on the cover.
 */
const folded: Svg = [
  path('M-34 -4 L-4 -34 L4 2 Z', '#FFFDF8'),
  path('M34 -16 L6 -2 L4 22 Z', '#D8C9F5'),
  path('M-4 -34 L24 6 L-12 28 Z', '#F2EBFF'),
  path('M-34 -4 L4 2 L-12 28 Z', '#C9B6EE'),
].join('');

/** Books, cards and other things of paper. */
export const printed = {
  'sticker-book': () => book('violet', emoji('star', 5, -7, 44)),
  'flower-album': () => book('mint', emoji('cherry-blossom', 5, -7, 46)),
  'talking-book': () => book('sky', emoji('ewe', 5, -7, 46)),
  'light-book': () => book('violet', emoji('sparkles', 5, -7, 44)),
  'origami-book': () => book('coral', group(folded, { transform: 'translate(6 -6) scale(.72)' })),
  'sky-guide': () => book('violet', emoji('ringed-planet', 5, -7, 46)),
  'aurora-guide': () =>
    [
      book('sky', ''),
      group(
        [
          rect(-18, -35, 46, 56, 6, dark),
          ...['#7FF2C3', '#5FD8E8', '#B79BFF'].map((stroke, i) =>
            path(`M-20 ${-14 + i * 10} Q-6 ${-32 + i * 10} 6 ${-16 + i * 10} T30 ${-20 + i * 10}`, {
              stroke,
              strokeWidth: 6,
              opacity: 0.9,
            }),
          ),
        ],
        { clip: inside(rect(-18, -35, 46, 56, 6)) },
      ),
    ].join(''),

  'colour-cards': () =>
    (['sky', 'honey', 'coral'] as const)
      .map((tone, i) => turned(i * 20 - 20, uprightCard(face(tone), ''), i * 18 - 18, Math.abs(i - 1) * 5))
      .join(''),
  'mood-cards': () =>
    turned(-12, uprightCard('#DDF0FF', emoji('face-with-steam-from-nose', 0, 0, 34)), -18, 2) +
    turned(10, uprightCard('#FFE9B8', emoji('grinning-face', 0, 0, 34)), 17, 0),
  'word-cards': () =>
    turned(-12, uprightCard('#DDF0FF', path(SMALL, { stroke: '#2F79D2', strokeWidth: 6 })), -18, 2) +
    turned(10, uprightCard('#FFE3D2', path(LARGE, { stroke: '#CC3F55', strokeWidth: 6 })), 17, 0),
  'greeting-card': () =>
    [
      path('M-4 -34 L38 -42 V32 L-4 42Z', { fill: paper, filter: soft(3) }),
      path('M6 -14 L28 -18 M6 -2 L28 -6 M6 10 L20 7', { stroke: '#C9BDD8', strokeWidth: 4 }),
      path('M-4 -34 L-40 -42 V32 L-4 42Z', { fill: face('coral'), filter: soft(4) }),
      emoji('red-paper-lantern', -21, -3, 38),
    ].join(''),
  'player-card': () =>
    turned(8, [
      rect(-31, -43, 62, 86, 9, { fill: face('honey'), filter: soft(4) }),
      rect(-24, -36, 48, 54, 6, face('sky')),
      emoji('soccer-ball', 0, -9, 42),
      emoji('star', 0, 30, 20),
    ]),
  'gym-card': () => pass('violet', 'flexed-biceps'),
  'pool-card': () => pass('sky', 'goggles'),

  'race-number': () =>
    [
      rect(-42, -32, 84, 64, 7, { fill: paper, filter: soft(3) }),
      rect(-42, -32, 84, 17, 7, face('coral')),
      path('M-21 -2 L-12 -8 V22 M2 -8 H20 L9 22', { stroke: dark, strokeWidth: 7 }),
      ...[-34, 34].map((x) => circle(x, -23, 3, '#FFFDF8')),
      ...[-34, 34].map((x) => circle(x, 24, 3, '#C9BDD8')),
    ].join(''),

  // The heart is centred on the stamp, which spans x 22 to 39 and y -24 to -4 and so has its
  // middle at 30.5 -14; the two have to move together. The numbers 4, 13 and 22 are the middles of
  // the grey bars, hence the y - 2 for bars 4 high.
  postcard: () =>
    turned(-8, [
      rect(-45, -31, 90, 62, 5, { fill: paper, filter: soft(3) }),
      emoji('national-park', -20, 0, 44),
      rect(22, -24, 17, 20, 2, face('coral')),
      emoji('red-heart', 30.5, -14, 11),
      ...[4, 13, 22].map((y) => rect(8, y - 2, 30, 4, 2, '#C9BDD8')),
    ]),
  'star-chart': () =>
    [
      circle(0, 0, 43, { fill: face('honey'), filter: soft(4) }),
      circle(0, 0, 36, down('#4B3F8F', '#241F55')),
      path('M-24 -8 L-12 -16 L0 -9 L10 -1 L8 14 L24 16 L27 2 L10 -1', { stroke: '#A9B8FF', strokeWidth: 2 }),
      ...[
        [-24, -8],
        [-12, -16],
        [0, -9],
        [10, -1],
        [8, 14],
        [24, 16],
        [27, 2],
      ].map(([x, y]) => circle(x!, y!, 4, '#FFE28A')),
      ...[
        [-14, 18],
        [14, -22],
        [-4, 27],
      ].map(([x, y]) => circle(x!, y!, 2, '#fff')),
    ].join(''),

  'go-board': () =>
    board(5, [
      [-1, -1, 'black'],
      [0, 0, 'white'],
      [1, 0, 'black'],
      [0, 1, 'white'],
      [-1, 1, 'black'],
    ]),
  // The short upright lines stop at y -17 and 17, which leaves the band across the middle open;
  // only the outer edges run through it. The two pieces are about 37 apart with a radius of 21, so
  // they overlap and the red one lies on top.
  xiangqi: () =>
    [
      rect(-43, -43, 86, 86, 9, { fill: timber, filter: soft(5) }),
      path(
        'M-33 -33 H33 M-33 -17 H33 M-33 17 H33 M-33 33 H33 M-33 -33 V33 M33 -33 V33 M-11 -33 V-17 M11 -33 V-17 M-11 17 V33 M11 17 V33',
        {
          stroke: '#8A5230',
          strokeWidth: 2.4,
        },
      ),
      piece(-15, -10, '#3D3156'),
      piece(15, 12, '#D9303F'),
    ].join(''),
} satisfies Record<string, () => Svg>;

/** A wooden board with its lines and stones on the crossings, counted from the middle. */
function board(lines: number, stones: readonly (readonly [x: number, y: number, colour: 'black' | 'white'])[]): Svg {
  // The grid is 68 wide, from -34 to 34, whatever the number of lines, so 5 lines lie 17 apart.
  // There must be at least 2, since 1 would divide by zero. The number should be odd, because
  // stones are counted from the middle: with 4 lines, 0 falls between two of them and not on a
  // crossing.
  const step = 68 / (lines - 1);
  // For 5 lines these are -34, -17, 0, 17 and 34. Rounding to one decimal keeps the path text
  // short; the stones use the exact step, which differs by 0.05 at most.
  const places = Array.from({ length: lines }, (_, i) => Math.round((i * step - 34) * 10) / 10);
  // Wood, lines, stones, in that order, so that a stone hides the crossing under it. The stone at
  // -1 1 lands on -17 17. With a radius of 9, one on the outermost line reaches 43 and just stays
  // on the board, which ends at 44. Neighbours 17 apart already overlap by 1, so more lines would
  // need smaller stones.
  return [
    rect(-44, -44, 88, 88, 9, { fill: timber, filter: soft(5) }),
    path(places.map((at) => `M-34 ${at} H34 M${at} -34 V34`).join(' '), { stroke: '#8A5230', strokeWidth: 2.4 }),
    ...stones.map(([x, y, colour]) =>
      circle(x * step, y * step, 9, {
        fill: colour === 'black' ? dark : paper,
        filter: soft(2.4),
      }),
    ),
  ].join('');
}

/** A round piece of Chinese chess with the sign for a guard. */
const piece = (x: number, y: number, colour: string): Svg =>
  group(
    [
      circle(0, 0, 21, { fill: down('#FFF1D2', '#F0CE96'), filter: soft(3) }),
      circle(0, 0, 16, { stroke: colour, strokeWidth: 2 }),
      path('M-10 -3 H10 M0 -11 V8 M-7 8 H7', { stroke: colour, strokeWidth: 4 }),
    ],
    { transform: `translate(${x} ${y})` },
  );
