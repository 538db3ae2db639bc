import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ExaminationController } from './ExaminationController';
import { OfflineAttrView } from './OfflineAttrView';

screensOf(ExaminationController, () => {
  UIManager.getInstance().register(ScreenId.OfflineAttr, new OfflineAttrView(UILayers.getInstance().UI_Popup));
});
