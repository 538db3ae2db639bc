import { atlas, drawing, picture } from '#art/atlas';
import { sleepingCat } from '#art/figure/sleepingCat';
import { pressable } from '#art/kit/controls';
import { icon, iconPicture } from '#art/kit/icon';
import { shadow, soft } from '#art/kit/light';
import { circle, down, group, place, rect, type Svg } from '#art/kit/svg';
import { colours, type PastelName, pastels, type ToneName, tones } from '#art/kit/tones';
import { standingPerson } from '#art/people/person';
import { wallpaper } from '#art/room/patterns';
import { bareWindow, curtains } from '#art/room/window';
import { woods } from '#art/room/woods';

const WALL = ['#FFE3CF', '#FBC9B0'] as const;
/** As wide as the widest screen; on phones the middle is seen. */
const ROOM = { width: 1000, height: 600 };

/** The parents' living room. Its lower part lies behind the paper, its upper part shows on tall phones. */
function livingRoom(): Svg {
  const frame = { x: 361, y: 196, w: 200, h: 190 };
  return [
    wallpaper(ROOM.width, ROOM.height, WALL, 'clovers'),
    bareWindow(frame, 'garden'),
    curtains(frame, '#7CCBB8', '#FFC24D', woods.oak),
    shelf(185, 394, 150),
    icon('potted-plant', 219, 364, 60),
    icon('money-bag', 289, 364, 62),
  ].join('');
}

const shelf = (x: number, y: number, width: number): Svg =>
  [
    rect(x + 20, y + 8, 10, 20, 5, { fill: woods.oak[2], filter: soft(3) }),
    rect(x + width - 30, y + 8, 10, 20, 5, { fill: woods.oak[2], filter: soft(3) }),
    group(rect(x, y, width, 15, 7.5, { fill: woods.oak[1], filter: soft(4) }), { filter: shadow(4, 4, 0.24) }),
  ].join('');

const plateColours = ['rose', 'sky', 'violet', 'honey', 'mint', 'leaf'] as const satisfies readonly PastelName[];

const plates = Object.fromEntries(
  plateColours.map((colour) => [
    `plate-${colour}.png`,
    drawing(42, 152, rect(0, 0, 42, 152, 18, down(...pastels[colour]))),
  ]),
);

const PILL = { borders: { left: 29, top: 27, right: 29, bottom: 27 } };

/** A parent down to the waist, where the paper begins. `feet` is how far below it they stand. */
const behindPaper = (name: 'mother' | 'father', width: number, height: number, feet: number, scale: number) => () =>
  drawing(width, height, place(width / 2, height + feet, standingPerson(name, { gesture: 'greeting' }), { scale }));

/** Two lines fit on it: what one gets, and on a white plate what it costs. */
const tallButton =
  (tone: ToneName, onPlate: Svg = '') =>
  () =>
    drawing(270, 194, pressable(12, 8, 246, 164, 30, tone) + rect(60, 98, 150, 46, 23, colours.white) + onPlate);

/** The mark of a video is white itself. */
const playRim = rect(77, 101, 43, 40, 11, tones.violet.main);

export default [
  picture('working/room.png', () => drawing(ROOM.width, ROOM.height, livingRoom()), { scale: 1.5, opaque: true }),
  picture('working/mother.png', behindPaper('mother', 300, 330, 266, 1.2)),
  atlas('month', {
    'father.png': behindPaper('father', 300, 300, 238, 1.16),
    'coin.png': iconPicture('coin', 112),
  }),
  atlas('offline', {
    'cat.png': () => drawing(170, 110, place(82, 92, sleepingCat(), { scale: 0.9 })),
    'coin.png': iconPicture('coin', 124),
    'advert.png': tallButton('violet', playRim),
    'flowers.png': tallButton('rose'),
  }),
  atlas('robot', { 'robot.png': iconPicture('robot', 230) }),
  atlas('working', {
    ...plates,
    'wall.png': drawing(8, 8, rect(-2, -2, 12, 12, 0, WALL[0]), { borders: { left: 1, top: 1, right: 1, bottom: 1 } }),
    'pill.png': drawing(62, 56, rect(6, 4, 50, 42, 21, { fill: colours.white, filter: shadow(2, 3, 0.2) }), PILL),
    'dots.png': drawing(
      92,
      12,
      [0, 1, 2, 3, 4].map((i) => circle(6 + i * 20, 6, 6, '#CDB8AA')),
    ),
  }),
];
