/*
 * Draws what hangs on a wall, measured from a point near the middle of each piece instead of from
 * the floor. Awards and records give gallery a callback that draws one item, and gallery decides
 * how many there are and where they go. The whiteboard, the clock and the cinema screen derive
 * their layout from one measure that grows with the level. What is wrapped in hung casts a common
 * shadow; parts joined on afterwards stay outside it.
 */
import { icon } from '#art/kit/icon';
import { shadow, soft } from '#art/kit/light';
import { circle, group, path, place, rect, type Svg } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';
import { type Furniture, fairyLights, finish, GOLD, glow, goldStar, pane, plank, sparkles } from './joinery';

const hung = (content: Svg) => group(content, { filter: shadow(5, 4, 0.22) });

/** Things that hang side by side and become more. */
const gallery = (count: number, draw: (x: number, y: number, i: number) => Svg): Svg =>
  [
    [0, 0],
    [-92, -6],
    [92, 4],
    [-48, 96],
    [48, 98],
    [-50, -96],
    [46, -96],
    [0, 188],
  ]
    .slice(0, count)
    .map(([x, y], i) => draw(x, y, i))
    .join('');

/**
 * How many items a gallery shows at each level. The largest number, 7, is also the length of the
 * icon list in awards and the colour list in records, which are indexed without wrapping, so more
 * items need longer lists.
 */
const pieces = [1, 2, 3, 5, 7];

export const awards: Furniture = (level) =>
  gallery(pieces[level - 1], (x, y, i) => {
    // The three frame colours repeat, so the fourth award has the colour of the first; level 5
    // makes every frame gold.
    const edge = level === 5 ? GOLD : ['#F7A35C', '#F7666F', '#5FB3FA'][i % 3];
    return hung(
      rect(x - 42, y - 34, 84, 66, 9, { fill: edge, filter: soft(4) }) +
        rect(x - 34, y - 26, 68, 50, 5, '#FFF8E6') +
        icon(
          ['1st-place-medal', 'rosette', 'sports-medal', 'trophy', 'star', 'hundred-points', 'rosette'][i],
          x,
          y - 3,
          34,
          { flat: true },
        ) +
        rect(x - 18, y + 15, 36, 4, 2, { fill: '#E2B98A' }),
    );
  }) +
  (level >= 4 ? fairyLights(-136, -146, 272, 8) : '') +
  (level === 5 ? goldStar(0, -152, 16) + sparkles([140, 60, 12], [-140, 50, 10]) : '');

export const records: Furniture = (level) =>
  gallery(pieces[level - 1], (x, y, i) => {
    const label = ['#F7803F', '#5CCBAE', '#F7666F', '#FFC24D', '#9170F2', '#5FB3FA', '#FF7FA3'][i];
    // The discs are painted from large to small: record 34, grooves 28 and 22, label 13, hole 3.
    // The sleeve is 84 wide and shows 8 on each side of the record. At level 5 only the first
    // record, the one in the centre, turns gold.
    return hung(
      rect(x - 42, y - 42, 84, 84, 10, { fill: lighten(label, 0.35), filter: soft(4) }) +
        circle(x, y, 34, level === 5 && i === 0 ? GOLD : '#4A4560') +
        [28, 22].map((r) => circle(x, y, r, { stroke: '#fff', strokeWidth: 1.4, opacity: 0.25 })).join('') +
        circle(x, y, 13, label) +
        circle(x, y, 3, '#FFFDF8'),
    );
  }) +
  (level >= 4 ? fairyLights(-140, -152, 280, 8) : '') +
  (level === 5 ? sparkles([142, 40, 12], [-142, 60, 10], [0, -150, 12]) : '');

export const whiteboard: Furniture = (level) => {
  const { body, accent } = finish(level, '#5FB3FA');
  const width = 176 + level * 14;
  const half = width / 2;
  // Starts 26 in from the left edge and runs a fixed length, so the writing moves with the edge
  // but does not stretch.
  const line = (y: number, length: number, colour: string) =>
    path(`M${-half + 26} ${y} h${length}`, { stroke: colour, strokeWidth: 5 });
  // The graph is measured from the right edge and waits for level 2. There half is 102, the
  // longest line ends at x 16 and the graph begins at 22; at level 1 the line would end at 23 and
  // cross the upright axis at 21. The tray holds one pen, then two, then three.
  return [
    hung(
      rect(-half, -76, width, 150, 14, { fill: level === 1 ? body[1] : accent, filter: soft(5) }) +
        rect(-half + 10, -66, width - 20, 124, 8, '#FFFDFB'),
    ),
    line(-44, 64, '#F7666F'),
    line(-26, 92, '#5A7FB8'),
    level >= 2
      ? line(-8, 74, '#5A7FB8') +
        path(
          `M${half - 74} 34 V-34 M${half - 80} 34 H${half - 22} M${half - 72} 30 Q${half - 50} 20 ${half - 30} -24`,
          { stroke: '#3FA67F', strokeWidth: 4 },
        )
      : '',
    level >= 3 ? icon('pushpin', half - 28, -52, 26, { flat: true }) : '',
    level >= 3
      ? place(-half + 54, 28, rect(-24, -16, 48, 36, 4, { fill: '#FFE08A', transform: 'rotate(-5)' })) +
        place(-half + 112, 30, rect(-24, -16, 48, 36, 4, { fill: '#FFB9C8', transform: 'rotate(4)' }))
      : '',
    plank(-half + 20, 66, width - 40, 12, body[0], 6, 3),
    ...['#F7666F', '#5FB3FA', '#3FC6A4']
      .slice(0, Math.min(3, level))
      .map((fill, i) => plank(-30 + i * 26, 60, 20, 7, fill, 3, 1.6)),
    level >= 4 ? glow(0, -84, half * 0.8, 16, '#FFF6CE') + plank(-46, -98, 92, 12, '#FFFDF8', 6, 3) : '',
    level === 5 ? goldStar(half - 4, -78, 14) + sparkles([-half - 8, -60, 11]) : '',
  ].join('');
};

/** Days until the great exam, for once in friendly colours. */
export const countdown: Furniture = (level) => {
  const { body, accent } = finish(level, '#F7803F');
  // Grows from 55 to 75, and nearly everything around the dial is placed relative to it, so the
  // additions keep clear as it gets larger.
  const r = 50 + level * 5;
  return [
    hung(
      circle(0, 0, r, { fill: level === 1 ? body[1] : level === 5 ? GOLD : accent, filter: soft(6) }) +
        circle(0, 0, r - 11, '#FFFDF6'),
    ),
    ...Array.from({ length: 12 }, (_, i) => {
      // Sine for x and minus cosine for y put index 0 at the top and count clockwise, as on a
      // clock: index 3 lies at the right, at x r - 20 and y 0.
      const angle = (i * Math.PI) / 6;
      // Indexes 0, 3, 6 and 9 leave no remainder and get the larger dot in the accent colour.
      return circle(
        Math.sin(angle) * (r - 20),
        -Math.cos(angle) * (r - 20),
        i % 3 ? 2.2 : 4,
        i % 3 ? '#D9BFB0' : accent,
      );
    }),
    path(`M0 0 L${-r * 0.3} ${-r * 0.28} M0 0 L${r * 0.12} ${-r * 0.56}`, { stroke: '#5B3A4C', strokeWidth: 6 }),
    circle(0, 0, 5, '#F7666F'),
    level >= 2
      ? plank(-r * 0.7, r + 8, r * 1.4, 38, '#5A4560', 12, 4) +
        rect(-r * 0.7 + 8, r + 15, r * 1.4 - 16, 24, 6, '#3F6F66') +
        [-18, 0, 18].map((x) => rect(x - 6, r + 19, 12, 16, 3, { fill: '#BFF3C8', opacity: 0.9 })).join('')
      : '',
    level >= 3 ? icon('calendar', r + 26, 24, 46) : '',
    level >= 4 ? icon('four-leaf-clover', -r - 22, 26, 42) : '',
    level === 5 ? goldStar(0, -r - 14, 14) + sparkles([r + 6, -r + 10, 11], [-r - 4, -r + 16, 9]) : '',
  ].join('');
};

export const cinema: Furniture = (level) => {
  // From 202 to 250. The case above is 10 wider on each side, and the speakers, centred 26 beyond
  // the screen, begin 12 beyond it and so just miss the case.
  const width = 190 + level * 12;
  const half = width / 2;
  // The case comes first, so the screen hangs in front of its lower 4 units. The cord runs from
  // the screen's bottom edge at 54 down to 72, and the knob covers its end. Above level 2 the
  // picture gets deeper colours behind it.
  return [
    plank(-half - 10, -92, width + 20, 18, '#5A4560', 9, 4),
    hung(rect(-half, -78, width, 132, 6, '#FFFDF8')),
    pane(-half + 9, -70, width - 18, 112, 4, level > 2 ? '#6F7FD0' : '#9CC9F0', level > 2 ? '#F3A6A8' : '#EAF6FF'),
    icon(
      ['snow-capped-mountain', 'sunrise-over-mountains', 'sailboat', 'rocket', 'ringed-planet'][level - 1],
      0,
      -14,
      76,
      { flat: true },
    ),
    path(`M0 54 v18`, { stroke: '#C98F62', strokeWidth: 3 }),
    circle(0, 76, 6, { fill: level === 5 ? GOLD : '#F7666F', filter: soft(2) }),
    level >= 2 ? icon('popcorn', half + 24, 34, 46) : '',
    level >= 3
      ? [-half - 26, half + 26]
          .map(
            (x) =>
              rect(x - 14, -70, 28, 62, 9, { fill: '#4A4560', filter: soft(4) }) +
              circle(x, -50, 8, darken('#C4C8DC', 0.1)) +
              circle(x, -26, 8, darken('#C4C8DC', 0.1)),
          )
          .join('')
      : '',
    level >= 4 ? fairyLights(-half, -100, width, 8) : '',
    level === 5 ? goldStar(0, -112, 15) + sparkles([half + 34, -96, 12]) : '',
  ].join('');
};
