import { atlas, drawing, picture } from '#art/atlas';
import { sittingCat } from '#art/figure/standing';
import { bunting } from '#art/kit/bunting';
import { rays } from '#art/kit/controls';
import { blur, soft } from '#art/kit/light';
import { circle, down, ellipse, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { colours, tones } from '#art/kit/tones';
import { wallpaper } from '#art/room/patterns';
import { woods } from '#art/room/woods';

/** As wide as the widest screen. */
const WALL = { width: 1000, height: 420 };
const CORNER = { width: 306, height: 900 };
const LILAC = ['#EDE4FF', '#D3C4F4'] as const;

/** Behind the wardrobe's paper. On the smallest phones the upper 160 px lie outside the screen. */
const wall = () =>
  drawing(WALL.width, WALL.height, [wallpaper(WALL.width, WALL.height, LILAC, 'clovers'), bunting(170, WALL.width)]);

/** Where clothes are tried on: a mirror, a round stage, and light. */
function corner() {
  const { width, height } = CORNER;
  const middle = width / 2;
  const dots: Svg[] = [];
  for (let i = 0; i < 44; i++)
    dots.push(circle((i % 5) * 76 + (Math.floor(i / 5) % 2 ? 38 : 0), Math.floor(i / 5) * 74 + 20, 6, '#FFFFFF'));
  const content = [
    rect(0, 0, width, height, 0, down('#F4ECFF', '#DDCDF8')),
    rays(middle, 500, 640, 0.32),
    group(dots, { opacity: 0.45 }),
    rect(36, 170, 234, 520, 117, { fill: woods.oak[1], filter: soft(8) }),
    rect(52, 186, 202, 488, 101, down('#E6F6FF', '#BFE2FA')),
    path('M92 560 L196 220 L226 220 L122 560Z', { fill: '#FFFFFF', opacity: 0.35 }),
    rect(0, 650, width, 250, 0, down('#F6C893', '#E9AE70')),
    rect(-10, 638, width + 20, 18, 8, { fill: colours.white, filter: soft(4, { light: 0.4, shade: 0.6 }) }),
    ellipse(middle, 722, 140, 38, tones.rose.lip),
    ellipse(middle, 712, 140, 38, { fill: '#FFC3D2', filter: soft(6, { light: 0.5, shade: 0.5 }) }),
    ellipse(middle, 710, 112, 28, '#FFF3F5'),
    ellipse(middle, 420, 130, 280, { fill: '#FFF6CE', opacity: 0.3, filter: blur(36) }),
  ];
  return drawing(width, height, [
    group(content, { clip: inside(rect(0, 0, width, height, 30)) }),
    rect(2.5, 2.5, width - 5, height - 5, 28, { stroke: '#FFFFFF', strokeWidth: 5 }),
  ]);
}

/** Beside the wall, on screens that are wider than it. */
const back = drawing(8, 8, rect(-2, -2, 12, 12, 0, LILAC[1]), { borders: { left: 1, top: 1, right: 1, bottom: 1 } });

/** A place for the picture of a friend who will help. */
const friendPlace = drawing(96, 96, [
  rect(2, 2, 92, 92, 24, { fill: colours.white, opacity: 0.55 }),
  rect(4, 4, 88, 88, 22, { stroke: tones.milk.lip, strokeWidth: 4, dash: '12 9' }),
  path('M48 32 V64 M32 48 H64', { stroke: tones.milk.lip, strokeWidth: 8 }),
]);

export default [
  picture('clothes/wall.png', wall, { scale: 1.5, opaque: true }),
  atlas(
    'clothes',
    {
      'corner.png': corner,
      'cat.png': () => drawing(150, 160, place(62, 146, sittingCat(), { scale: 0.86 })),
      'back.png': back,
      'yqhy_frame_00.png': friendPlace,
    },
    { scale: 1.5 },
  ),
];
