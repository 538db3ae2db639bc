import { BaseController } from '#app/base/BaseController';
import { FansModel } from './FansModel';

/** Fans and votes. */
export class FansController extends BaseController {
  override readonly model: FansModel = new FansModel(this);

  getModel(): FansModel {
    return this.model;
  }
}
