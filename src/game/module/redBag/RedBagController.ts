import { BaseController } from '#app/base/BaseController';
import { RedBagModel } from './RedBagModel';

/** The cash red-bag activity. */
export class RedBagController extends BaseController {
  override readonly model: RedBagModel = new RedBagModel(this);

  getModel(): RedBagModel {
    return this.model;
  }

  /** Today lies within the activity. */
  getOpenTime(): boolean {
    return false;
  }

  getActivityCondition(): boolean {
    return false;
  }

  getIsFirstOpen(): boolean {
    return false;
  }
}
