import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { GuideController } from './GuideController';
import { GuideClothesRewardView, GuideStudyRewardView } from './GuideRewardView';
import { GuideStoryView } from './GuideStoryView';

screensOf(GuideController, () => {
  const { UI_Guide } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.GuideStory, new GuideStoryView(UI_Guide));
  screens.register(ScreenId.GuideStudyReward, new GuideStudyRewardView(UI_Guide));
  screens.register(ScreenId.GuideClothesReward, new GuideClothesRewardView(UI_Guide));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.GuideStory]: GuideStoryView;
    [ScreenId.GuideStudyReward]: GuideStudyRewardView;
    [ScreenId.GuideClothesReward]: GuideClothesRewardView;
  }
}
