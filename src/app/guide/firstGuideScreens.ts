import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { GuideController } from './GuideController';
import { GuideGestureAndWordView } from './GuideGestureAndWordView';

screensOf(GuideController, () => {
  const { UI_Guide } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.GuideWordAndGesture, new GuideGestureAndWordView(UI_Guide));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.GuideWordAndGesture]: GuideGestureAndWordView;
  }
}
