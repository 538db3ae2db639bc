import { widget } from '#engine';
import { scaleButton } from '#game/uicustom/ScaleButton';

/** Puts the child to bed. */
export const BedBtnFloatUI = widget(
  'BedBtnFloat',
  { w: 64, h: 64, anchor: [0.5, 0.5] },
  { btnBed: scaleButton({ skin: 'home/jlz_btn_04.png', x: 32, y: 32, anchor: [0.5, 0.5], touch: 14 }) },
);
