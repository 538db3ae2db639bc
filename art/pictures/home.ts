import { atlas, type Draws, drawing } from '#art/atlas';
import { standingBoy } from '#art/figure/standing';
import { alarm, bedButton, growing, icons, itemBubble, twoFriends, wheel } from '#art/home/marks';
import { icon, iconPicture, standingIcon } from '#art/kit/icon';
import { shadow } from '#art/kit/light';
import { circle, down, ellipse, group, path, place, rect } from '#art/kit/svg';
import { colours, type ToneName, tones } from '#art/kit/tones';

/** What one has and gains: also in lines of text, so without shadows. */
const flat = {
  zjm_icon_06: 'coin',
  zjm_icon_07: 'cherry-blossom',
  yg_icon_00: 'thread',
  zjmnew_icon_02: 'thread',
  zjm_icon_13: 'heart-suit',
  zjm_icon_14: 'light-bulb',
  zjm_icon_15: 'flexed-biceps',
  zjm_icon_16: 'artist-palette',
  zjm_icon_17: 'seedling',
  jlz_icon_00: 'high-voltage',
  zmhd_icon_02: 'star',
  tc_icon_09: 'sparkles',
  friend_icon: 'two-hearts',
  cw_icon_08: 'paw-prints',
  cw_icon_09: 'paw-prints',
  wxhb_icon_01: 'red-envelope',
  cz_icon_23: 'admission-tickets',
};

/** What stands alone: faces of buttons and notices. */
const standing = {
  fqj_icon_00: 't-shirt',
  gg_icon_00: 'megaphone',
  hy_icon_05: 'wrapped-gift',
  yxt_icon_02: 'video-game',
  zjm_add_08: 'school',
  zjm_icon_05: 'crossed-swords',
  zjm_icon_09: 'camera',
  zjm_icon_10: 'bar-chart',
  zjm_icon_11: 'gear',
  zjm_icon_19: 'coin',
  zjm_icon_20: 'framed-picture',
  zjm_icon_21: 'trophy',
  zjm_icon_23: 'notebook-with-decorative-cover',
  zjm_icon_52: '1st-place-medal',
  zjm_icon_53: '2nd-place-medal',
  zjm_icon_54: '3rd-place-medal',
  zjm_icon_55: 'hatching-chick',
  wxhb_icon_00: 'red-envelope',
  zmhd_icon_09: 'star',
  qd_icon_01: 'thread',
  qd_icon_02: 'cherry-blossom',
  qd_icon_03: 't-shirt',
  qd_icon_04: 'coin',
  qd_icon_07: 'coat',
};

const bars = { 10: 'leaf', 11: 'violet', 12: 'honey', 13: 'sky', 14: 'rose' } as const;

/** What fills a bar of 167 x 26. */
const barFill = (tone: ToneName, w: number, h: number) => () =>
  drawing(
    w,
    h,
    rect(0, 0, w, h, h / 2, down(tones[tone].light, tones[tone].main)) +
      rect(h * 0.3, h * 0.16, w - h * 0.6, h * 0.26, 9, { fill: '#FFFFFF', opacity: 0.5 }),
    { borders: { left: h / 2 + 2, right: h / 2 + 2, top: h / 2 - 1, bottom: h / 2 - 1 } },
  );

/** The way home and to school; the boy walks on the bar. */
const walking = (stride: number, hop: number) => () =>
  drawing(
    80,
    104,
    place(40, 99 - hop, standingBoy(40001, { mood: 'joy', arms: [20 + stride, 20 - stride], stride }), { scale: 0.3 }),
  );

/** Bubbles of a thought that rise from the age box, and the way of life they are about. */
const thought = {
  't_1.png': () => drawing(24, 22, ellipse(12, 10, 9, 8, { fill: colours.white, filter: shadow(2, 2, 0.26) })),
  't_2.png': () => drawing(42, 38, ellipse(21, 18, 17, 14, { fill: colours.white, filter: shadow(3, 3, 0.26) })),
  't_3.png': () =>
    drawing(
      210,
      128,
      group(
        [
          ellipse(62, 66, 50, 40, colours.white),
          ellipse(106, 52, 58, 44, colours.white),
          ellipse(152, 68, 48, 38, colours.white),
        ],
        {
          filter: shadow(4, 5, 0.26),
        },
      ),
    ),
  't_4.png': () =>
    drawing(150, 70, [icon('teddy-bear', 28, 34, 44), icon('school', 75, 32, 50), icon('briefcase', 122, 34, 44)]),
};

/** The shelf that the tiles stand on, as wide as the screen. */
const shelf = () =>
  drawing(
    200,
    162,
    path('M-10 40 Q0 22 34 20 H166 Q200 22 210 40 V180 H-10Z', { fill: colours.white, filter: shadow(-5, 8, 0.26) }) +
      path('M-10 50 Q0 32 34 30 H166 Q200 32 210 50 V180 H-10Z', down(colours.cream, colours.sand)),
    { borders: { left: 60, right: 60, top: 60, bottom: 20 } },
  );

/** A place on the shelf where a tile will come. */
const slot = () =>
  drawing(
    100,
    94,
    rect(2, 2, 96, 90, 26, {
      fill: '#FFF8EA',
      fillOpacity: 0.55,
      stroke: colours.thread,
      strokeWidth: 3.4,
      dash: '11 9',
    }),
  );

const each = <Value>(values: Record<string, Value>, draw: (value: Value) => Draws): Record<string, Draws> =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [`${name}.png`, draw(value)]));

export default atlas(
  'home',
  {
    ...each(flat, (name) => iconPicture(name, 64)),
    ...each(standing, (name) => standingIcon(name, 84)),
    ...Object.fromEntries(
      Object.entries(bars).map(([number, tone]) => [`zjm_frame_${number}.png`, barFill(tone, 60, 20)]),
    ),
    'zjmnew_frame_00.png': barFill('sky', 60, 28),
    'frame_06.png': barFill('grey', 60, 28),
    'jlz_btn_04.png': bedButton,
    'zjm_frame_16.png': itemBubble,
    'zjm_frame_17.png': alarm,
    'zp_icon_01.png': () => wheel(84),
    'zlu_01.png': walking(-22, 0),
    'zlu_02.png': walking(0, 5),
    'zlu_03.png': walking(22, 0),
    'zlu_04.png': walking(0, 5),
    ...thought,
    // The plain face of the daily button drifts in five pieces.
    'zjmnew_icon_05_1.png': standingIcon('spiral-calendar', 58),
    'zjmnew_icon_05_2.png': standingIcon('star', 30),
    'zjmnew_icon_05_3.png': standingIcon('wrapped-gift', 30),
    'zjmnew_icon_05_4.png': standingIcon('cherry-blossom', 28),
    'zjmnew_icon_05_5.png': standingIcon('balloon', 30),
    'shelf.png': shelf,
    'slot.png': slot,
    'growing.png': () => growing('mint'),
    'growing-energy.png': () => growing('honey'),
    'friends.png': () => twoFriends(84),
    'circle.png': () => icons(100, ['framed-picture', 48, 46, 86], ['red-heart', 78, 70, 38]),
    'head-ring.png': () =>
      drawing(150, 154, [
        circle(75, 70, 62, { fill: colours.white, filter: shadow(5, 5, 0.3) }),
        circle(75, 70, 57, tones.mint.main),
        circle(75, 70, 54, down('#BDE7FF', '#8FCBFA')),
      ]),
  },
  { scale: 1.5 },
);
