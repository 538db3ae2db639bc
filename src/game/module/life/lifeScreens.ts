import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LifeController } from './LifeController';
import { LifeUpgradeView } from './LifeUpgradeView';

screensOf(LifeController, () => {
  UIManager.getInstance().register(ScreenId.LifeUpgrade, new LifeUpgradeView(UILayers.getInstance().UI_Popup));
});
