import { atlas, drawing } from '#art/atlas';
import { iconPicture, standingIcon } from '#art/kit/icon';
import { shadow } from '#art/kit/light';
import { circle, group, path } from '#art/kit/svg';
import { colours, tones } from '#art/kit/tones';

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
    'img_no.png': no,
    'xx_icon_05.png': no,
  },
  { scale: 1.5 },
);
