import { atlas, drawing } from '#art/atlas';
import { icons } from '#art/home/marks';
import { icon, standingIcon } from '#art/kit/icon';
import { cloud, hill, sky } from '#art/kit/landscape';
import { group, inside, rect } from '#art/kit/svg';

/** More of the same thing for more money: from one in the hand to a heap. */
function heap(name: string, count: number) {
  const places = [
    [50, 60, 58],
    [30, 68, 46],
    [72, 68, 46],
    [40, 40, 44],
    [64, 40, 44],
    [52, 24, 40],
  ] as const;
  const shown = count === 1 ? ([[50, 50, 80]] as const) : places.slice(0, count);
  return icons(100, ...[...shown].reverse().map(([x, y, size]) => [name, x, y, size] as const));
}

const welcome = () =>
  drawing(
    516,
    222,
    group(
      [
        sky(516, 222),
        cloud(110, 54, 0.7),
        cloud(410, 76, 0.9),
        hill('M-10 180 C140 130 360 140 530 170 V260 H-10Z', '#BDE98A', '#86CC62'),
        icon('house-with-garden', 258, 112, 150),
        icon('balloon', 128, 112, 60),
        icon('balloon', 396, 104, 68),
      ],
      { clip: inside(rect(0, 0, 516, 222, 24)) },
    ),
  );

export default [
  atlas(
    'cz',
    {
      'cz_icon_00.png': heap('coin', 1),
      'cz_icon_01.png': heap('coin', 3),
      'cz_icon_02.png': heap('coin', 6),
      'cz_icon_08.png': heap('cherry-blossom', 1),
      'cz_icon_10.png': heap('cherry-blossom', 2),
      'cz_icon_11.png': heap('cherry-blossom', 3),
      'cz_icon_13.png': heap('cherry-blossom', 4),
      'cz_icon_14.png': heap('cherry-blossom', 5),
      'cz_icon_15.png': heap('cherry-blossom', 6),
    },
    { scale: 1.5 },
  ),
  atlas(
    'redbag',
    {
      'hb_icon_01.png': standingIcon('love-letter', 80),
      'hb_icon_02.png': standingIcon('wrapped-gift', 80),
      'hb_icon_03.png': standingIcon('alarm-clock', 80),
      'hb_icon_04.png': standingIcon('ferris-wheel', 80),
      'hb_icon_05.png': standingIcon('backpack', 80),
      'hb_icon_06.png': standingIcon('spiral-calendar', 80),
    },
    { scale: 1.5 },
  ),
  atlas(
    'weekend',
    { 'zmhd_icon_04.png': standingIcon('wrapped-gift', 48), 'zmhd_icon_05.png': standingIcon('fire', 48) },
    { scale: 1.5 },
  ),
  atlas('pet', { 'cw_icon_06.png': standingIcon('smiling-face-with-hearts', 64) }, { scale: 1.5 }),
  atlas('notice', { 'gg_frame_01.png': welcome }, { scale: 1.5 }),
];
