import { type Drawing, drawing, picture } from '#art/atlas';
import { icon } from '#art/kit/icon';
import { cloud, groundShadow, hill, sky, sun, tree } from '#art/kit/landscape';
import { piece } from '#art/kit/piece';
import { down, ellipse, path, rect, type Svg } from '#art/kit/svg';
import { colours, darken, lighten, type ToneName, tones } from '#art/kit/tones';

const WIDTH = 750;
const HEIGHT = 1624;

/** An icon that is drawn by itself, since filters are slow in pictures of this size. */
const thing = (name: string, x: number, y: number, size: number): Svg =>
  piece(x - size * 0.6, y - size * 0.6, size * 1.2, size * 1.3, icon(name, x, y, size));

const things = (names: readonly string[], y: number, size: number): Svg[] =>
  names.map((name, i) => thing(name, ((i + 0.5) * WIDTH) / names.length, y, size));

const outdoors = (): Svg =>
  [
    sky(WIDTH, HEIGHT),
    piece(-200, -200, 700, 700, sun(120, 150, 56, 300)),
    piece(0, 200, WIDTH, 300, cloud(560, 300, 1.1) + cloud(180, 400, 0.8)),
  ].join('');

/** A row of trees, by place and size. */
const trees = (...list: readonly (readonly [x: number, y: number, scale: number])[]): Svg =>
  list
    .map(([x, y, scale]) => piece(x - 50 * scale, y - 110 * scale, 100 * scale, 120 * scale, tree(x, y, scale)))
    .join('');

const planks = (y: number, top: string, bottom: string): Svg =>
  rect(0, y, WIDTH, HEIGHT - y, 0, down(top, bottom)) +
  [0, 1, 2, 3, 4, 5, 6]
    .map((i) =>
      path(`M${375 + (i - 3) * 90} ${y} L${375 + (i - 3) * 420} ${HEIGHT}`, {
        stroke: darken(bottom, 0.12),
        strokeWidth: 4,
        opacity: 0.5,
      }),
    )
    .join('');

/** A stall or shop front: a striped awning over a counter with its sign. */
function stall(x: number, y: number, width: number, tone: ToneName, sign: string): Svg {
  const { light, main, lip } = tones[tone];
  const stripes = Array.from({ length: 6 }, (_, i) => {
    const step = width / 6;
    const fill = i % 2 ? colours.white : main;
    return path(`M${x + i * step} ${y} h${step} v62 a${step / 2} ${step / 2} 0 0 1 ${-step} 0Z`, fill);
  });
  return [
    rect(x + 8, y + 40, width - 16, 250, 16, down(lighten(light, 0.7), lighten(light, 0.45))),
    rect(x - 4, y + 196, width + 8, 34, 12, down(light, main)),
    rect(x + 4, y + 226, width - 8, 90, 14, down(main, lip)),
    ...stripes,
    thing(sign, x + width / 2, y + 146, width * 0.46),
  ].join('');
}

const playground = () => [
  outdoors(),
  hill('M-40 720 C180 620 420 650 790 700 V1700 H-40Z', '#B9E6B4', '#8FD39A'),
  thing('school', 375, 560, 330),
  trees([80, 740, 1.4], [170, 716, 1.1], [600, 712, 1.2], [690, 738, 1.5]),
  ellipse(375, 1060, 520, 260, '#F09A7C'),
  ...[0, 1, 2].map((i) => ellipse(375, 1060, 500 - i * 44, 244 - i * 28, { stroke: '#FFF3E0', strokeWidth: 5 })),
  ellipse(375, 1060, 356, 152, down('#A9DF80', '#7CC764')),
  thing('soccer-ball', 470, 1060, 60),
  thing('triangular-flag', 90, 900, 90),
  rect(0, 1290, WIDTH, 340, 0, down('#8FD39A', '#6FBF78')),
];

const snackShop = () => [
  rect(0, 0, WIDTH, HEIGHT, 0, down('#FFE9D2', '#FFD3B0')),
  ...Array.from({ length: 10 }, (_, i) =>
    path(`M${i * 75} 150 h75 v110 a37.5 37.5 0 0 1 -75 0Z`, i % 2 ? colours.white : tones.coral.main),
  ),
  rect(0, 120, WIDTH, 40, 0, tones.coral.lip),
  ...[520, 720, 920].flatMap((y, row) => [
    rect(40, y, WIDTH - 80, 30, 10, down('#EDB273', '#C97F48')),
    groundShadow(375, y + 4, 640),
    ...things(
      [
        ['lollipop', 'candy', 'chocolate-bar', 'cookie', 'doughnut'],
        ['ice-cream', 'soft-ice-cream', 'cup-with-straw', 'beverage-box', 'bubble-tea'],
        ['pretzel', 'popcorn', 'rice-cracker', 'dango', 'honey-pot'],
      ][row],
      y - 52,
      104,
    ),
  ]),
  planks(1090, '#F6C893', '#E3A469'),
];

const park = () => [
  outdoors(),
  hill('M-40 700 C160 560 360 600 520 680 C620 620 700 610 800 650 V1700 H-40Z', '#C4EAB9', '#93D69A'),
  trees([70, 690, 1.5], [170, 650, 1.2], [300, 660, 1], [560, 690, 1.2], [680, 670, 1.6]),
  hill('M-40 860 C260 790 520 800 800 870 V1700 H-40Z', '#BDE98A', '#86CC62'),
  path('M300 860 C380 1000 200 1150 330 1640 H620 C420 1180 540 1020 420 850Z', down('#FFF0CE', '#F3D3A0')),
  thing('fountain', 575, 900, 190),
  ...[
    ['tulip', 90, 1010],
    ['sunflower', 170, 1060],
    ['tulip', 660, 1080],
    ['cherry-blossom', 590, 1120],
    ['hibiscus', 110, 1180],
  ].map(([name, x, y]) => thing(name as string, x as number, y as number, 74)),
  thing('kite', 470, 420, 110),
  thing('duck', 640, 1010, 60),
];

const cinema = () => [
  rect(0, 0, WIDTH, HEIGHT, 0, down('#5B3A6E', '#3B2450')),
  rect(70, 250, 610, 350, 26, colours.white),
  rect(86, 266, 578, 318, 16, down('#BFE6FF', '#EAF8FF')),
  thing('castle', 375, 440, 200),
  thing('sparkles', 560, 340, 80),
  path('M70 600 L-80 1000 H830 L680 600Z', { fill: '#FFF6D8', opacity: 0.1 }),
  path('M0 150 H70 Q40 400 60 640 H0Z', down('#F7666F', '#A92F49')),
  path('M750 150 H680 Q710 400 690 640 H750Z', down('#F7666F', '#A92F49')),
  ...[0, 1, 2].flatMap((row) => {
    const size = 120 + row * 30;
    const y = 900 + row * 170;
    return Array.from({ length: 6 }, (_, i) => {
      const x = 375 + (i - 2.5) * (size + 14);
      return (
        rect(x - size / 2, y, size, 260, 34, down('#E4586A', '#9C2E48')) +
        rect(x - size / 2 + 10, y + 10, size - 20, 40, 20, { fill: '#FFB0A8', opacity: 0.35 })
      );
    });
  }),
  thing('popcorn', 250, 1000, 120),
  thing('cup-with-straw', 520, 1010, 100),
];

const shoppingCentre = () => [
  rect(0, 0, WIDTH, HEIGHT, 0, down('#EAF6FF', '#DCE9FA')),
  ...[0, 1, 2].map((i) => path(`M${i * 260 - 40} 0 h180 l-120 360 h-120Z`, { fill: '#FFFFFF', opacity: 0.6 })),
  ...[360, 760].flatMap((y, floor) => [
    rect(0, y + 250, WIDTH, 46, 0, down('#FFFFFF', '#C9D6EA')),
    ...[
      ['rose', 'dress'],
      ['sky', 'handbag'],
      ['honey', 'running-shoe'],
      ['mint', 'teddy-bear'],
      ['violet', 'books'],
      ['leaf', 'potted-plant'],
    ]
      .slice(floor * 3, floor * 3 + 3)
      .map(([tone, sign], i) => stall(24 + i * 240, y - 56, 222, tone as ToneName, sign)),
  ]),
  planks(1060, '#FBE9D0', '#E9C9A0'),
];

const foodCourt = () => [
  rect(0, 0, WIDTH, HEIGHT, 0, down('#FFF0D6', '#FFDDB0')),
  ...Array.from({ length: 7 }, (_, i) => thing('red-paper-lantern', 54 + i * 107, 210 + (i % 2) * 40, 92)),
  stall(20, 380, 226, 'coral', 'steaming-bowl'),
  stall(262, 380, 226, 'honey', 'pizza'),
  stall(504, 380, 226, 'mint', 'bento-box'),
  planks(700, '#F3C48C', '#DB9B62'),
  ...[
    [180, 940],
    [560, 990],
  ].flatMap(([x, y]) => [
    groundShadow(x, y + 150, 300),
    rect(x - 16, y, 32, 150, 12, '#C97F48'),
    ellipse(x, y, 150, 46, down('#FFF3DF', '#EDC48F')),
  ]),
  thing('dumpling', 140, 900, 84),
  thing('bubble-tea', 230, 890, 90),
  thing('sushi', 520, 950, 88),
  thing('spaghetti', 610, 946, 92),
];

const place = (scene: () => Svg[]) => (): Drawing => drawing(WIDTH, HEIGHT, scene());

/** The places of the town, behind what friends say there. */
export default [playground, snackShop, park, cinema, shoppingCentre, foodCourt].map((scene, i) =>
  picture(`NpcScene/place_00${i + 1}.jpg`, place(scene), { scale: 1, opaque: true }),
);
