import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { DailyController } from './DailyController';
import { DailyView } from './DailyView';

screensOf(DailyController, () => {
  UIManager.getInstance().register(ScreenId.Daily, new DailyView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Daily]: DailyView;
  }
}
