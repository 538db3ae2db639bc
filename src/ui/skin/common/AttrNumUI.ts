/*
 * Shows an attribute's picture with its level beside it, together 95 wide.
 */
import { digits, image, widget } from '#engine';
import { colours } from '#ui/kit';

export const AttrNumUI = widget(
  'AttrNum',
  { w: 95, h: 40 },
  {
    imgAttr: image({ y: 3, w: 34, h: 34 }),
    fontLv: digits({ size: 23, color: colours.ink, x: 37, w: 58, h: 40, valign: 'middle' }),
  },
);
