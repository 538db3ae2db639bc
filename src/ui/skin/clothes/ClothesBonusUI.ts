import { image, label, widget } from '#engine';
import { valueIn } from '#ui/kit';

/** What an outfit adds to one attribute. */
export const ClothesBonusUI = widget(
  'ClothesBonus',
  { w: 128, h: 36 },
  {
    imgAttr: image({ x: 28, y: 18, w: 31, h: 31, anchor: [0.5, 0.5] }),
    labNum: label({ ...valueIn('mint', 26), x: 52, y: 18, anchor: [0, 0.5] }),
  },
);
