import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { CramController } from './CramController';
import { CramSchoolView } from './CramSchoolView';

screensOf(CramController, () => {
  UIManager.getInstance().register(ScreenId.CramSchool, new CramSchoolView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.CramSchool]: CramSchoolView;
  }
}
