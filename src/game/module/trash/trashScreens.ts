import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { TrashCollectView } from './TrashCollectView';
import { TrashController } from './TrashController';

screensOf(TrashController, () => {
  UIManager.getInstance().register(ScreenId.TrashCollect, new TrashCollectView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.TrashCollect]: TrashCollectView;
  }
}
