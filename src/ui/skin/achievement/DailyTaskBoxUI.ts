/*
 * Puts a bonus plate with its own picture, bar and claim button above a list of tasks. The plate
 * is 174 high and the list starts at 188, so 14 stay free between them, and 188 + 668 = 856 ends
 * the list exactly at the page's lower edge.
 */
import { image, label, list, widget } from '#engine';
import type { DailyTaskInfo } from '#game/module/achievement/AchievementModel';
import { DailyTaskBoxItem } from '#game/module/achievement/runtime/DailyTaskBoxItem';
import { badge, bar, colours, currencySkins, pictureWindow, surface, valueIn } from '#ui/kit';
import { claim } from './claim';

/** What all of today's tasks bring together, and below it the tasks. */
export const DailyTaskBoxUI = widget(
  'DailyTaskBox',
  { w: 702, h: 856 },
  {
    bonus: surface('cellSpecial', { w: 702, h: 174 }),
    window: pictureWindow({ x: 14, y: 20, w: 134, h: 134, pastel: 'rose' }),
    imgType: image({ skin: currencySkins.flower, x: 81, y: 68, w: 72, h: 72, anchor: [0.5, 0.5] }),
    labRewardNum: label({ ...valueIn('rose', 28), x: 81, y: 130, anchor: [0.5, 0.5] }),
    dic1: label({ size: 27, color: colours.ink, bold: true, lineHeight: 34, x: 166, y: 28 }),
    imgValue: bar({ x: 166, y: 116, w: 326, h: 30, tone: 'rose' }),
    ...claim(516, 56),
    dic2: badge({ x: 600, y: 8, tone: 'violet', size: 20 }),
    listData: list<DailyTaskInfo, DailyTaskBoxItem>({
      y: 188,
      w: 702,
      h: 668,
      gapY: 10,
      clipRoom: 8,
      padEnd: 60,
      // Rows of 146 with gaps of 10 repeat every 156, so about four fit at once.
      cell: () => DailyTaskBoxItem,
    }),
  },
);
