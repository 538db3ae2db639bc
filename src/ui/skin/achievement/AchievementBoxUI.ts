/*
 * Shows the achievements as a single list that fills the whole 702 by 856 page.
 */
import { list, widget } from '#engine';
import type { AchievementInfo } from '#game/module/achievement/AchievementModel';
import { AchievementBoxItem } from '#game/module/achievement/runtime/AchievementBoxItem';

export const AchievementBoxUI = widget(
  'AchievementBox',
  { w: 702, h: 856 },
  {
    listData: list<AchievementInfo, AchievementBoxItem>({
      w: 702,
      h: 856,
      gapY: 10,
      clipRoom: 8,
      padEnd: 60,
      // The arrow reads the imported class when called, not while this module loads.
      cell: () => AchievementBoxItem,
    }),
  },
);
