import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { FlyTipsView } from '#app/tips/FlyTipsView';
import { GuideWelcomeView } from './GuideWelcomeView';
import { HomeController } from './HomeController';
import { HomeView } from './HomeView';

screensOf(HomeController, () => {
  const { UI_Main, UI_Guide, UI_Tips } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Home, new HomeView(UI_Main));
  screens.register(ScreenId.GuideWelcome, new GuideWelcomeView(UI_Guide));
  screens.register(ScreenId.FlyTips, new FlyTipsView(UI_Tips));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Home]: HomeView;
    [ScreenId.GuideWelcome]: GuideWelcomeView;
    [ScreenId.FlyTips]: FlyTipsView;
  }
}
