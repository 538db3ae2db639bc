import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { EndingController } from './EndingController';
import { EndingDescView } from './EndingDescView';
import { EndingView } from './EndingView';

screensOf(EndingController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Ending, new EndingView(UI_Popup));
  screens.register(ScreenId.EndingDesc, new EndingDescView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Ending]: EndingView;
    [ScreenId.EndingDesc]: EndingDescView;
  }
}
