import { anchor, component, layout } from '#engine';
import { closeCross, mask } from '#ui/kit';
import { DailyHolidayUI } from '#ui/skin/daily/DailyHolidayUI';

/** The holiday board on a screen of its own. */
export const ActivityHolidayUI = layout('ActivityHoliday', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    board: component(() => DailyHolidayUI.Base, { x: -320, y: -420 }),
    btnClose: closeCross({ x: 308, y: -406 }),
  }),
});
