import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { CollectPackView } from './CollectPackView';
import { CzController } from './CzController';
import { CzView } from './CzView';
import { FirstPackView } from './FirstPackView';
import { GiftPackView } from './GiftPackView';

screensOf(CzController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Cz, new CzView(UI_Popup));
  screens.register(ScreenId.FirstPack, new FirstPackView(UI_Popup));
  screens.register(ScreenId.GiftPack, new GiftPackView(UI_Popup));
  screens.register(ScreenId.CollectPack, new CollectPackView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Cz]: CzView;
    [ScreenId.FirstPack]: FirstPackView;
    [ScreenId.GiftPack]: GiftPackView;
    [ScreenId.CollectPack]: CollectPackView;
  }
}
