import { BaseController } from '#app/base/BaseController';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UpgradeModel } from './UpgradeModel';

/** The step from one life stage to the next. */
export class UpgradeController extends BaseController {
  override readonly model: UpgradeModel = new UpgradeModel(this);

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.UpdateAttr, this, this.updateCurEvaluation);
  }

  /** Whatever the child learns may earn it a title. */
  updateCurEvaluation(): void {
    this.model.getCurEvaluationInfo();
  }

  getModel(): UpgradeModel {
    return this.model;
  }
}
