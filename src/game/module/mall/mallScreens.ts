import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { MallController } from './MallController';
import { MallView } from './MallView';

screensOf(MallController, () => {
  UIManager.getInstance().register(ScreenId.Mall, new MallView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Mall]: MallView;
  }
}
