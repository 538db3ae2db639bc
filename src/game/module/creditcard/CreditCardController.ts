import { BaseController } from '#app/base/BaseController';
import { CreditCardModel } from './CreditCardModel';

/** Borrowing coins. */
export class CreditCardController extends BaseController {
  override readonly model: CreditCardModel = new CreditCardModel(this);

  getModel(): CreditCardModel {
    return this.model;
  }

  /** Today's borrowing is used up, so that nobody is offered any. */
  getIsMaxCount(): boolean {
    return true;
  }
}
