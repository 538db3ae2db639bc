import { atlas, drawing, picture } from '#art/atlas';
import { bunting } from '#art/kit/bunting';
import { icon, iconPicture } from '#art/kit/icon';
import { shadow, soft } from '#art/kit/light';
import { piece } from '#art/kit/piece';
import { circle, down, group, path, rect, type Svg } from '#art/kit/svg';
import { colours, type ToneName, tones } from '#art/kit/tones';
import { wallpaper } from '#art/room/patterns';

const SIZE = 168;
const MIDDLE = SIZE / 2;
const PETALS = 14;

/** A rosette for the year: the better the year, the warmer its colour; with tails for the best ones. */
const rosette = (tone: ToneName, name: string, hasTails = false) =>
  drawing(SIZE, SIZE + 24, [
    group((hasTails ? tails(tone) : '') + petals(tone), { filter: shadow(5, 5, 0.26) }),
    circle(MIDDLE, MIDDLE, 55, { fill: colours.white, filter: soft(4, { light: 0.4, shade: 0.5 }) }),
    circle(MIDDLE, MIDDLE, 48, { stroke: tones[tone].light, strokeWidth: 3, dash: '9 7' }),
    icon(name, MIDDLE, MIDDLE, 74),
  ]);

function petals(tone: ToneName): Svg {
  const { light, main } = tones[tone];
  const around = Array.from({ length: PETALS }, (_, i) => {
    const angle = (i / PETALS) * 2 * Math.PI;
    return circle(MIDDLE + Math.cos(angle) * 58, MIDDLE + Math.sin(angle) * 58, 17, main);
  });
  return group([...around, circle(MIDDLE, MIDDLE, 64, down(light, main))], { filter: soft(5) });
}

const tails = (tone: ToneName): Svg =>
  [-1, 1]
    .map((side) =>
      path(
        `M${MIDDLE + side * 4} 104 L${MIDDLE + side * 44} 104 L${MIDDLE + side * 56} 182 L${MIDDLE + side * 36} 170 L${MIDDLE + side * 20} 186Z`,
        { fill: tones[tone].lip, filter: soft(4) },
      ),
    )
    .join('');

const arrow = (d: string) => drawing(48, 48, path(d, { stroke: tones.honey.outline, strokeWidth: 8 }));

const badges = atlas('summary', {
  'znzj_icon_00.png': rosette('coral', 'rocket', true),
  'znzj_icon_01.png': rosette('honey', 'trophy', true),
  'znzj_icon_02.png': rosette('mint', 'four-leaf-clover'),
  'znzj_icon_03.png': rosette('honey', 'two-hearts', true),
  'znzj_icon_04.png': rosette('honey', 'gem-stone', true),
  'znzj_icon_05.png': rosette('honey', 'sunflower', true),
  'znzj_icon_06.png': rosette('sky', 'potted-plant'),
  'znzj_icon_07.png': rosette('sky', 'crescent-moon'),
  'znzj_icon_08.png': rosette('sky', 'teddy-bear'),
  'znzj_icon_09.png': rosette('sky', 'dove'),
  'znzj_icon_10.png': rosette('leaf', 'rainbow'),
  'znzj_icon_11.png': rosette('honey', 'glowing-star', true),
  'znzj_icon_12.png': rosette('leaf', 'key'),
  'znzj_icon_13.png': rosette('leaf', 'handshake'),
  'znzj_icon_14.png': rosette('leaf', 'sun-with-face'),
  'znzj_icon_15.png': rosette('sky', 'teacup-without-handle'),
  'znzj_icon_16.png': rosette('leaf', 'seedling'),
  'camera.png': iconPicture('camera', 56),
  'before.png': arrow('M29 11 L16 24 L29 37'),
  'next.png': arrow('M19 11 L32 24 L19 37'),
});

const WALL = { width: 1000, height: 1624 };

const balloon = (x: number, y: number, tone: ToneName): Svg =>
  piece(
    x - 60,
    y - 70,
    120,
    260,
    path(`M${x} ${y + 58} C${x + 16} ${y + 100} ${x - 16} ${y + 130} ${x + 2} ${y + 180}`, {
      stroke: '#D9A877',
      strokeWidth: 4,
    }) +
      path(
        `M${x} ${y + 54} C${x - 36} ${y + 34} ${x - 46} ${y + 6} ${x - 46} ${y - 12} A46 48 0 0 1 ${x + 46} ${y - 12} C${x + 46} ${y + 6} ${x + 36} ${y + 34} ${x} ${y + 54}Z`,
        { fill: down(tones[tone].light, tones[tone].main), filter: soft(8) },
      ),
  );

const TABLE = 1436;

/** A cloth with a scalloped edge, and what the guests have brought on it. */
const table = (): Svg => {
  const scallops = Array.from({ length: WALL.width / 50 + 1 }, (_, i) => circle(i * 50, TABLE + 34, 27, colours.white));
  const brought = [
    ['wrapped-gift', 188, 118],
    ['cupcake', 302, 88],
    ['teddy-bear', 420, 124],
    ['lollipop', 524, 84],
    ['wrapped-gift', 626, 96],
    ['strawberry', 716, 72],
    ['party-popper', 804, 108],
  ] as const;
  return piece(0, TABLE - 30, WALL.width, WALL.height - TABLE + 30, [
    rect(-10, TABLE, WALL.width + 20, 220, 0, down('#FFB3C8', '#F78FAE')),
    ...Array.from({ length: 42 }, (_, i) =>
      circle((i % 14) * 76 + (i >= 14 && i < 28 ? 38 : 0), TABLE + 92 + Math.floor(i / 14) * 40, 7, {
        fill: '#FFFFFF',
        opacity: 0.45,
      }),
    ),
    group([rect(-10, TABLE - 4, WALL.width + 20, 38, 0, colours.white), ...scallops], { filter: shadow(5, 6, 0.2) }),
    ...brought.map(([name, x, size]) => icon(name, x, TABLE + 148 - size / 2, size)),
  ]);
};

/** The wall of the birthday party, and the table before it. */
const party = () =>
  drawing(WALL.width, WALL.height, [
    wallpaper(WALL.width, WALL.height, ['#FFE9D2', '#FFCFAF'], 'stars'),
    piece(0, 190, WALL.width, 180, bunting(200, WALL.width)),
    balloon(196, 378, 'sky'),
    balloon(268, 342, 'rose'),
    balloon(800, 346, 'mint'),
    table(),
  ]);

export default [badges, picture('summary/znzj_frame_00.png', party, { scale: 1, opaque: true })];
