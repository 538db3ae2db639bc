import { BaseController } from '#app/base/BaseController';
import { MonthMoneyModel } from './MonthMoneyModel';

/** The monthly bonus, which stops work until it is collected. */
export class MonthMoneyController extends BaseController {
  override readonly model: MonthMoneyModel = new MonthMoneyModel(this);

  getModel(): MonthMoneyModel {
    return this.model;
  }
}
