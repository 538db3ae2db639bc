import { BaseController } from '#app/base/BaseController';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { DailyModel } from './DailyModel';
import { DailyView } from './DailyView';

/** The daily hub. */
export class DailyController extends BaseController {
  override readonly model: DailyModel = new DailyModel(this);

  constructor() {
    super();
    UIManager.getInstance().register(ScreenId.Daily, new DailyView(UILayers.getInstance().UI_Popup));
  }

  getModel(): DailyModel {
    return this.model;
  }
}
