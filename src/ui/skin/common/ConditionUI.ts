/*
 * Shows a condition as a picture with formatted text 10 to its right.
 */
import { image, widget } from '#engine';
import { htmlDiv } from '#script/HtmlDiv';

export const ConditionUI = widget(
  'Condition',
  { w: 500, h: 46 },
  {
    imgIcon: image({ w: 36, h: 36, y: 2 }),
    htmlContent: htmlDiv({ x: 46, y: 2, leading: 10, valign: 'bottom' }),
  },
);
