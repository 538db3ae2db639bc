import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LifeAddRewardView } from './LifeAddRewardView';
import { LifeController } from './LifeController';
import { LifeUpgradeView } from './LifeUpgradeView';
import { LifeView } from './LifeView';

screensOf(LifeController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.LifeUpgrade, new LifeUpgradeView(UI_Popup));
  screens.register(ScreenId.Life, new LifeView(UI_Popup));
  screens.register(ScreenId.LifeAdd, new LifeAddRewardView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.LifeUpgrade]: LifeUpgradeView;
    [ScreenId.Life]: LifeView;
    [ScreenId.LifeAdd]: LifeAddRewardView;
  }
}
