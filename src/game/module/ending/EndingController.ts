import { BaseController } from '#app/base/BaseController';
import { EndingModel } from './EndingModel';

/** The end of a childhood and the choice of a job. */
export class EndingController extends BaseController {
  override readonly model: EndingModel = new EndingModel(this);

  getModel(): EndingModel {
    return this.model;
  }
}
