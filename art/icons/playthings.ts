/*
 * Draws toys, instruments and early learning things as functions returning SVG markup, with later
 * shapes on top of earlier ones. Rows of similar parts are computed from an index rather than
 * written out, and ringOf does the same for parts on a circle, in the tambourine and the beads.
 * Lists of tones are marked as const so that face accepts their entries as tone names instead of
 * plain strings.
 */
import { emoji } from '#art/kit/emoji';
import { soft } from '#art/kit/light';
import { circle, ellipse, group, path, radial, rect, type Svg } from '#art/kit/svg';
import type { ToneName } from '#art/kit/tones';
import { dark, face, line, paper, steel, timber, turned } from './parts';

/**
 * The order is the order of the xylophone's bars and of the beads. The beads count with a fixed 7,
 * and an eighth bar would end at x 54.4, so a new tone needs changes in both.
 */
const rainbow: readonly ToneName[] = ['coral', 'honey', 'leaf', 'mint', 'sky', 'violet', 'rose'];

/**
 * Calls draw once for each place, passing the centre and the index, and joins the results; a count
 * of 0 gives an empty string.
 */
const ringOf = (count: number, radius: number, draw: (x: number, y: number, index: number) => Svg): Svg =>
  Array.from({ length: count }, (_, i) => {
    // Subtracting a quarter turn puts index 0 at the top: with 6 places and radius 38 the first is
    // 0, -38 and the next about 32.9, -19.
    const angle = (i / count) * 2 * Math.PI - Math.PI / 2;
    // Since y grows downwards in SVG, a growing angle runs clockwise.
    return draw(Math.cos(angle) * radius, Math.sin(angle) * radius, i);
  }).join('');

/** Toys, instruments and what is learned with in the first years. */
export const playthings = {
  'modelling-clay': () =>
    [
      ...(['sky', 'honey', 'leaf'] as const).map((tone, i) =>
        rect(-42 + i * 13, -34 + i * 5, 19, 60, 9, { fill: face(tone), filter: soft(4) }),
      ),
      path('M6 38 Q-2 16 16 12 Q10 -10 28 -8 Q46 -6 38 14 Q52 22 40 38 Q24 44 6 38Z', {
        fill: face('coral'),
        filter: soft(5),
      }),
    ].join(''),
  'counting-sticks': () =>
    (['coral', 'honey', 'leaf', 'sky', 'violet'] as const)
      .map((tone, i) =>
        turned(i * 9 - 18, rect(-5, -42, 10, 82, 5, { fill: face(tone), filter: soft(2.6) }), i * 15 - 30, 2),
      )
      .join(''),
  // Each chalk loses 5 units at both ends compared with the one before, giving lengths 64, 54 and
  // 44 around the same middle.
  chalks: () =>
    (['rose', 'honey', 'sky'] as const)
      .map((tone, i) =>
        turned(
          38,
          [
            rect(-8, -32 + i * 5, 16, 64 - i * 10, 5, { fill: face(tone), filter: soft(3) }),
            ellipse(0, -30 + i * 5, 7, 3.4, { fill: '#fff', opacity: 0.55 }),
          ],
          i * 20 - 20,
          i * 9 - 9,
        ),
      )
      .join(''),
  'skipping-rope': () =>
    [
      line('M-30 6 Q-42 -42 -6 -38 Q34 -34 20 0 Q8 30 -6 10 Q-16 -12 10 -16 Q36 -18 30 8', '#4FA6FA', 6),
      ...[-30, 30].map((x) => rect(x - 7, 4, 14, 36, 7, { fill: face('coral'), filter: soft(3) })),
      ...[-30, 30].map((x) => rect(x - 7, 14, 14, 5, 0, { fill: '#fff', opacity: 0.6 })),
    ].join(''),
  // Eight holes at a step of 9.6 end at x 36.6, inside the coral strip that ends at 41.
  harmonica: () =>
    turned(-14, [
      rect(-45, -19, 90, 38, 9, { fill: steel, filter: soft(4) }),
      rect(-41, -5, 82, 18, 4, face('coral')),
      ...Array.from({ length: 8 }, (_, i) => rect(-37 + i * 9.6, -1, 6.4, 10, 2, dark)),
      rect(-30, -14, 60, 4, 2, '#A79DBE'),
    ]),
  // The mouthpiece comes first so that the body covers its lower end. The rows hold x, y and
  // radius.
  ocarina: () =>
    turned(-12, [
      rect(2, -36, 17, 26, 5, { fill: face('mint'), filter: soft(3) }),
      path('M-44 6 Q-40 -20 -4 -21 Q34 -22 44 -2 Q40 28 2 29 Q-38 30 -44 6Z', {
        fill: face('mint'),
        filter: soft(6),
      }),
      ...[
        [-28, 3, 4],
        [-15, -6, 4.6],
        [-12, 10, 4],
        [0, 2, 4.6],
        [24, -5, 4],
        [28, 9, 4.6],
      ].map(([x, y, r]) => circle(x!, y!, r!, '#12695A')),
    ]),
  // Bars shrink by 6 and start 3 lower each time, so all stay centred on y 1, as do the two
  // converging rails.
  xylophone: () =>
    [
      line('M-40 -22 L40 -12 M-40 24 L40 14', '#C98348', 7),
      ...rainbow.map((tone, i) =>
        rect(-43 + i * 12.4, -36 + i * 3, 10.6, 74 - i * 6, 4, { fill: face(tone), filter: soft(2.6) }),
      ),
      line('M-8 42 L34 -26', '#E8B07A', 4.5),
      circle(35, -28, 8.5, { fill: face('honey'), filter: soft(3) }),
    ].join(''),
  // Radius 38 is the middle of the wooden rim, between 33 and 43. The jingles reach in to 30, so
  // they must follow the skin.
  tambourine: () =>
    [
      circle(0, 0, 43, { fill: timber, filter: soft(5) }),
      circle(0, 0, 33, { fill: radial(['#FFFDF6', '#F5DFC2']), filter: soft(2) }),
      ringOf(
        6,
        38,
        (x, y) => circle(x, y, 8, { fill: face('honey'), filter: soft(2.4) }) + circle(x, y, 2.4, '#A94A12'),
      ),
      emoji('red-heart', 0, 1, 26),
    ].join(''),
  'music-box': () =>
    [
      path('M-36 -6 L-30 -38 H42 L36 -6Z', { fill: face('rose'), filter: soft(4) }),
      path('M-29 -10 L-25 -32 H35 L31 -10Z', '#7A3552'),
      emoji('ballet-shoes', 3, -16, 30),
      rect(-38, -6, 76, 44, 7, { fill: face('coral'), filter: soft(5) }),
      emoji('musical-notes', -6, 16, 30),
      line('M38 16 H45 V4', '#B9B2CC', 4),
      circle(44, 3, 4.5, { fill: face('honey') }),
    ].join(''),

  'magic-cube': () => {
    // Draws one face as a flat 42 unit square, nine tones row by row, and lets the matrix slant
    // it. The third tile ends at 1.6 + 26.8 + 12 = 40.4, leaving the same 1.6 margin as at the
    // start. The shade lies on top to darken the tiles as well.
    const side = (tones: readonly ToneName[], matrix: string, shade: number) =>
      group(
        [
          rect(0, 0, 42, 42, 3, '#3D3156'),
          ...tones.map((tone, i) =>
            rect(1.6 + (i % 3) * 13.4, 1.6 + Math.floor(i / 3) * 13.4, 12, 12, 2.6, face(tone)),
          ),
          rect(0, 0, 42, 42, 3, { fill: '#32183A', opacity: shade }),
        ],
        { transform: `matrix(${matrix})` },
      );
    // Puts b in two opposite corners, c in the centre and a on the other six tiles.
    const mix = (a: ToneName, b: ToneName, c: ToneName) => [a, a, b, a, c, a, b, a, a];
    // The matrices must agree: top 0, 42, left 42, 0 and right 0, 0 all land at about 0, -1, the
    // corner where the faces meet.
    return group(
      [
        side(mix('milk', 'honey', 'leaf'), '.92 -.5 .92 .5 -38.6 -22', 0),
        side(mix('coral', 'coral', 'sky'), '.92 .5 0 1.06 -38.6 -22', 0.06),
        side(mix('sky', 'leaf', 'honey'), '.92 -.5 0 1.06 0 -1', 0.16),
      ],
      { filter: soft(3) },
    );
  },
  // Seven pieces fill the 84 unit square exactly; the white lines retrace their edges, so a moved
  // corner must change in both. One filter on the group shades them as a single slab.
  tangram: () =>
    group(
      [
        path('M-42 -42 L42 -42 L0 0Z', '#F7666F'),
        path('M-42 -42 L-42 42 L0 0Z', '#4FA6FA'),
        path('M42 -42 V0 L21 -21Z', '#FFC24D'),
        path('M0 0 L21 -21 L42 0 L21 21Z', '#74C64F'),
        path('M0 0 L21 21 L-21 21Z', '#9170F2'),
        path('M-21 21 L21 21 L0 42 L-42 42Z', '#FFA63D'),
        path('M42 0 V42 H0Z', '#3FC6A4'),
        path('M-42 -42 L42 42 M42 -42 L-42 42 M42 0 L0 42 M21 -21 L42 0 M-21 21 H21', {
          stroke: '#FFFDF8',
          strokeWidth: 3,
        }),
      ],
      { filter: soft(4) },
    ),
  'rainbow-beads': () =>
    circle(0, 0, 31, { stroke: '#C9BDD8', strokeWidth: 3 }) +
    ringOf(14, 31, (x, y, i) => circle(x, y, 9, { fill: face(rainbow[i % 7]!), filter: soft(3) })),
  'friendship-bracelet': () =>
    [
      line('M-8 30 L-20 45 M8 30 L20 45', '#F7666F', 4),
      ...(['coral', 'honey', 'sky'] as const).map((tone, i) =>
        ellipse(0, -6, 38 - i * 7, 34 - i * 7, {
          stroke: face(tone),
          strokeWidth: 7.6,
          dash: i === 1 ? '9 9' : undefined,
        }),
      ),
      emoji('red-heart', 0, 24, 28),
    ].join(''),
  // Rows hold x, y, radius, tone and swirl colour. Each marble is drawn at radius 22 and scaled,
  // so 18 gives about 0.82 and shrinks swirl and gloss too. The casts mean that swapped values in
  // a row go unnoticed by the compiler.
  marbles: () =>
    [
      [-20, 16, 22, 'sky', '#FFC24D'],
      [22, 20, 18, 'leaf', '#F7666F'],
      [6, -20, 22, 'rose', '#5FB3FA'],
    ]
      .map(([x, y, r, tone, swirl]) =>
        group(
          [
            circle(0, 0, 22, { fill: face(tone as ToneName), filter: soft(5) }),
            path('M-12 8 Q-4 -12 2 0 T13 -8', { stroke: swirl as string, strokeWidth: 7 }),
            ellipse(-8, -11, 6, 4, { fill: '#fff', opacity: 0.85 }),
          ],
          { transform: `translate(${x} ${y}) scale(${Number(r) / 22})` },
        ),
      )
      .join(''),
  // The blades turn in quarter steps around 0, 0; the group is then tilted and moved to 0, -10,
  // where the hub must sit.
  pinwheel: () =>
    [
      line('M2 -10 L8 44', '#E8B07A', 5.5),
      group(
        (['coral', 'honey', 'leaf', 'sky'] as const).map((tone, i) =>
          turned(
            i * 90,
            path('M0 0 L0 -36 Q26 -34 27 -10Z', { fill: face(tone), filter: soft(3) }) +
              path('M0 0 L0 -36 L13 -17Z', { fill: '#fff', opacity: 0.3 }),
          ),
        ),
        { transform: 'translate(0 -10) rotate(12)' },
      ),
      circle(0, -10, 5.5, { fill: face('milk'), filter: soft(2) }),
    ].join(''),
  'ring-toss': () =>
    [
      ellipse(0, 34, 42, 10, { fill: timber, filter: soft(4) }),
      rect(-5, -42, 10, 76, 5, { fill: timber, filter: soft(2.6) }),
      ...(['sky', 'honey', 'coral'] as const).map((tone, i) =>
        ellipse(0, 24 - i * 13, 28 - i * 3, 7.5, { stroke: face(tone), strokeWidth: 8 }),
      ),
      rect(-5, -42, 10, 34, 5, timber),
    ].join(''),
  // The first two wheels both touch y 39, as 20 + 19 and 26 + 13; the third ends at 34.
  tricycle: () =>
    [
      line('M18 -32 L26 18 M20 -18 L-24 12 L-24 18 M-12 2 L-14 -10', '#F7666F', 7),
      line('M8 -36 L28 -34', '#6B5A86', 6),
      rect(-28, -17, 28, 9, 4.5, { fill: dark, filter: soft(2) }),
      ...(
        [
          [26, 20, 19],
          [-24, 26, 13],
          [-38, 24, 10],
        ] as const
      ).map(([x, y, r]) => circle(x, y, r, { fill: dark, filter: soft(3) }) + circle(x, y, r * 0.55, face('honey'))),
    ].join(''),
  // The board hides the upper legs, and the ledge covers the board's lower edge at y 20.
  easel: () =>
    [
      line('M-12 -40 L-30 42 M12 -40 L30 42 M0 -40 V30', '#C98348', 6),
      rect(-34, -30, 68, 50, 5, { fill: paper, filter: soft(3) }),
      path('M-22 8 Q-10 -20 0 0 T22 -8', { stroke: '#4FA6FA', strokeWidth: 6 }),
      circle(-16, -16, 6.5, '#FFC24D'),
      circle(18, 8, 5, '#F7666F'),
      rect(-38, 19, 76, 7, 3.5, { fill: timber, filter: soft(2) }),
    ].join(''),
  'baby-shoes': () =>
    [
      [-13, -9],
      [9, 12],
    ]
      .map(([x, y]) =>
        group(
          [
            path('M-28 20 V-16 Q-28 -22 -20 -22 H-6 Q0 -22 1 -14 Q4 -4 18 -2 Q32 2 32 20Z', {
              fill: face('sky'),
              filter: soft(4),
            }),
            rect(-30, 15, 64, 10, 5, { fill: paper, filter: soft(2) }),
            rect(-16, -9, 24, 8, 4, face('honey')),
            circle(4, -5, 2.6, '#fff'),
          ],
          { transform: `translate(${x} ${y}) scale(.86)` },
        ),
      )
      .join(''),
} satisfies Record<string, () => Svg>;
