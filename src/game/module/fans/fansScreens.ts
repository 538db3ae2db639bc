import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { FansAdView } from './FansAdView';
import { FansController } from './FansController';

screensOf(FansController, () => {
  UIManager.getInstance().register(ScreenId.FansAd, new FansAdView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.FansAd]: FansAdView;
  }
}
