import { digits, image, widget } from '#engine';

/** An attribute's icon and level. */
export const HomeAttrLevelUI = widget(
  'HomeAttrLevel',
  { w: 95, h: 31 },
  {
    imgAttr: image({ x: 15, y: 15.5, w: 36, h: 36, anchor: [0.5, 0.5] }),
    fontLv: digits({ value: '99', size: 24, x: 36, w: 54, h: 31, align: 'right', valign: 'middle' }),
  },
);
