import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { WeekendController } from './WeekendController';
import { WeekendFragmentRewardView } from './WeekendFragmentRewardView';

screensOf(WeekendController, () => {
  UIManager.getInstance().register(
    ScreenId.WeekendFragmentReward,
    new WeekendFragmentRewardView(UILayers.getInstance().UI_Popup),
  );
});
