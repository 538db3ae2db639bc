import { atlas, drawing } from '#art/atlas';
import { pressable } from '#art/kit/controls';
import { iconPicture, standingIcon } from '#art/kit/icon';
import { shadow } from '#art/kit/light';
import { circle, group, path } from '#art/kit/svg';
import { colours, type ToneName, tones } from '#art/kit/tones';

/** Not to be had: a coral sign, without words. */
const no = () =>
  drawing(
    56,
    58,
    group(
      [
        circle(28, 27, 20, { fill: colours.white, stroke: tones.coral.main, strokeWidth: 8 }),
        path('M16 39 L40 15', { stroke: tones.coral.main, strokeWidth: 8 }),
      ],
      { filter: shadow(2, 2, 0.25) },
    ),
  );

/** Something on sale stands on it, 140 x 182 with the shadow around. */
const tile = (tone: ToneName) => drawing(164, 212, pressable(12, 8, 140, 182, 22, tone));

export default atlas(
  'decoration',
  {
    'xx_icon_00.png': standingIcon('heart-suit', 72),
    'xx_icon_01.png': standingIcon('light-bulb', 72),
    'xx_icon_02.png': standingIcon('flexed-biceps', 72),
    'xx_icon_03.png': standingIcon('artist-palette', 72),
    'xx_icon_04.png': standingIcon('seedling', 72),
    'xx_icon_14.png': iconPicture('pushpin', 44),
    'xx_icon_15.png': iconPicture('star', 44),
    'xx_btn_02.png': iconPicture('wastebasket', 44),
    'tile.png': tile('milk'),
    'tile-grey.png': tile('grey'),
    'img_no.png': no,
  },
  { scale: 1.5 },
);
