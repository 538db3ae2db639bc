import { digits, image, widget } from '#engine';
import { colours } from '#ui/kit';

export const AttrNumUI = widget(
  'AttrNum',
  { w: 95, h: 40 },
  {
    imgAttr: image({ w: 40, h: 40 }),
    fontLv: digits({ size: 26, color: colours.ink, x: 44, w: 50, h: 40, valign: 'middle' }),
  },
);
