import { atlas, type Drawing, drawing, picture } from '#art/atlas';
import { limb } from '#art/figure/limb';
import { sittingCat, standingBoy } from '#art/figure/standing';
import { rays } from '#art/kit/controls';
import { icon } from '#art/kit/icon';
import { cloud, groundShadow, hill, tree } from '#art/kit/landscape';
import { blur, shadow, soft } from '#art/kit/light';
import { piece } from '#art/kit/piece';
import { circle, down, ellipse, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { colours } from '#art/kit/tones';
import { halfPerson } from '#art/people/person';
import { cot, soles } from '#art/room/furniture/nursery';
import { wallpaper } from '#art/room/patterns';
import { themes } from '#art/room/themes';
import { bareWindow, curtains } from '#art/room/window';
import { holdingHands, newborn } from '#art/welcome/newborn';

const PINK = '#FF7F93';
const PALE_PINK = '#FFB0C0';

const heart = (x: number, y: number, scale: number, fill = PINK): Svg =>
  place(x, y, path('M0 14 C-30 -6 -16 -30 0 -12 C16 -30 30 -6 0 14Z', { fill, filter: soft(3.4) }), { scale });

// --- the eight pictures

interface Print {
  w: number;
  h: number;
  rim: number;
  radius: number;
  /** Photographs have a wider edge at the foot. */
  foot?: number;
}

/** Room for the shadow around a print, the same on all sides, so that the print stays in the middle. */
const ROOM = 24;
const large: Print = { w: 342, h: 280, rim: 10, radius: 26 };
const family: Print = { w: 694, h: 432, rim: 11, radius: 32 };
const photo: Print = { w: 212, h: 236, rim: 11, radius: 20, foot: 24 };

const printed = (print: Print, ground: readonly string[], show: (w: number, h: number) => Svg) => (): Drawing => {
  const { w, h, rim, radius, foot = 0 } = print;
  const [width, height] = [w - rim * 2, h - rim * 2 - foot];
  return drawing(w + ROOM * 2, h + ROOM * 2, [
    rect(ROOM, ROOM, w, h, radius, { fill: colours.white, filter: shadow(7, 8, 0.28) }),
    place(
      ROOM + rim,
      ROOM + rim,
      group([rect(0, 0, width, height, 0, down(...ground)), show(width, height)], {
        clip: inside(rect(0, 0, width, height, radius - 6)),
      }),
    ),
  ]);
};

/** The parents-to-be. */
const expecting = (w: number, h: number): Svg =>
  [
    rays(w / 2, h / 2, 300, 0.28),
    place(226, h + 10, halfPerson('father', { mood: 'joy' }), { scale: 0.86 }),
    place(
      108,
      h + 8,
      [
        halfPerson('mother', { mood: 'joy' }),
        ellipse(0, -44, 45, 43, { fill: '#FF9FB4', filter: soft(7, { light: 0.5 }) }),
        heart(0, -46, 0.8, colours.white),
      ],
      { scale: 0.86 },
    ),
    heart(164, 44, 1.2),
    heart(202, 30, 0.6, PALE_PINK),
    heart(130, 32, 0.5, PALE_PINK),
  ].join('');

const buildingTheCot = (w: number, h: number): Svg =>
  [
    ellipse(w / 2, h + 10, 260, 70, '#EFC08C'),
    place(226, h - 14, cot(4), { scale: 0.62 }),
    place(66, h + 6, halfPerson('father', { mood: 'joy', gesture: 'greeting' }), { scale: 0.88 }),
    icon('hammer', 124, 128, 58, { rotate: -14 }),
  ].join('');

const hospital = (x: number, y: number): Svg =>
  place(x, y, [
    rect(-66, -108, 132, 110, 16, { fill: '#FFF3DF', filter: soft(7) }),
    rect(-34, -158, 68, 64, 16, { fill: '#FFE3D2', filter: soft(6) }),
    heart(0, -126, 1.1, '#F7666F'),
    ...[
      [-44, -84],
      [-44, -46],
      [44, -84],
      [44, -46],
      [0, -84],
    ].map(([dx = 0, dy = 0]) => rect(dx - 12, dy - 2, 24, 24, 7, { fill: '#FFD25E', filter: soft(2.6) })),
    rect(-17, -46, 34, 48, 10, { fill: '#7DB4F5', filter: soft(3.4) }),
  ]);

const driveAtNight = (w: number, h: number): Svg =>
  [
    ...[
      [40, 40, 18],
      [92, 70, 12],
      [150, 30, 14],
      [206, 62, 12],
      [120, 110, 10],
    ].map(([x = 0, y = 0, size = 0]) => icon('star', x, y, size, { flat: true })),
    icon('crescent-moon', 62, 84, 48),
    ellipse(60, h - 8, 220, 74, '#5E6A9E'),
    ellipse(280, h, 200, 82, '#6F79AC'),
    ellipse(240, 146, 110, 90, { fill: '#FFE9A8', opacity: 0.35, filter: blur(18) }),
    hospital(240, 206),
    rect(-10, 204, w + 20, 70, 0, down('#8D86B4', '#6E6899')),
    ...[0, 1, 2, 3, 4].map((i) => rect(14 + i * 72, 232, 40, 7, 3.5, { fill: '#FFF3C8', opacity: 0.85 })),
    ellipse(164, 214, 60, 12, { fill: '#FFF3B8', opacity: 0.6, filter: blur(7) }),
    place(90, 198, icon('automobile', 0, 0, 104), { scaleX: -1, scaleY: 1 }),
  ].join('');

const born = (w: number, h: number): Svg =>
  [
    rays(w / 2, h * 0.54, 320, 0.45),
    ellipse(w / 2, h * 0.55, 120, 90, { fill: colours.white, opacity: 0.75, filter: blur(22) }),
    place(158, 152, newborn('joy'), { scale: 1.22 }),
    heart(278, 56, 0.9),
    heart(46, 62, 0.7, PALE_PINK),
    icon('sparkles', 254, 208, 40),
    icon('star', 80, 30, 22, { flat: true }),
  ].join('');

const firstLaugh = (w: number, h: number): Svg =>
  rays(w / 2, h * 0.5, 220, 0.35) + place(w / 2, h * 0.88, standingBoy(10001, { mood: 'laugh' }), { scale: 0.66 });

const firstGrasp = (w: number, h: number): Svg =>
  rays(w / 2, h * 0.45, 220, 0.35) +
  holdingHands(w, h) +
  heart(w * 0.26, h * 0.24, 0.9) +
  heart(w * 0.42, h * 0.13, 0.5, PALE_PINK);

const firstSteps = (w: number, h: number): Svg =>
  place(w / 2, h * 0.46, group(soles(0, 0), { filter: soft(1) }), { scale: 2.8 }) + heart(w * 0.84, h * 0.86, 0.6);

/** The mother's arm over the blanket. */
const armAround = (h: number): Svg =>
  path(
    limb(
      [
        [322, h - 104],
        [340, h - 36],
        [256, h - 30],
      ],
      36,
      32,
    ),
    { fill: '#FF9FB4', filter: soft(5) },
  ) + ellipse(238, h - 31, 18, 16, { fill: '#FFE3CC', filter: soft(3.6) });

const home = (w: number, h: number): Svg => {
  const { curtain, tie, wood, view } = themes[1];
  const frame = { x: w - 152, y: 52, w: 204, h: 180 };
  return [
    wallpaper(w, h, themes[1].wall, themes[1].pattern),
    bareWindow(frame, view),
    curtains(frame, curtain, tie, wood),
    ellipse(w / 2, h * 0.5, 330, 200, { fill: '#FFF6D8', opacity: 0.35, filter: blur(40) }),
    place(444, h + 14, halfPerson('father', { mood: 'joy' }), { scale: 1.42 }),
    place(236, h + 10, halfPerson('mother'), { scale: 1.42 }),
    place(250, h - 76, newborn('dream'), { scale: 0.98 }),
    armAround(h),
    place(592, h - 8, sittingCat()),
    icon('balloon', 68, 138, 110),
    icon('teddy-bear', 76, h - 62, 106),
  ].join('');
};

// --- the house that all of it leads to

const WIDTH = 1000;
const HEIGHT = 1624;
/** Where the frame of 750 x 1334 lies in the picture. */
const LEFT = 125;
const TOP = 145;

const house = (): Svg => {
  const pane = (x: number) =>
    rect(x - 21, -78, 42, 40, 12, { fill: '#FFDF8E', filter: soft(4, { light: 0.7, shade: 0.6 }) }) +
    path(`M${x} -76 v36 M${x - 19} -58 h38`, { stroke: '#FFF6E4', strokeWidth: 5 });
  return [
    groundShadow(0, 4, 300),
    rect(54, -196, 30, 70, 8, { fill: '#F3B79A', filter: soft(5) }),
    rect(-96, -116, 192, 118, 18, { fill: '#FFF6E4', filter: soft(8) }),
    path('M-118 -96 C-132 -96 -138 -108 -126 -118 L-16 -204 Q0 -216 16 -204 L126 -118 C138 -108 132 -96 118 -96Z', {
      fill: '#FF8E86',
      filter: soft(8),
    }),
    heart(0, -140, 1.25, '#FFF6E4'),
    rect(-22, -64, 44, 66, 18, { fill: '#E9A36B', filter: soft(5) }),
    circle(12, -30, 4.5, '#FFF3C8'),
    pane(-62),
    pane(62),
  ].join('');
};

const meadow = (): Svg => {
  const part = (x: number, y: number, w: number, h: number, svg: Svg) => piece(x, y, w, h, svg);
  return [
    rect(0, 0, WIDTH, HEIGHT, 0, down('#BFE6F5', '#FFF0D2', '#FFC9B0')),
    rays(WIDTH / 2, 700, 1300, 0.2),
    hill('M-100 1440 C120 1220 380 1230 560 1420 V1700 H-100Z', '#D3F0B8', '#A9DC96'),
    hill('M180 1700 C480 1230 880 1190 1120 1400 V1700Z', '#E4F4BE', '#BCE39C'),
    path(
      `M${LEFT + 300} ${HEIGHT} Q${LEFT + 340} ${TOP + 1250} ${LEFT + 364} ${TOP + 1170} h30 Q${LEFT + 410} ${TOP + 1250} ${LEFT + 500} ${HEIGHT}Z`,
      '#FFEBC4',
    ),
    part(
      0,
      TOP + 820,
      WIDTH,
      520,
      [
        tree(LEFT + 150, TOP + 1180, 1.5, '#8FD08E'),
        tree(LEFT + 602, TOP + 1170, 1.35, '#A3DA94'),
        tree(LEFT + 700, TOP + 1230, 1.7, '#86C98C'),
        tree(LEFT + 50, TOP + 1250, 1.75, '#9FD795'),
        place(LEFT + 379, TOP + 1172, house(), { scale: 1.42 }),
      ].join(''),
    ),
    part(0, 60, WIDTH, 260, cloud(LEFT + 60, TOP + 40, 1.2) + cloud(LEFT + 690, TOP + 110, 1)),
    part(0, 640, WIDTH, 300, cloud(40, TOP + 640, 0.9) + cloud(940, TOP + 690, 1.1)),
    ...[
      [30, 340, 0.6],
      [722, 352, 0.7],
      [374, 30, 0.55],
      [18, 1010, 0.7],
      [732, 960, 0.6],
    ].map(([x = 0, y = 0, scale = 1]) =>
      part(LEFT + x - 30, TOP + y - 30, 60, 60, heart(LEFT + x, TOP + y, scale, PALE_PINK)),
    ),
  ].join('');
};

/** What a new player sees first: how the family began. */
export default [
  atlas('guideWelcome', {
    'new_1.png': printed(large, ['#FFE9C9', '#FFC9B8'], expecting),
    'new_2.png': printed(large, ['#D8F1E6', '#B9E2D8'], buildingTheCot),
    'new_3.png': printed(large, ['#4A4F96', '#8B7CC8', '#F0B6B8'], driveAtNight),
    'new_4.png': printed(large, ['#FFF1B8', '#FFC98A'], born),
    'new_5.png': printed(photo, ['#FFE3EC', '#FFB9CB'], firstLaugh),
    'new_6.png': printed(photo, ['#FFF3C9', '#FFD68A'], firstGrasp),
    'new_7.png': printed(photo, ['#D9EEFF', '#A9D5FA'], firstSteps),
    'new_8.png': printed(family, themes[1].wall, home),
  }),
  picture('guideWelcome/xsyd_bg_00.png', () => drawing(WIDTH, HEIGHT, meadow()), { scale: 1, opaque: true }),
];
