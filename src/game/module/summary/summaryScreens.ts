import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { SummaryController } from './SummaryController';
import { SummaryView } from './SummaryView';

screensOf(SummaryController, () => {
  UIManager.getInstance().register(ScreenId.Summary, new SummaryView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Summary]: SummaryView;
  }
}
