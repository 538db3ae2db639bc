import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { AchievementController } from './AchievementController';
import { AchievementView } from './AchievementView';

screensOf(AchievementController, () => {
  UIManager.getInstance().register(ScreenId.Achievement, new AchievementView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Achievement]: AchievementView;
  }
}
