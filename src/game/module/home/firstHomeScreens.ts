import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { FlyTipsView } from '#app/tips/FlyTipsView';
import { HomeController } from './HomeController';
import { HomeView } from './HomeView';

screensOf(HomeController, () => {
  const { UI_Main, UI_Tips } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Home, new HomeView(UI_Main));
  screens.register(ScreenId.FlyTips, new FlyTipsView(UI_Tips));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Home]: HomeView;
    [ScreenId.FlyTips]: FlyTipsView;
  }
}
