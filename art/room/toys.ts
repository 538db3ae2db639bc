/*
 * Draws toys as SVG strings, with y growing downward, so a toy rises from the floor at 0 into
 * negative numbers. Each toy is a function, so nothing is drawn until a caller asks for it. Parts
 * are joined in painting order: what comes later covers what came before, and many joints rely on
 * that to hide their ends. toyOf is the way in for picture names: it cuts off the "toy:" prefix
 * and hands back the function itself, not its drawing, or undefined when the prefix is absent.
 */
import { dumbbell } from '#art/figure/things';
import { icon } from '#art/kit/icon';
import { soft, softLine } from '#art/kit/light';
import { circle, ellipse, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';
import { GOLD, plank, standing } from './furniture/joinery';
import { star } from './patterns';
import { woods } from './woods';

/** Toys that no icon shows. Each stands on 0, 0 and is about 100 wide. */
export const toys = {
  blocks: (): Svg => {
    // A block's own origin is the middle of its bottom edge, so x is its centre and y the floor it
    // stands on. The sign uses the same origin, which is why signs sit near -25, half the height
    // of 50.
    const block = (x: number, y: number, fill: string, sign: Svg) =>
      place(x, y, rect(-25, -50, 50, 50, 11, { fill, filter: soft(5) }) + sign);
    // The blocks span -53 to -3 and 1 to 51, which leaves a gap of 4. The roof is placed at -50,
    // exactly their height, so a taller block needs a higher roof.
    return [
      standing(62),
      block(-28, 0, '#5FB3FA', star(0, -26, 13)),
      block(26, 0, '#FFC24D', circle(0, -25, 11, { stroke: '#fff', strokeWidth: 6 })),
      place(-2, -50, path('M-29 0 L-29 -6 Q0 -52 29 -6 L29 0Z', { fill: '#F7666F', filter: soft(5) })),
    ].join('');
  },

  // The index does double duty: it shifts the card by 14 and, as 0 or 1, picks one of two sets of
  // colours and pictures. A third card would therefore look like the second.
  cards: (): Svg =>
    [-12, 6]
      .map((turn, i) =>
        place(
          i * 14 - 8,
          0,
          [
            rect(-22, -60, 44, 60, 9, { fill: '#FFFDF8', filter: soft(4) }),
            rect(-16, -53, 32, 32, 6, i ? '#DDF0FF' : '#FFE3D2'),
            icon(i ? 'elephant' : 'red-apple', 0, -37, 26, { flat: true }),
            rect(-12, -15, 24, 5, 2.5, i ? '#5FB3FA' : '#F7666F'),
          ],
          { rotate: turn },
        ),
      )
      .join(''),

  // The cords start at -108, inside the red bar: its middle lies at -112, and near x 40 it has
  // dropped to about -102, with a stroke 14 wide. Without "as const" x, name and size would each
  // be typed as string or number, and the icon name would lose its literal type.
  gym: (): Svg =>
    [
      standing(84),
      path('M-76 -2 Q-70 -128 0 -128 Q70 -128 76 -2', { stroke: '#FFC24D', strokeWidth: 14, filter: softLine(4) }),
      path('M-52 -96 Q0 -128 52 -96', { stroke: '#F7666F', strokeWidth: 14 }),
      ...(
        [
          [-40, 'star', 34],
          [0, 'elephant', 40],
          [40, 'red-heart', 32],
        ] as const
      ).map(
        ([x, name, size]) => path(`M${x} -108 v26`, { stroke: '#D9A877', strokeWidth: 3 }) + icon(name, x, -66, size),
      ),
    ].join(''),

  // The stripes run from -100 to 10, taller than the body, and the clip trims them to its round
  // outline. They are 18 wide and start every 36, so blue bands of the same width stay between
  // them. The opening is drawn outside the group, over the first stripe.
  tunnel: (): Svg =>
    [
      standing(92),
      group(
        [
          rect(-88, -92, 176, 92, 44, '#5FB3FA'),
          ...['#F7666F', '#FFC24D', '#3FC6A4', '#F7666F'].map((fill, i) => rect(-52 + i * 36, -100, 18, 110, 0, fill)),
        ],
        { clip: inside(rect(-88, -92, 176, 92, 44)), filter: soft(7) },
      ),
      ellipse(-56, -46, 32, 44, { fill: '#FFF3DF', filter: soft(4) }),
      ellipse(-56, -44, 23, 35, '#6B4358'),
    ].join(''),

  // The handles end at -26, behind the tray that reaches from -52 to -16. The blocks come later
  // and overlap the tray's upper edge by 4, so no gap shows under them.
  walker: (): Svg =>
    [
      standing(56),
      path('M-44 -96 L-30 -26 M44 -96 L30 -26', { stroke: woods.oak[1], strokeWidth: 10, filter: softLine(3) }),
      plank(-54, -106, 108, 16, '#F7666F'),
      plank(-46, -52, 92, 36, woods.oak[0], 10, 5),
      ...['#5FB3FA', '#FFC24D', '#3FC6A4'].map((fill, i) =>
        rect(-36 + i * 26, -72, 22, 24, 6, { fill, filter: soft(3) }),
      ),
      ...[-32, 32].map((x) => circle(x, -9, 12, { fill: '#F7666F', filter: soft(3) }) + circle(x, -9, 5, GOLD)),
    ].join(''),

  // The drum is painted after the stick and the cords because it hides their inner ends: the
  // stick's top at -34 lies behind the disc, which reaches down to -27.
  rattleDrum: (): Svg =>
    [
      path('M0 -34 V0', { stroke: woods.oak[1], strokeWidth: 8, filter: softLine(2.4) }),
      path('M-26 -54 L-42 -36 M26 -54 L42 -36', { stroke: '#C98F62', strokeWidth: 3 }),
      ...[-42, 42].map((x) => circle(x, -34, 6, { fill: GOLD, filter: soft(2) })),
      circle(0, -54, 27, { fill: '#E2434F', filter: soft(4) }),
      circle(0, -54, 20, '#FFF3DF'),
      icon('red-heart', 0, -53, 20, { flat: true }),
    ].join(''),

  // The tips of the feet at -26 vanish behind the beam, whose lower edge is at -22. The footprints
  // are joined on their own because an array left inside the outer one would be turned into text
  // with commas.
  balanceBeam: (): Svg =>
    [
      standing(78),
      ...[-56, 56].map((x) =>
        path(`M${x - 14} 0 L${x} -26 L${x + 14} 0Z`, {
          fill: '#5FB3FA',
          stroke: '#5FB3FA',
          strokeWidth: 6,
          filter: soft(3),
        }),
      ),
      plank(-82, -42, 164, 20, woods.oak[0], 10, 4),
      [-50, -16, 18, 52].map((x) => icon('footprints', x, -34, 18, { flat: true, rotate: 90 })).join(''),
    ].join(''),

  // The dark mat is centred 3 higher than the red rim. That leaves 10 of rim in front and 4 at the
  // back, which makes the ring look tilted towards the viewer.
  trampoline: (): Svg =>
    [
      standing(74),
      ...[-56, 0, 56].map((x) => plank(x - 5, -36, 10, 36, '#4FA6FA', 5, 2.6)),
      ellipse(0, -40, 76, 22, { fill: '#F7666F', filter: soft(5) }),
      ellipse(0, -43, 58, 15, '#5A4560'),
    ].join(''),

  // The valance goes 96 to the right and comes back in four scallops of 24, so the path closes at
  // its start. Change the width and the scallops must still add up to it.
  stage: (): Svg =>
    [
      standing(64),
      plank(-60, -112, 120, 112, '#C94455', 14, 6),
      rect(-44, -92, 88, 58, 8, '#FFE9A8'),
      icon('bear', -18, -54, 34, { flat: true }),
      icon('rabbit-face', 20, -54, 34, { flat: true }),
      path('M-48 -96 h96 v14 q-12 12 -24 0 q-12 12 -24 0 q-12 12 -24 0 q-12 12 -24 0Z', {
        fill: '#E8566A',
        filter: soft(3),
      }),
      rect(-44, -26, 88, 12, 6, GOLD),
    ].join(''),

  // The strings fan out with the board instead of running parallel: from first to last they lie 8
  // apart on the left, 10 at the control point and 7 on the right.
  zither: (): Svg =>
    [
      standing(88),
      ...[-58, 58].map((x) => plank(x - 8, -44, 16, 44, woods.walnut[2], 6, 3)),
      path('M-92 -46 Q0 -78 92 -50 L92 -38 Q0 -58 -92 -32Z', { fill: woods.walnut[1], filter: soft(4) }),
      ...[0, 5, 10].map((dy) =>
        path(`M-80 ${-46 + dy * 0.8} Q0 ${-70 + dy} 82 ${-49 + dy * 0.7}`, { stroke: '#FFF3DF', strokeWidth: 1.8 }),
      ),
    ].join(''),

  rowing: (): Svg =>
    [
      standing(90),
      plank(-92, -30, 170, 14, '#C4C8DC', 7, 3),
      plank(-30, -46, 46, 18, '#5A4560', 9, 4),
      circle(72, -40, 28, { fill: '#4FA6FA', filter: soft(5) }),
      circle(72, -40, 15, lighten('#4FA6FA', 0.6)),
      path('M52 -58 L10 -74', { stroke: '#7D6A86', strokeWidth: 5 }),
      ...[-84, 66].map((x) => plank(x, -20, 14, 20, '#7D6A86', 5, 2.4)),
    ].join(''),

  printer: (): Svg =>
    [
      standing(52),
      rect(-48, -104, 96, 104, 14, { fill: '#E4E7F2', filter: soft(5) }),
      rect(-36, -90, 72, 66, 8, '#4A4560'),
      plank(-32, -76, 64, 6, '#FFA63D', 3, 1.6),
      path('M0 -70 l-6 10 h12Z', '#FFD25E'),
      icon('robot', 0, -42, 32, { flat: true }),
      rect(-30, -17, 60, 8, 4, '#4FA6FA'),
    ].join(''),

  // The pots and seedlings are painted over the glass. A seedling of 28 centred at -62 ends at
  // -48, just above the shelf at -46; a pot of 40 centred at -20 ends on the floor.
  greenhouse: (): Svg =>
    [
      standing(60),
      path('M-56 0 V-74 L0 -112 L56 -74 V0Z', {
        fill: '#D6F3E9',
        stroke: '#FFFDF8',
        strokeWidth: 7,
        opacity: 0.9,
        filter: soft(5),
      }),
      plank(-48, -46, 96, 8, woods.oak[0], 4, 2),
      ...[-28, 0, 28].map((x) => icon('seedling', x, -62, 28, { flat: true })),
      ...[-26, 22].map((x) => icon('potted-plant', x, -20, 40, { flat: true })),
    ].join(''),

  spotlight: (): Svg =>
    [
      standing(40),
      path('M0 -74 L-30 0 M0 -74 L30 0 M0 -74 V-4', { stroke: '#5A4560', strokeWidth: 7, filter: softLine(2.4) }),
      path('M-34 -128 H34 L26 -78 H-26Z', { fill: '#5A4560', stroke: '#5A4560', strokeWidth: 6, filter: soft(4) }),
      rect(-24, -122, 48, 36, 8, '#FFF3B8'),
    ].join(''),

  // Inside the function the name means the imported drawing, since an object key creates no
  // variable. That drawing is a finished piece of SVG, so it is only moved up by 15.
  dumbbell: (): Svg => standing(44) + place(0, -15, dumbbell),

  mannequin: (): Svg =>
    [
      standing(34),
      plank(-4, -76, 8, 74, woods.oak[2], 4, 2),
      plank(-26, -9, 52, 9, woods.oak[1], 4, 2),
      icon('martial-arts-uniform', 0, -76, 80),
    ].join(''),

  easel: (): Svg =>
    [
      standing(44),
      path('M-6 -128 L-34 0 M6 -128 L34 0', { stroke: woods.oak[1], strokeWidth: 9, filter: softLine(3) }),
      icon('framed-picture', 0, -78, 92),
      plank(-44, -40, 88, 10, woods.oak[0], 5, 2.4),
    ].join(''),

  // Icons are placed by their centre, so a smaller one needs a lower centre to stand on the same
  // desk: -86 + 26, -84 + 22 and -82 + 19 all end within 2 of the top at -62.
  desk: (): Svg =>
    [
      standing(66),
      ...[-50, 50].map((x) => plank(x - 6, -52, 12, 52, darken('#C4C8DC', 0.1), 5, 2.6)),
      plank(-64, -62, 128, 16, '#FFFDF8', 8, 4),
      icon('microscope', -34, -86, 52),
      icon('alembic', 12, -84, 44),
      icon('test-tube', 46, -82, 38),
    ].join(''),
};

/**
 * Follows the keys of toys, so a new toy needs no second entry. The cast in toyOf checks nothing
 * while running: "toy:sofa" compiles and gives undefined, just as an icon name does.
 */
export type ToyName = keyof typeof toys;

/** "toy:gym" is the gym, "violin" an icon. */
export const toyOf = (picture: string): (() => Svg) | undefined =>
  picture.startsWith('toy:') ? toys[picture.slice(4) as ToyName] : undefined;
