import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { WorkingAdditionView } from './WorkingAdditionView';
import { WorkingController } from './WorkingController';
import { WorkingView } from './WorkingView';

screensOf(WorkingController, () => {
  const { UI_Popup } = UILayers.getInstance();
  UIManager.getInstance().register(ScreenId.Working, new WorkingView(UI_Popup));
  UIManager.getInstance().register(ScreenId.WorkingAddition, new WorkingAdditionView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Working]: WorkingView;
    [ScreenId.WorkingAddition]: WorkingAdditionView;
  }
}
