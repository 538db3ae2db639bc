/*
 * Draws small pictures of tools, clothes, kitchen things and pet gear, each as a function without
 * arguments that builds its SVG markup afresh when called. Shapes are joined into one string in
 * painting order, so a later shape covers an earlier one, and changing the order changes what is
 * hidden. Gradients such as timber and steel come ready made from the shared parts, while face
 * looks up a tone on the spot. Four pins share one helper at the end of the module. The finished
 * record is spread into ownIcons, where a later record with the same key would replace the entry.
 */
import { emoji } from '#art/kit/emoji';
import { soft } from '#art/kit/light';
import { circle, down, ellipse, group, path, rect, type Svg } from '#art/kit/svg';
import { dark, face, line, paper, steel, timber, turned } from './parts';

/** Tools, machines, clothes and what the cat gets. */
export const household = {
  // The strap and waist ties come first so that the bib hides their inner ends: the strap ends at
  // y -30, two units below the bib's top edge, and the ties start at x ±26, inside a side edge
  // near ±29. A quadratic curve reaches half way to its control point, so the strap with ends at
  // -30 and control at -56 peaks at -43 and stays within the icon's usual height.
  apron: () =>
    [
      path('M-15 -30 Q0 -56 15 -30', { stroke: '#2F79D2', strokeWidth: 5 }),
      path('M-26 0 L-44 8 M26 0 L44 8', { stroke: '#2F79D2', strokeWidth: 5 }),
      path('M-17 -32 H17 Q18 -10 29 -2 L32 36 Q32 43 25 43 H-25 Q-32 43 -32 36 L-29 -2 Q-18 -10 -17 -32Z', {
        fill: face('sky'),
        filter: soft(5),
      }),
      path('M-19 12 H19 V26 Q19 34 11 34 H-11 Q-19 34 -19 26Z', { fill: face('milk'), filter: soft(2.4) }),
      emoji('carrot', 0, 20, 20),
    ].join(''),
  // The dark ellipse is the inside of the band, seen above the front panel's sagging top edge. Top
  // edge, bottom edge and both yellow stripes have a control point 16 lower than their ends, so
  // each sags by 8 in the middle: -24 to -16, -12 to -4, 20 to 28 and 28 to 36. Keep that
  // difference equal when moving one, or the stripes stop running parallel to the edges.
  armband: () =>
    [
      ellipse(0, -24, 34, 10, '#8E2038'),
      path('M-36 -24 Q0 -8 36 -24 L33 28 Q0 44 -33 28Z', { fill: face('coral'), filter: soft(6) }),
      path('M-35 -12 Q0 4 35 -12 M-33.5 20 Q0 36 33.5 20', { stroke: '#FFD25E', strokeWidth: 4 }),
      emoji('star', 0, 14, 27),
    ].join(''),
  // The call goes to the module's badge function, not back to this entry, because an object key
  // creates no variable. That function stands below the record, which works since function
  // declarations are hoisted.
  badge: () => badge(emoji('star', 0, -1, 38)),
  'school-badge': () => badge(emoji('open-book', 0, 0, 40)),
  'class-badge': () => badge(emoji('cat', 0, 0, 42)),
  'heart-badge': () => badge(emoji('red-heart', 0, 1, 36)),
  'rubber-stamp': () =>
    [
      circle(0, -30, 14, { fill: timber, filter: soft(4) }),
      path('M-8 -22 H8 L13 8 H-13Z', { fill: timber, filter: soft(3) }),
      rect(-28, 6, 56, 17, 6, { fill: timber, filter: soft(4) }),
      rect(-25, 22, 50, 7, 2, '#CC3F55'),
      ellipse(0, 39, 33, 5, { fill: '#F7666F', opacity: 0.75 }),
    ].join(''),
  // Both tools are drawn upright around their own 0, 0, then turned opposite ways and shifted
  // apart; the fork comes second and lies on top where they meet. Neighbouring parts overlap so
  // that no gap opens: the trowel's handle ends at y -11 while its neck starts at -14, and the
  // neck ends at 2 while the blade starts at 0. The fork's stem and three prongs are one path, so
  // they share a single softening filter of 0.3 × 5 = 1.5.
  trowel: () =>
    [
      turned(
        -24,
        [
          rect(-5.5, -45, 11, 34, 5, { fill: timber, filter: soft(2.6) }),
          rect(-2.6, -14, 5.2, 16, 2, steel),
          path('M-13 0 H13 Q15 26 0 44 Q-15 26 -13 0Z', { fill: steel, filter: soft(4) }),
        ],
        -16,
        0,
      ),
      turned(
        20,
        [
          rect(-5.5, -45, 11, 34, 5, { fill: face('coral'), filter: soft(2.6) }),
          line('M0 -12 V8 M-13 36 V14 Q-13 8 0 8 Q13 8 13 14 V36 M0 8 V38', '#A79DBE', 5),
        ],
        18,
        0,
      ),
    ].join(''),
  'sewing-machine': () =>
    [
      rect(-44, 22, 88, 19, 6, { fill: timber, filter: soft(4) }),
      path('M-40 -34 H30 Q40 -34 40 -24 V24 H17 V-8 H-20 V2 H-40Z', { fill: face('mint'), filter: soft(5) }),
      rect(-33, 0, 5, 20, 2, '#8E80AC'),
      path('M-40 20 H4', { stroke: '#FF7FA3', strokeWidth: 5 }),
      circle(41, -16, 8, { fill: dark, filter: soft(2.4) }),
      rect(-6, -45, 12, 12, 3, { fill: face('coral'), filter: soft(2) }),
      path('M-4 -42 L-30 -30 V0', { stroke: '#F7666F', strokeWidth: 2 }),
      circle(28, 4, 5, '#FFFDF8'),
    ].join(''),
  'first-aid-box': () =>
    [
      path('M-15 -22 V-36 H15 V-22', { stroke: '#B9B2CC', strokeWidth: 7 }),
      rect(-44, -25, 88, 64, 12, { fill: paper, filter: soft(6) }),
      rect(-44, 3, 88, 4, 0, '#D6CCE4'),
      circle(0, 6, 23, { fill: face('leaf'), filter: soft(3) }),
      path('M0 -6 V18 M-12 6 H12', { stroke: '#FFFDF8', strokeWidth: 8 }),
    ].join(''),
  'language-player': () =>
    [
      rect(-38, -16, 58, 58, 10, { fill: face('violet'), filter: soft(5) }),
      ...[-4, 4, 12].flatMap((y) => [-28, -20, -12].map((x) => circle(x, y, 2.6, '#44298F'))),
      circle(6, 4, 8, { fill: face('coral'), filter: soft(2) }),
      ...[-26, -9, 8].map((x) => rect(x - 6, 24, 12, 9, 3, { fill: paper, filter: soft(1.6) })),
      path('M-8 -43 H36 Q45 -43 45 -34 V-16 Q45 -7 36 -7 H28 L20 3 L18 -7 H-4 Q-12 -7 -12 -16 V-34 Q-12 -43 -8 -43Z', {
        fill: paper,
        filter: soft(4),
      }),
      path(
        'M-3 -16 L4 -35 L11 -16 M0 -22 H8 M20 -35 V-16 H27 Q33 -17 32 -22 Q31 -26 27 -26 H20 M27 -26 Q31 -27 30 -31 Q29 -35 25 -35 H20',
        {
          stroke: '#2F79D2',
          strokeWidth: 4,
        },
      ),
    ].join(''),
  'circuit-board': () =>
    [
      rect(-43, -35, 86, 70, 7, { fill: face('leaf'), filter: soft(5) }),
      path('M-34 -20 H-16 M-34 -6 H-16 M-34 8 H-16 M14 -8 H26 V-24 M14 6 H33 M-2 16 V26 H22', {
        stroke: '#FFE28A',
        strokeWidth: 3.4,
      }),
      rect(-17, -18, 32, 34, 4, { fill: dark, filter: soft(3) }),
      circle(27, -23, 6.5, { fill: face('coral'), filter: soft(2) }),
      circle(33, 6, 4, '#FFD25E'),
      rect(18, 19, 16, 10, 3, { fill: face('sky'), filter: soft(2) }),
      ...[-20, -6, 8].map((y) => circle(-34, y, 3.6, '#FFD25E')),
    ].join(''),
  'ankle-brace': () =>
    [
      path('M-20 -42 H12 V4 Q16 12 34 14 Q46 18 44 38 H-20 Q-26 20 -20 -42Z', {
        fill: down('#FFE0C4', '#F2B58E'),
        filter: soft(4),
      }),
      path('M-22 -26 H14 V4 Q16 12 26 13 L22 39 H-4 L-22 26 Q-25 0 -22 -26Z', { fill: face('sky'), filter: soft(5) }),
      path('M-23 -10 L14 2 M-23 14 L15 -12', { stroke: '#FFFDF8', strokeWidth: 7 }),
    ].join(''),
  'soy-milk-maker': () =>
    [
      path('M22 -12 Q46 -12 42 12 Q38 28 22 26', { stroke: '#CC3F55', strokeWidth: 8 }),
      path('M-28 -18 H24 L27 36 Q27 43 20 43 H-24 Q-31 43 -31 36Z', { fill: paper, filter: soft(5) }),
      path('M-24 4 H19 L21 30 H-25Z', down('#FFF6DC', '#F3DDAE')),
      path('M-30 -18 Q-28 -43 -2 -43 Q24 -43 26 -18Z', { fill: face('coral'), filter: soft(5) }),
      circle(-2, -29, 6, { fill: face('milk'), filter: soft(2) }),
      ...[-12, -1, 10].map((x, i) =>
        ellipse(x, i === 1 ? 13 : 21, 5.6, 4.6, { fill: face('honey'), filter: soft(1.6) }),
      ),
    ].join(''),
  'fencing-mask': () =>
    [
      path('M-32 6 Q-36 44 0 45 Q36 44 32 6Z', { fill: paper, filter: soft(5) }),
      path('M-34 4 Q-38 -44 0 -45 Q38 -44 34 4 Q30 28 0 30 Q-30 28 -34 4Z', { fill: steel, filter: soft(5) }),
      path('M-26 2 Q-30 -34 0 -36 Q30 -34 26 2 Q22 20 0 22 Q-22 20 -26 2Z', dark),
      path(
        'M-18 -26 V14 M-9 -33 V20 M0 -35 V21 M9 -33 V20 M18 -26 V14 M-20 -24 H20 M-26 -14 H26 M-27 -4 H27 M-25 6 H25 M-18 15 H18',
        { stroke: '#A79DBE', strokeWidth: 1.6, opacity: 0.8 },
      ),
    ].join(''),
  // The front covers the lower rim of the dark inner ellipse: its top edge sags to y -17, while
  // the ellipse reaches down to -15. The sides bulge to x ±32 at about y 3, which is why the white
  // stripes end at ±32 although the corners stand at ±30. Nothing clips the stripes, so a narrower
  // band needs shorter stripes too.
  wristband: () =>
    [
      ellipse(0, -24, 28, 9, '#96284E'),
      path('M-30 -24 Q0 -10 30 -24 Q34 4 30 28 Q0 43 -30 28 Q-34 4 -30 -24Z', { fill: face('sky'), filter: soft(6) }),
      path('M-32 -6 Q0 8 32 -6 M-32 12 Q0 26 32 12', { stroke: '#FFFDF8', strokeWidth: 6 }),
    ].join(''),
  'knee-pad': () =>
    [
      ...[-27, 19].map((y) => rect(-42, y, 84, 11, 5, { fill: dark, filter: soft(2) })),
      path('M-28 -36 Q0 -46 28 -36 Q34 0 26 36 Q0 46 -26 36 Q-34 0 -28 -36Z', { fill: face('sky'), filter: soft(5) }),
      ellipse(0, 0, 19, 24, { fill: face('honey'), filter: soft(4) }),
      path('M-10 -7 Q0 -1 10 -7 M-10 6 Q0 12 10 6', { stroke: '#E2762A', strokeWidth: 3 }),
    ].join(''),
  'savings-jar': () =>
    [
      emoji('jar', 0, 0, 94),
      emoji('coin', -10, 24, 26),
      emoji('coin', 12, 22, 26),
      emoji('coin', 1, 8, 26),
      emoji('red-heart', 0, -11, 18),
    ].join(''),
  'stage-suit': () => emoji('coat', -3, 3, 86) + emoji('sparkles', 24, -18, 42),
  // The handles are painted first so that the steel hides their upper ends at y 6. The two steel
  // halves are mirror images whose inner edges stand 6 units apart down to y -18, then slant
  // across and meet at 0, -12. Below that point the second half lies over the first, and the pivot
  // goes on last, over both.
  pliers: () =>
    [
      path('M-6 6 Q-29 16 -25 38', { stroke: '#F7666F', strokeWidth: 12 }),
      path('M6 6 Q29 16 25 38', { stroke: '#CC3F55', strokeWidth: 12 }),
      path('M-10 10 L-17 -16 Q-16 -38 -3 -44 V-18 L10 8Z', { fill: steel, filter: soft(3) }),
      path('M10 10 L17 -16 Q16 -38 3 -44 V-18 L-10 8Z', { fill: steel, filter: soft(3) }),
      circle(0, 3, 6, { fill: dark, filter: soft(2) }),
    ].join(''),
  'desk-lamp': () =>
    [
      ellipse(-12, 38, 26, 7, { fill: face('mint'), filter: soft(3) }),
      line('M-12 36 L-26 0 L2 -30', '#3FC6A4', 6),
      circle(-26, 0, 5, '#25987F'),
      path('M2 34 L10 2 L38 -14 L45 34Z', { fill: '#FFE28A', opacity: 0.55 }),
      turned(
        -30,
        [
          ellipse(0, 16, 16, 7, '#FFF6C9'),
          path('M-22 15 Q-18 -12 0 -13 Q18 -12 22 15 Q0 8 -22 15Z', { fill: face('mint'), filter: soft(4) }),
        ],
        16,
        -20,
      ),
    ].join(''),
  'vinyl-record': () =>
    [
      circle(0, 0, 43, { fill: dark, filter: soft(5) }),
      ...[36, 30, 24].map((r) => circle(0, 0, r, { stroke: '#8E80AC', strokeWidth: 1.6, opacity: 0.7 })),
      circle(0, 0, 16, face('coral')),
      circle(0, 0, 4, '#FFFDF8'),
      path('M-27 -17 Q-20 -27 -9 -31 M27 17 Q20 27 9 31', { stroke: '#fff', strokeWidth: 5, opacity: 0.35 }),
    ].join(''),
  // The window spans x -37 to 19, so the food sits at its middle, -9, and the knobs at 32, the
  // middle of the strip left between 19 and the right edge at 45. The last knob has radius 4
  // instead of 6.5, which keeps the gaps nearly even: 5 units between the first two and 5.5 before
  // the third. The feet start at y 32, one unit above the body's lower edge, so they join it
  // without a seam.
  oven: () =>
    [
      rect(-45, -33, 90, 66, 10, { fill: face('coral'), filter: soft(5) }),
      rect(-37, -24, 56, 48, 6, { fill: down('#5A3040', '#A8542E') }),
      path('M-34 14 H16', { stroke: '#D8C9E4', strokeWidth: 3 }),
      emoji('roasted-sweet-potato', -9, 0, 36),
      ...[-15, 3, 19].map((y, i) => circle(32, y, i === 2 ? 4 : 6.5, { fill: paper, filter: soft(2) })),
      ...[-32, 32].map((x) => rect(x - 6, 32, 12, 7, 3, dark)),
    ].join(''),
  // Keys are 13 wide at a step of 16.5, so the columns start at -23, -6.5 and 10 and the last ends
  // at 23, flush with the display. Rows step by 12.4 from -9, and the fourth ends at 37.6, inside
  // the body's edge at 44. The outer flatMap matters: with a plain map each row would stay an
  // inner array, and the final join would write commas between its keys into the markup.
  calculator: () =>
    [
      rect(-31, -44, 62, 88, 10, { fill: dark, filter: soft(5) }),
      rect(-23, -36, 46, 20, 4, down('#D9F7D0', '#A9DFA8')),
      path('M2 -31 V-21 M9 -31 H16 V-26 H9 V-21 H16', { stroke: '#2C661C', strokeWidth: 2.6 }),
      ...[0, 1, 2, 3].flatMap((row) =>
        [0, 1, 2].map((column) =>
          rect(-23 + column * 16.5, -9 + row * 12.4, 13, 9.4, 3, column === 2 ? face('honey') : paper),
        ),
      ),
    ].join(''),
  'camera-lens': () =>
    [
      circle(0, 0, 43, { fill: dark, filter: soft(6) }),
      circle(0, 0, 36, { stroke: '#8E80AC', strokeWidth: 3, dash: '2 5' }),
      circle(0, 0, 29, { stroke: '#F7666F', strokeWidth: 3 }),
      circle(0, 0, 25, { fill: down('#3C6FC4', '#241F55'), filter: soft(4) }),
      circle(0, 0, 12, '#1B1742'),
      ellipse(-9, -11, 8, 5, { fill: '#fff', opacity: 0.75 }),
      circle(9, 10, 3.6, { fill: '#B79BFF', opacity: 0.9 }),
    ].join(''),

  'cat-food': () =>
    [
      emoji('fish', 0, -17, 54),
      path('M-44 -2 H44 L33 34 Q32 39 26 39 H-26 Q-32 39 -33 34Z', { fill: face('sky'), filter: soft(6) }),
      rect(-45, -6, 90, 10, 5, { fill: face('milk'), filter: soft(2.4) }),
      emoji('paw-prints', 0, 20, 25),
    ].join(''),
  'pet-brush': () =>
    turned(-38, [
      rect(-6.5, 2, 13, 43, 6.5, { fill: face('coral'), filter: soft(3) }),
      ...Array.from({ length: 7 }, (_, i) => line(`M${-24 + i * 8} -26 V-42`, '#8E80AC', 3)),
      rect(-31, -29, 62, 33, 13, { fill: face('coral'), filter: soft(5) }),
      rect(-27, -29, 54, 8, 4, paper),
    ]),
  'laser-pointer': () =>
    [
      path('M-12 8 L34 -32', { stroke: '#F7666F', strokeWidth: 4, opacity: 0.55 }),
      circle(35, -33, 11, { fill: '#F7666F', opacity: 0.3 }),
      circle(35, -33, 6, '#F2313F'),
      turned(
        49,
        [
          rect(-9, -14, 18, 52, 7, { fill: dark, filter: soft(4) }),
          rect(-7, -20, 14, 10, 3, steel),
          rect(-4, 2, 8, 12, 4, face('coral')),
        ],
        -14,
        11,
      ),
    ].join(''),
  'scratching-board': () =>
    turned(-10, [
      rect(-45, -23, 90, 46, 9, { fill: timber, filter: soft(5) }),
      rect(-37, -16, 74, 32, 4, '#F7D3A0'),
      path(Array.from({ length: 9 }, (_, i) => `M${-33 + i * 8.2} -14 V14`).join(' '), {
        stroke: '#D9A877',
        strokeWidth: 3,
      }),
      group(path('M-10 -9 L-16 9 M0 -9 L-6 9 M10 -9 L4 9', { stroke: '#8A5230', strokeWidth: 4 })),
    ]),
} satisfies Record<string, () => Svg>;

/** To pin on: enamel in a golden rim. */
function badge(sign: Svg): Svg {
  // The larger disc shows as a rim of 42 - 34 = 8 units around the inner one. The sign is painted
  // last and is not clipped, so a caller has to size and centre it to fit within a radius of 34;
  // that is why the entries pass their own small vertical offsets and sizes.
  return [
    circle(0, 0, 42, { fill: face('honey'), filter: soft(5) }),
    circle(0, 0, 34, { fill: face('sky'), filter: soft(3) }),
    sign,
  ].join('');
}
