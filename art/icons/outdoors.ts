/*
 * Draws gear for trips, sports and camping as functions that return SVG markup, painted from back
 * to front. Two drawings are reused at another size: the daisy is an icon itself and also
 * decorates the watering can at 0.27, and the leaf parcel, which spans about y -296 to 2, becomes
 * -44 to 46 after scaling by 0.3 and moving down 45. The blanket's stripes are laid over a 120
 * unit square and clipped by the same outline that is then stroked on top, so both copies of that
 * path must change together. ownIcons spreads the record after playthings and before household.
 */
import { emoji } from '#art/kit/emoji';
import { soft } from '#art/kit/light';
import { circle, down, ellipse, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import type { ToneName } from '#art/kit/tones';
import { leafParcel } from './leafParcel';
import { dark, face, line, paper, steel, timber, turned } from './parts';

/** The set's white flower has a teacher's praise written on it. */
const daisy = (): Svg =>
  [0, 72, 144, 216, 288]
    .map((turn) => turned(turn, ellipse(0, -25, 18, 22, { fill: paper, filter: soft(3) })))
    .join('') + circle(0, 0, 13, face('honey'));

/** What goes along on an outing. */
export const outdoors = {
  'rice-dumpling': () => place(0, 45, leafParcel(), { scale: 0.3 }),
  'sand-shovel': () => shovel('honey', 'coral'),
  'butterfly-net': () =>
    [
      line('M-2 6 L-36 43', '#E8B07A', 7),
      path('M-8 -6 Q-4 34 26 34 Q46 30 40 -14Z', { fill: '#DDF0FF', opacity: 0.85, filter: soft(4) }),
      path('M0 -2 L20 33 M12 -8 L31 31 M24 -12 L38 22 M-4 12 L38 2 M4 26 L40 14', {
        stroke: '#9CC9EE',
        strokeWidth: 2,
      }),
      group(ellipse(0, 0, 27, 15, { fill: '#C4E2F8', stroke: '#2F79D2', strokeWidth: 6 }), {
        transform: 'translate(16 -12) rotate(-16)',
      }),
      emoji('butterfly', 20, -26, 34),
    ].join(''),
  'insect-box': () =>
    [
      path('M-27 -33 Q0 -58 27 -33', { stroke: '#C08A3E', strokeWidth: 6 }),
      rect(-36, -28, 72, 70, 13, { fill: '#DDF3FF', filter: soft(4) }),
      path('M-32 28 Q-14 18 4 27 T32 24 V32 Q32 38 25 38 H-25 Q-32 38 -32 32Z', '#94D45F'),
      emoji('beetle', 1, 9, 50),
      path('M-26 -12 V24', { stroke: '#FFFFFF', strokeWidth: 6, opacity: 0.85 }),
      rect(-42, -36, 84, 19, 8, { fill: face('leaf'), filter: soft(4) }),
      ...[-24, -8, 8, 24].map((x) => circle(x, -27, 3.4, '#3F6B3A')),
    ].join(''),
  'zoo-map': () =>
    [
      group(
        [
          path('M-44 -30 L-15 -38 V32 L-44 40Z', '#B5E778'),
          path('M-15 -38 L15 -30 V40 L-15 32Z', '#94D45F'),
          path('M15 -30 L44 -38 V32 L15 40Z', '#B5E778'),
        ],
        { filter: soft(4) },
      ),
      path('M-38 28 Q-20 2 0 8 T36 -22', { stroke: '#FFF3DF', strokeWidth: 6, dash: '7 9' }),
      emoji('lion', -20, -12, 32),
      emoji('elephant', 20, 16, 34),
    ].join(''),
  'city-gate': () =>
    [
      path('M-45 -2 H45 V40 H-45Z', { fill: down('#C9BDD0', '#94869F'), filter: soft(4) }),
      ...[-40, -24, 24, 40].map((x) => rect(x - 5, -9, 10, 10, 2, '#B9ACC2')),
      path('M-44 12 H44 M-44 26 H44 M-30 0 V12 M30 12 V26 M-34 26 V40', {
        stroke: '#7F7190',
        strokeWidth: 2,
        opacity: 0.6,
      }),
      path('M-14 40 V22 Q-14 8 0 8 Q14 8 14 22 V40Z', '#4B3358'),
      rect(-22, -22, 44, 22, 2, { fill: face('coral'), filter: soft(2) }),
      ...[-11, 0, 11].map((x) => rect(x - 3, -16, 6, 12, 2, '#FFD25E')),
      path('M-38 -19 Q-20 -24 -12 -42 H12 Q20 -24 38 -19 Q0 -13 -38 -19Z', { fill: dark, filter: soft(4) }),
    ].join(''),
  'battle-ropes': () =>
    [
      line('M-36 -30 Q-14 -48 -8 -14 T18 6 T30 36', '#6B5A86', 10),
      line('M-42 2 Q-24 -16 -14 10 T8 30 T30 38', '#4FA6FA', 10),
      turned(60, rect(-7, -13, 14, 24, 6, { fill: face('coral'), filter: soft(2.4) }), -34, -30),
      turned(50, rect(-7, -13, 14, 24, 6, { fill: face('coral'), filter: soft(2.4) }), -38, 2),
    ].join(''),
  'picnic-blanket': () =>
    [
      group(
        [
          rect(-60, -60, 120, 120, 0, '#FFFDF8'),
          ...[-44, -16, 12, 40].flatMap((at) => [
            rect(at, -60, 14, 120, 0, { fill: '#F7666F', opacity: 0.6 }),
            rect(-60, at, 120, 14, 0, { fill: '#F7666F', opacity: 0.6 }),
          ]),
        ],
        { clip: inside(path('M-26 -14 H30 L45 38 H-45Z')) },
      ),
      path('M-26 -14 H30 L45 38 H-45Z', { stroke: '#F7666F', strokeWidth: 4 }),
      emoji('basket', -8, -10, 58),
      emoji('red-apple', 27, 15, 24),
    ].join(''),
  daisy,
  'watering-can': () =>
    [
      path('M14 -14 Q46 -20 40 10 Q36 26 18 26', { stroke: '#2F79D2', strokeWidth: 7 }),
      line('M-14 22 L-36 -18', '#4FA6FA', 9),
      turned(-28, rect(-12, -6, 24, 10, 4, { fill: face('honey'), filter: soft(2.4) }), -38, -21),
      path('M-18 -14 H20 L25 36 Q2 42 -23 36Z', { fill: face('sky'), filter: soft(5) }),
      ellipse(1, -14, 19, 6, '#2F79D2'),
      path('M-14 -16 Q0 -46 16 -16', { stroke: '#4FA6FA', strokeWidth: 6 }),
      place(1, 13, daisy(), { scale: 0.27 }),
    ].join(''),
  'red-cap': () =>
    [
      path('M-36 12 Q-36 -32 2 -32 Q34 -30 34 12Z', { fill: face('coral'), filter: soft(6) }),
      path('M-4 -31 Q-12 -10 -10 12', { stroke: '#CC3F55', strokeWidth: 2.6 }),
      path('M-38 9 Q0 -4 34 8 Q50 16 44 24 Q10 14 -34 20 Q-42 16 -38 9Z', { fill: '#D9434F', filter: soft(4) }),
      circle(1, -33, 4.5, '#CC3F55'),
      circle(12, -9, 10, paper),
      emoji('red-heart', 12, -8.5, 14),
    ].join(''),
  'sun-hat': () =>
    [
      ellipse(0, 16, 45, 17, { fill: down('#FFE7AE', '#E9B765'), filter: soft(5) }),
      path('M-25 14 Q-26 -28 0 -29 Q26 -28 25 14 Q0 23 -25 14Z', { fill: down('#FFF0C9', '#F2C97D'), filter: soft(5) }),
      path('M-26 2 Q0 12 26 2 L25.5 14 Q0 24 -25.5 14Z', face('sky')),
    ].join(''),
  'trekking-poles': () =>
    [-13, 13]
      .map((x) =>
        turned(
          26,
          [
            rect(-3.4, -20, 6.8, 60, 3, { fill: steel, filter: soft(2) }),
            rect(-3.4, 2, 6.8, 20, 1, face('coral')),
            path('M0 48 L-3.6 38 H3.6Z', '#6B5A86'),
            ellipse(0, 34, 10, 4, { fill: dark, filter: soft(2) }),
            path('M-5 -40 Q-20 -28 -4 -16', { stroke: '#F7666F', strokeWidth: 3.6 }),
            rect(-7, -48, 14, 32, 6, { fill: dark, filter: soft(3) }),
          ],
          x,
          x / 3,
        ),
      )
      .join(''),
  'folding-stool': () =>
    [
      line('M-30 -14 L28 40 M30 -14 L-28 40', '#C98348', 8),
      path('M-38 -22 H38 Q34 -4 0 -4 Q-34 -4 -38 -22Z', { fill: face('sky'), filter: soft(4) }),
      path('M-14 -21 V-6 M14 -21 V-6', { stroke: '#fff', strokeWidth: 5, opacity: 0.7 }),
      circle(0, 13, 4, '#FFD25E'),
    ].join(''),
  // The cord is painted first and starts at -26, -22, the very centre of the ring that is painted
  // last, so the two must move together. The body's edge passes close by, at about -26.6, -19.6,
  // so the ring sits astride it and looks fastened there. The ball has to stay inside the round
  // opening: its centre lies 3.6 units from the opening's centre, and 3.6 + 8 = 11.6 is below the
  // radius of 14. With these radii the ball could move at most 6 units off centre before crossing
  // the rim. The dark slot starts on the body's top edge, y -22, and narrows downwards.
  whistle: () =>
    [
      path('M-26 -22 Q-44 -40 -30 -44', { stroke: '#4FA6FA', strokeWidth: 5 }),
      path('M-16 -22 H44 V-4 H16 Q16 34 -14 34 Q-42 32 -42 5 Q-40 -20 -16 -22Z', {
        fill: face('coral'),
        filter: soft(6),
      }),
      path('M8 -22 H20 L12 -8Z', '#7A2038'),
      circle(-13, 6, 14, { fill: '#CC3F55' }),
      circle(-11, 9, 8, { fill: face('honey'), filter: soft(2) }),
      circle(-26, -22, 6, { stroke: '#B9B2CC', strokeWidth: 4 }),
    ].join(''),
  'camping-lantern': () =>
    [
      path('M-22 -24 Q0 -62 22 -24', { stroke: '#8E80AC', strokeWidth: 5 }),
      rect(-21, -20, 42, 46, 6, { fill: down('#FFF6C9', '#FFC24D'), filter: soft(3) }),
      ellipse(0, 4, 8, 13, '#FFFDF0'),
      path('M-13 -18 V24 M13 -18 V24', { stroke: '#3F9A86', strokeWidth: 4 }),
      path('M-26 -16 L-15 -32 H15 L26 -16Z', { fill: face('mint'), filter: soft(3) }),
      rect(-27, 23, 54, 19, 6, { fill: face('mint'), filter: soft(4) }),
      circle(0, 32, 4, '#FFFDF8'),
    ].join(''),
  'glow-sticks': () =>
    (['rose', 'leaf', 'sky'] as const)
      .map((tone, i) =>
        turned(
          i * 30 - 30,
          [
            rect(-8, -44, 16, 72, 8, { fill: face(tone), opacity: 0.3 }),
            rect(-5, -42, 10, 68, 5, { fill: face(tone), filter: soft(2.4) }),
            rect(-2, -36, 3.4, 54, 1.7, { fill: '#fff', opacity: 0.8 }),
            rect(-5.6, 24, 11.2, 14, 4, paper),
          ],
          i * 9 - 9,
          5,
        ),
      )
      .join(''),
  // Everything is handed to turned as one list, so the flask, its band and the picture tilt
  // together by 10 and stay lined up; no join is needed because turned accepts a list. The cap
  // comes after the body and reaches down to y -19, five units past the body's top at -24, which
  // closes the seam. The steel band has square corners and the full width of 40, which works since
  // the body's rounded shoulders, radius 9, end at -15 and the band starts at -12. Moved above
  // -15, its corners would stick out past the curve.
  thermos: () =>
    turned(10, [
      rect(-20, -24, 40, 69, 9, { fill: face('mint'), filter: soft(5) }),
      rect(-20, -12, 40, 6, 0, steel),
      rect(-16, -45, 32, 26, 7, { fill: steel, filter: soft(4) }),
      emoji('snow-capped-mountain', 0, 16, 28),
    ]),
  'bike-helmet': () =>
    [
      path('M-30 12 Q-18 40 2 40 M22 14 Q16 36 2 40', { stroke: '#6B5A86', strokeWidth: 4 }),
      path('M-44 14 Q-46 -34 4 -36 Q42 -34 45 8 Q24 18 -44 14Z', { fill: face('sky'), filter: soft(6) }),
      ...['M-32 2 Q-28 -18 -12 -25', 'M-14 4 Q-8 -16 8 -27', 'M6 4 Q14 -14 24 -22'].map((d) =>
        path(d, { stroke: '#174E95', strokeWidth: 7 }),
      ),
      path('M-44 14 Q0 20 45 8', { stroke: '#FFFDF8', strokeWidth: 5 }),
    ].join(''),
  'head-lamp': () =>
    [
      ellipse(0, -8, 40, 24, { stroke: '#CC3F55', strokeWidth: 11 }),
      ellipse(0, -8, 40, 24, { stroke: '#FFA59B', strokeWidth: 3, dash: '8 8' }),
      rect(-20, -4, 40, 34, 10, { fill: dark, filter: soft(4) }),
      circle(0, 13, 13, { fill: down('#FFFBE0', '#FFD25E'), filter: soft(2) }),
      path('M-18 36 L-25 45 M0 38 V47 M18 36 L25 45', { stroke: '#FFC24D', strokeWidth: 5 }),
    ].join(''),
  'rolled-mat': () =>
    turned(-14, [
      rect(-40, -20, 76, 40, 17, { fill: face('leaf'), filter: soft(6) }),
      ellipse(30, 0, 14, 20, { fill: '#B5E778', filter: soft(3) }),
      path('M30 0 q4 -5 6 1 q-1 9 -8 7 q-8 -6 -3 -15 q9 -8 14 3', { stroke: '#4C9A35', strokeWidth: 3 }),
      ...[-24, 4].map((x) => rect(x, -21, 8, 42, 3, { fill: dark, filter: soft(1.6) })),
    ]),
  // The outline is symmetrical about x 0 and runs from y -46 to 46. At 18, 14 the incoming curve
  // leaves its control point by -3, 36 and the outgoing one heads by -2, 24, the same direction,
  // so the side has no kink there; moving one control point alone would bend it. The coloured band
  // is not clipped but written to follow the outline: its lower corners are the same points, ±18
  // at y 14, and its upper ones, ±18.5 at y -2, overlap an edge that lies near 18.1. The white
  // stripe comes last, crosses the band and stops 4 units short of both tips.
  surfboard: () =>
    turned(28, [
      path('M0 -46 Q21 -22 18 14 Q16 38 0 46 Q-16 38 -18 14 Q-21 -22 0 -46Z', { fill: face('honey'), filter: soft(5) }),
      path('M-18.5 -2 Q0 8 18.5 -2 L18 14 Q0 24 -18 14Z', face('coral')),
      path('M0 -42 V42', { stroke: '#fff', strokeWidth: 2.6, opacity: 0.8 }),
    ]),
  'water-pouch': () =>
    [
      path('M6 -30 Q44 -46 40 -4 Q38 14 42 26', { stroke: '#4FA6FA', strokeWidth: 6 }),
      rect(37, 24, 11, 16, 4, { fill: dark }),
      rect(-34, -30, 58, 73, 15, { fill: down('#E2F6FF', '#8FD0FA'), filter: soft(5) }),
      path('M-29 -2 Q-18 -9 -5 -2 T19 -2 V26 Q19 38 8 38 H-18 Q-29 38 -29 26Z', { fill: '#4FA6FA', opacity: 0.75 }),
      rect(-18, -42, 26, 17, 6, { fill: face('coral'), filter: soft(3) }),
    ].join(''),
  'guitar-picks': () =>
    [
      [-15, -8, -18, 'coral'],
      [15, 6, 14, 'sky'],
    ]
      .map(([x, y, angle, tone]) =>
        turned(
          angle as number,
          path('M-23 -18 Q0 -28 23 -18 Q28 -12 22 2 Q12 24 0 28 Q-12 24 -22 2 Q-28 -12 -23 -18Z', {
            fill: face(tone as ToneName),
            filter: soft(4),
          }) + emoji('musical-note', 0, -3, 22),
          x as number,
          y as number,
        ),
      )
      .join(''),
  'sleeping-bag': () =>
    turned(20, [
      path('M-24 -20 Q-24 -46 0 -46 Q24 -46 24 -20 L18 38 Q16 46 0 46 Q-16 46 -18 38Z', {
        fill: face('violet'),
        filter: soft(6),
      }),
      ellipse(0, -24, 16, 14, '#44298F'),
      ellipse(0, -21, 14, 10, { fill: paper, filter: soft(2) }),
      path('M0 -8 V40', { stroke: '#FFD25E', strokeWidth: 3.4, dash: '1 5' }),
      path('M-20 6 Q0 12 20 6 M-18 24 Q0 30 18 24', { stroke: '#6A4BCB', strokeWidth: 3 }),
    ]),
  // The arms go first, then the rotors, then the body, which hides the point where the arms cross.
  // Each row gives the x and y of one corner, and its rotor and motor are joined into one string
  // so that the motor covers the rotor's middle. For the row 32, 14 the motor spans y 9 to 21 and
  // so hides the arm's end at 16. The lower rotors reach inwards to x ±17 at y 10, where the
  // rounded body is about 16.95 wide on each side, so they just touch it. The exclamation marks
  // affect type checking alone: a row lacking a number would yield NaN coordinates.
  drone: () =>
    [
      line('M-32 -16 L32 16 M32 -16 L-32 16', '#8E80AC', 7),
      ...[
        [-32, -18],
        [32, -18],
        [-32, 14],
        [32, 14],
      ].map(
        ([x, y]) =>
          ellipse(x!, y! - 4, 15, 5, { fill: '#9CD3FA', opacity: 0.85 }) +
          rect(x! - 3.5, y! - 5, 7, 12, 3, { fill: dark, filter: soft(1.6) }),
      ),
      rect(-19, -14, 38, 30, 13, { fill: paper, filter: soft(5) }),
      circle(0, 10, 10, { fill: dark, filter: soft(2) }),
      circle(0, 10, 5, '#5FB3FA'),
      circle(-8, -6, 2.6, '#74C64F'),
      circle(8, -6, 2.6, '#F7666F'),
    ].join(''),
  'coffee-kettle': () =>
    [
      path('M22 -12 Q48 -14 42 12 Q38 24 24 24', { stroke: '#C98348', strokeWidth: 7 }),
      path('M-18 28 Q-36 26 -30 0 Q-28 -14 -43 -18', { stroke: '#A79DBE', strokeWidth: 6 }),
      path('M-16 -16 H20 L29 30 Q30 38 22 38 H-18 Q-26 38 -25 30Z', { fill: steel, filter: soft(6) }),
      ellipse(2, -16, 19, 6, { fill: steel, filter: soft(2) }),
      circle(2, -26, 6, { fill: timber, filter: soft(2) }),
    ].join(''),
  'holed-coin': () =>
    [
      circle(0, 0, 42, { fill: steel, filter: soft(5) }),
      circle(0, 0, 34, { stroke: '#9C92B5', strokeWidth: 2.6 }),
      ...[-1, 1].map((side) =>
        path(`M${side * 24} 12 Q${side * 30} -8 ${side * 16} -24`, { stroke: '#8E80AC', strokeWidth: 5 }),
      ),
      circle(0, 0, 11, { fill: '#6B5A86' }),
      circle(1, 1.5, 9.5, '#E2F3FF'),
    ].join(''),
} satisfies Record<string, () => Svg>;

/**
 * Handle parts and blade take separate tones, and face turns each name into a paint that serves as
 * a fill for the shaft and as a stroke for the grip. The shaft is painted first because both its
 * ends are hidden: its top at y -30 lies under the grip's lower bar, which covers -35.5 to -28.5,
 * and its foot at 12 lies under the blade, whose upper edge arches to 3. The grip's stroke of 7
 * adds 3.5 outside its path, so the tool runs from -47.5 to 47 before the whole is turned by 38. A
 * longer shaft therefore needs grip or blade moved as well.
 */
function shovel(blade: ToneName, handle: ToneName): Svg {
  return turned(38, [
    rect(-4.5, -30, 9, 42, 4, { fill: face(handle), filter: soft(2.4) }),
    path('M-13 -32 V-44 H13 V-32Z', { stroke: face(handle), strokeWidth: 7 }),
    path('M-20 6 Q0 0 20 6 L19 28 Q14 44 0 47 Q-14 44 -19 28Z', { fill: face(blade), filter: soft(5) }),
    path('M0 12 V34', { stroke: '#fff', strokeWidth: 4, opacity: 0.5 }),
  ]);
}
