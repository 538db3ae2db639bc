import { BaseController } from '#app/base/BaseController';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ExaminationModel } from './ExaminationModel';
import { OfflineAttrView } from './OfflineAttrView';

/** School entrance exams. */
export class ExaminationController extends BaseController {
  override readonly model: ExaminationModel = new ExaminationModel(this);

  constructor() {
    super();
    UIManager.getInstance().register(ScreenId.OfflineAttr, new OfflineAttrView(UILayers.getInstance().UI_Popup));
  }

  getModel(): ExaminationModel {
    return this.model;
  }
}
