import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { AntiAddictionController } from './AntiAddictionController';
import { AntiAddictionView } from './AntiAddictionView';

screensOf(AntiAddictionController, () => {
  const view = new AntiAddictionView(UILayers.getInstance().UI_Tips);
  UIManager.getInstance().register(ScreenId.AntiAddiction, view);
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.AntiAddiction]: AntiAddictionView;
  }
}
