import { atlas, type Draws, drawing } from '#art/atlas';
import { sittingCat, standingBoy } from '#art/figure/standing';
import { icon } from '#art/kit/icon';
import { cloud, hill, sky, sun, tree } from '#art/kit/landscape';
import { down, ellipse, path, place, rect, type Svg } from '#art/kit/svg';

const PIECE = { width: 160, height: 128 };
const SIDE = 3;
const WIDTH = PIECE.width * SIDE;
const HEIGHT = PIECE.height * SIDE;

/** A Saturday on the hill. */
const kites = (): Svg =>
  [
    sky(WIDTH, HEIGHT),
    sun(70, 60, 30, 170),
    cloud(330, 70, 0.8),
    cloud(190, 110, 0.5),
    icon('kite', 372, 120, 84, { rotate: -8 }),
    hill('M-10 250 C120 190 300 200 490 240 V400 H-10Z', '#BDE98A', '#86CC62'),
    tree(60, 262, 0.9),
    tree(430, 250, 0.8),
    icon('sunflower', 120, 330, 52),
    icon('tulip', 440, 338, 46),
    place(230, 366, standingBoy(40001, { mood: 'joy', arms: [20, 140] }), { scale: 0.62 }),
    place(350, 362, sittingCat(), { scale: 0.6 }),
  ].join('');

/** A Sunday at the sea. */
const beach = (): Svg =>
  [
    sky(WIDTH, HEIGHT, '#8CCBF4', '#D9F3FB'),
    sun(400, 60, 32, 180),
    cloud(120, 66, 0.8),
    rect(0, 150, WIDTH, 110, 0, down('#5FB3FA', '#9BE0E8')),
    path('M0 196 q20 -10 40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0', {
      stroke: '#FFFFFF',
      strokeWidth: 5,
      opacity: 0.6,
    }),
    icon('sailboat', 110, 160, 84),
    ellipse(240, 400, 420, 160, down('#FFEFC7', '#F3CF8C')),
    icon('beach-with-umbrella', 390, 268, 130),
    icon('spiral-shell', 80, 330, 44),
    icon('bucket', 330, 350, 54),
    place(210, 372, standingBoy(30001, { mood: 'laugh', arms: [60, 60] }), { scale: 0.62 }),
  ].join('');

/** Nine pieces, row by row. */
function cut(name: string, scene: () => Svg): Record<string, Draws> {
  const pictures: Record<string, Draws> = {};
  for (let i = 0; i < SIDE * SIDE; i++) {
    const x = (i % SIDE) * PIECE.width;
    const y = Math.floor(i / SIDE) * PIECE.height;
    pictures[`${name}_0${i + 1}.jpg`] = () => drawing(PIECE.width, PIECE.height, place(-x, -y, scene()));
  }
  return pictures;
}

export default [
  atlas('springPuzzle', { ...cut('zmxd1', kites), ...cut('zmxd2', beach) }, { scale: 1.5 }),
  atlas(
    'circleImg/weekend',
    { 'zmxd1.jpg': () => drawing(WIDTH, HEIGHT, kites()), 'zmxd2.jpg': () => drawing(WIDTH, HEIGHT, beach()) },
    { folder: 'circleImg', scale: 1.5 },
  ),
];
