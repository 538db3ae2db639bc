import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { MainTaskController } from './MainTaskController';
import { MainTaskView } from './MainTaskView';

screensOf(MainTaskController, () => {
  UIManager.getInstance().register(ScreenId.MainTask, new MainTaskView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.MainTask]: MainTaskView;
  }
}
