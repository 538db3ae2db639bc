import { BaseController } from '#app/base/BaseController';
import { DailyModel } from './DailyModel';

/** The daily hub. */
export class DailyController extends BaseController {
  override readonly model: DailyModel = new DailyModel(this);

  getModel(): DailyModel {
    return this.model;
  }
}
