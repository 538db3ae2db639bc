import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PetController } from './PetController';
import { PetFindView } from './PetFindView';
import { PetRewardView } from './PetRewardView';
import { PetToolView } from './PetToolView';

screensOf(PetController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.PetSchedule, new PetToolView(UI_Popup));
  screens.register(ScreenId.PetFind, new PetFindView(UI_Popup));
  screens.register(ScreenId.PetReward, new PetRewardView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.PetSchedule]: PetToolView;
    [ScreenId.PetFind]: PetFindView;
    [ScreenId.PetReward]: PetRewardView;
  }
}
