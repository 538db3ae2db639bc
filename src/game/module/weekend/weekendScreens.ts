import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { DailyWeekendView } from './DailyWeekendView';
import { WeekendController } from './WeekendController';
import { WeekendFragmentRewardView } from './WeekendFragmentRewardView';

screensOf(WeekendController, () => {
  const { UI_Main, UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.DailyWeekend, new DailyWeekendView(UI_Main));
  screens.register(ScreenId.WeekendFragmentReward, new WeekendFragmentRewardView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.DailyWeekend]: DailyWeekendView;
    [ScreenId.WeekendFragmentReward]: WeekendFragmentRewardView;
  }
}
