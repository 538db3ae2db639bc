import { atlas, drawing, picture } from '#art/atlas';
import { sittingCat, standingBoy } from '#art/figure/standing';
import { icon } from '#art/kit/icon';
import { cloud, hill, sky, sun, tree } from '#art/kit/landscape';
import { blur } from '#art/kit/light';
import { piece } from '#art/kit/piece';
import { circle, down, group, path, place, rect, type Svg } from '#art/kit/svg';
import { colours, tones } from '#art/kit/tones';

const WIDTH = 1000;
const HEIGHT = 1624;
const SUN = { x: 170, y: 130 };

function heaven(): Svg {
  const beam = (from: number) => {
    const edge = (angle: number) => `L${SUN.x + 1700 * Math.cos(angle)} ${SUN.y + 1700 * Math.sin(angle)}`;
    return path(`M${SUN.x} ${SUN.y} ${edge(from)} ${edge(from + 0.09)}Z`, { fill: '#FFF8DC', opacity: 0.16 });
  };
  return [sky(WIDTH, HEIGHT), sun(SUN.x, SUN.y, 72, 560), ...[0, 1, 2, 3, 4, 5].map((i) => beam(0.12 + i * 0.24))].join(
    '',
  );
}

const rainbow = (): Svg =>
  group(
    ['#FF9C93', '#FFC24D', '#FFE98A', '#8FDDA6', '#7FC0FA', '#B79CF5'].map((stroke, i) =>
      circle(540, 960, 470 - i * 26, { stroke, strokeWidth: 27 }),
    ),
    { opacity: 0.5 },
  );

/** The places of a childhood on the hills behind. */
const town = (): Svg =>
  [
    hill('M-160 960 C140 790 300 800 470 880 C640 760 840 740 1160 900 V1300 H-160Z', '#B9E6B4', '#8FD39A'),
    icon('house-with-garden', 214, 792, 132),
    icon('school', 520, 806, 142),
    icon('classical-building', 800, 740, 132),
    tree(120, 850, 0.8),
    tree(300, 842, 0.7),
    tree(425, 872, 0.75),
    tree(640, 826, 0.8),
    tree(700, 800, 0.65),
    tree(905, 800, 0.85),
  ].join('');

/** A figure drawn by itself, which takes a hundredth of the time that its filters need in the whole picture. */
function figure(x: number, y: number, scale: number, content: Svg): Svg {
  const [left, top] = [x - 150, y - 380].map((edge) => Math.round(edge / 2) * 2);
  return piece(left, top, 300, 440, place(x, y, content, { scale }));
}

/** The boy at all eight ages, up the way that he goes. */
function wayOfLife(): Svg {
  const ages = [
    standingBoy(10001),
    standingBoy(20001, { mood: 'laugh' }),
    standingBoy(30001),
    standingBoy(40001),
    standingBoy(50001, { mood: 'joy' }),
    standingBoy(60001),
    standingBoy(70001),
    standingBoy(80001, { arms: [9, 148] }),
  ];
  const places = [186, 276, 366, 456, 546, 636, 724, 812];
  const wayAt = (x: number) => 1274 - 0.00023 * x * x - 0.03 * x;
  return [
    hill('M-160 1218 C230 1200 640 1150 1160 932 V1760 H-160Z', '#BDE98A', '#86CC62'),
    hill('M-160 1238 C240 1222 650 1168 1160 952 L1160 1006 C660 1222 250 1276 -160 1292Z', '#FFF0CE', '#F6DCAE'),
    ...ages.map((boy, i) => figure(places[i], wayAt(places[i]), i === 0 ? 0.64 : 0.74, boy)),
  ].join('');
}

const meadow = (): Svg =>
  [
    hill('M-160 1400 C300 1330 700 1380 1160 1290 V1760 H-160Z', '#A6DD78', '#6FBF58'),
    figure(826, 1376, 0.94, sittingCat()),
    icon('tulip', 176, 1340, 54),
    icon('sunflower', 232, 1360, 60),
    icon('tulip', 292, 1344, 46),
    icon('cherry-blossom', 400, 1318, 30),
    icon('cherry-blossom', 640, 1361, 28),
    icon('cherry-blossom', 700, 1338, 34),
    // The notices stand on the dark foot of the picture.
    rect(0, 1370, WIDTH, 254, 0, down(['#2F6B4C', 0, 0], ['#2F6B4C', 0.55, 0.5], ['#2F6B4C', 1, 0.62])),
  ].join('');

const scene = (): Svg =>
  [
    heaven(),
    rainbow(),
    cloud(85, 900, 1.2),
    cloud(990, 880, 1.2),
    icon('kite', 330, 560, 96, { rotate: -8 }),
    cloud(845, 360, 1),
    cloud(640, 420, 0.62),
    cloud(150, 470, 0.85),
    town(),
    wayOfLife(),
    meadow(),
  ].join('');

/** The bar's white frame with the sand track in it; both ends are round. */
const frame = () =>
  drawing(
    120,
    60,
    [
      rect(5, 5, 110, 50, 25, { fill: colours.plum, opacity: 0.3, filter: blur(3) }),
      rect(5, 2, 110, 50, 25, colours.white),
      rect(11.5, 8.5, 97, 37, 18.5, '#E9CFB6'),
      rect(12.5, 9.5, 95, 18, 9, { fill: '#8A5A4A', opacity: 0.16 }),
    ].join(''),
    { borders: { left: 32, top: 30, right: 32, bottom: 30 } },
  );

const fill = () =>
  drawing(
    60,
    37,
    [
      rect(0, 0, 60, 37, 18.5, down(tones.honey.light, tones.honey.main)),
      rect(13, 5.5, 34, 10, 5, { fill: '#fff', opacity: 0.5 }),
    ].join(''),
    { borders: { left: 20, top: 18, right: 20, bottom: 18 } },
  );

/** The toddler runs on the bar. */
const runner = (stride: number, hop: number) => () =>
  drawing(
    96,
    104,
    place(48, 97 - hop, standingBoy(20001, { mood: 'joy', arms: [104 + stride, 104 - stride], stride }), {
      scale: 0.37,
    }),
  );

export default [
  picture('loading/loading_bg_00.png', () => drawing(WIDTH, HEIGHT, scene()), { scale: 1.5, opaque: true }),
  atlas('loading', {
    'loading_frame_00.png': frame,
    'loading_frame_02.png': fill,
    'run_0.png': runner(-24, 0),
    'run_1.png': runner(0, 6),
    'run_2.png': runner(24, 0),
  }),
];
