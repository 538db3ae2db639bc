/*
 * One tab for a day-by-day matter, with a red mark at its upper right that starts hidden.
 */
import { component, widget } from '#engine';
import { CommonRed } from '#game/uicustom/CommonRed';
import { tab } from '#ui/kit';

export const DailyTabItemUI = widget(
  'DailyTabItem',
  { w: 172, h: 86 },
  {
    btn: tab({ x: 4, y: 8, w: 164, h: 78, tap: false }),
    redTips: component(() => CommonRed, { x: 142, y: 0, visible: false }),
  },
);
