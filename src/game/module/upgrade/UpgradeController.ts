import { BaseController } from '#app/base/BaseController';
import { UpgradeModel } from './UpgradeModel';

/** The step from one life stage to the next. */
export class UpgradeController extends BaseController {
  override readonly model: UpgradeModel = new UpgradeModel(this);

  getModel(): UpgradeModel {
    return this.model;
  }
}
