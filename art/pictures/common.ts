import { atlas, type Draws, drawing } from '#art/atlas';
import { icons } from '#art/home/marks';
import { rays, starShape } from '#art/kit/controls';
import { icon, iconPicture, standingIcon } from '#art/kit/icon';
import { shadow } from '#art/kit/light';
import { circle, define, down, group, path, radial, rect } from '#art/kit/svg';
import { colours, type ToneName, tones } from '#art/kit/tones';
import { portrait } from '#art/people/person';

const flat = {
  com_item_8891: 'cherry-blossom',
  cw_icon_07: 'smiling-face-with-hearts',
  rw_icon_01: 'spiral-calendar',
  yqhy_icon_00: 'love-letter',
  sj_icon_02: 'thread',
  sj_icon_03: 'card-index-dividers',
  sj_icon_04: 'sparkles',
  sj_icon_05: 'backpack',
  cz_icon_22: 'admission-tickets',
};

const standing = {
  yg_icon_02: 'thread',
  sj_icon_01: 'delivery-truck',
  rw_img_08: 'wrapped-gift',
  s_3: 'stop-button',
  s_4: 'video-camera',
};

/** A white plate with a play mark: a video comes first. */
const playPlate = () =>
  drawing(44, 38, [
    rect(2, 2.4, 40, 33.2, 10, '#FFFFFF'),
    path('M17 11 L29 19 L17 27Z', { fill: tones.violet.outline, stroke: tones.violet.outline, strokeWidth: 3.4 }),
  ]);

const energyFill = (tone: ToneName) => () =>
  drawing(
    70,
    24,
    rect(0, 0, 70, 24, 12, down(tones[tone].light, tones[tone].main)) +
      rect(8, 4, 54, 6, 3, { fill: '#FFFFFF', opacity: 0.5 }),
    { borders: { left: 16, right: 16, top: 11, bottom: 11 } },
  );

/** A frame for a head or an item: white, with its own ground. */
const headFrame = (top: string, bottom: string) => () =>
  drawing(
    110,
    114,
    [
      rect(7, 5, 96, 96, 26, { fill: colours.white, filter: shadow(4, 4, 0.26) }),
      rect(12, 10, 86, 86, 21, down(top, bottom)),
    ],
    { borders: { left: 40, top: 38, right: 40, bottom: 46 } },
  );

/** Goes on with a tap. */
const continueMark = () =>
  drawing(
    52,
    40,
    path('M12 12 H40 L26 28Z', {
      fill: tones.honey.main,
      stroke: tones.honey.main,
      strokeWidth: 9,
      filter: shadow(2, 2, 0.26),
    }),
  );

/** Light that turns behind a reward; it fades outwards. */
const lightRays = () => {
  const glow = (from: number, middle: number) =>
    radial(
      [
        ['#FFF7CF', 0, from],
        ['#FFF7CF', 0.5, middle],
        ['#FFF7CF', 1, 0],
      ],
      0.5,
      0.5,
      0.5,
    );
  const fading = define(`<mask>${circle(180, 180, 180, glow(1, 0.7))}</mask>`);
  return drawing(360, 360, group(rays(180, 180, 180, 1), { mask: fading }) + circle(180, 180, 180, glow(0.8, 0.3)));
};

/** A little pennant with a star, pinned to what one has just got. */
const pennant = () =>
  drawing(
    64,
    76,
    group(
      [
        path('M12 8 H52 V60 L32 48 L12 60Z', {
          fill: down(tones.coral.light, tones.coral.main),
          stroke: tones.coral.main,
          strokeWidth: 6,
        }),
        path(starShape(32, 28, 15), { fill: '#FFF3B0', stroke: '#FFF3B0', strokeWidth: 3 }),
      ],
      { filter: shadow(3, 3, 0.28) },
    ),
  );

const each = (names: Record<string, string>, draw: (name: string) => Draws): Record<string, Draws> =>
  Object.fromEntries(Object.entries(names).map(([file, name]) => [`${file}.png`, draw(name)]));

export default atlas(
  'common',
  {
    ...each(flat, (name) => iconPicture(name, 56)),
    ...each(standing, (name) => standingIcon(name, 90)),
    'icon_00.png': playPlate,
    'xx_icon_11.png': playPlate,
    'tt_ad.png': playPlate,
    'jlz_frame_01.png': energyFill('coral'),
    'jlz_frame_02.png': energyFill('honey'),
    'jlz_frame_03.png': energyFill('honey'),
    'jq_icon_00.png': continueMark,
    'pk_frame_03.png': headFrame('#E2F3FF', '#B4DCFB'),
    'pk_frame_033.png': headFrame('#FFF6E4', '#F9E2C4'),
    'gg_frame_00.png': () =>
      drawing(60, 60, rect(2, 2, 56, 56, 20, { fill: colours.toast, opacity: 0.94 }), {
        borders: { left: 24, top: 24, right: 24, bottom: 24 },
      }),
    'jlz_01.png': () => drawing(34, 40, path('M8 8 L22 20 L8 32', { stroke: colours.white, strokeWidth: 9 })),
    'tc_img_00.png': () => icons(150, ['trophy', 70, 70, 128], ['video-camera', 112, 110, 60]),
    'tc_img_01.png': () => icons(150, ['video-camera', 70, 70, 128], ['wrapped-gift', 112, 110, 60]),
    // The parents who speak for the others.
    'cy.jpg': () => portrait('father', { mood: 'joy' }, 112, 112),
    'fnl.jpg': () => portrait('mother', { mood: 'joy' }, 112, 112),
    'jz.jpg': () => portrait('uncle', {}, 112, 112),
    'light-rays.png': lightRays,
    'pk_img_12.png': pennant,
    'lxsr_btn_00.png': () =>
      drawing(70, 70, [
        circle(35, 33, 30, { fill: colours.white, filter: shadow(3, 3, 0.26) }),
        icon('cross-mark', 35, 33, 32, { flat: true }),
      ]),
  },
  { scale: 1.5 },
);
