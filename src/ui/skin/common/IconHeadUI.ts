/*
 * Frames a head picture with an even border of 7.5 all round.
 */
import { image, widget } from '#engine';

export const IconHeadUI = widget(
  'IconHead',
  { w: 110, h: 110 },
  {
    bg: image({ skin: 'common/pk_frame_03.png', w: 110, h: 110 }),
    imgHead: image({ x: 7.5, y: 7.5, w: 95, h: 95, clip: 24 }),
  },
);
