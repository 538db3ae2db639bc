/*
 * Shows story tasks as a list over the whole page, with a notice for when there are none. Neither
 * starts hidden, so whoever fills the list has to switch the notice.
 */
import { label, list, widget } from '#engine';
import { type StoryTask, StoryTaskBoxItem } from '#game/module/achievement/runtime/StoryTaskBoxItem';
import { letters } from '#ui/kit';

/** A page that no screen has at the moment. */
export const StoryTaskBoxUI = widget(
  'StoryTaskBox',
  { w: 702, h: 856 },
  {
    labNone: label({ ...letters.detail, text: '暂无新任务！', x: 351, y: 300, anchor: [0.5, 0.5] }),
    listData: list<StoryTask, StoryTaskBoxItem>({
      w: 702,
      h: 856,
      gapY: 10,
      clipRoom: 8,
      padEnd: 60,
      cell: () => StoryTaskBoxItem,
    }),
  },
);
