import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RedBagController } from './RedBagController';
import { RedBagTips } from './RedBagTips';
import { RedBagView } from './RedBagView';
import { RedTaskView } from './RedTaskView';

screensOf(RedBagController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.redBag, new RedBagView(UI_Popup));
  screens.register(ScreenId.redTask, new RedTaskView(UI_Popup));
  screens.register(ScreenId.redTips, new RedBagTips(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.redBag]: RedBagView;
    [ScreenId.redTask]: RedTaskView;
    [ScreenId.redTips]: RedBagTips;
  }
}
