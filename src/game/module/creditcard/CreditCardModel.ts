import { BaseModel } from '#app/base/BaseModel';
import { configValue } from '#app/config/configValue';

export class CreditCardModel extends BaseModel {
  /** Loans a day. */
  getMaxBorrowCount(): number {
    return configValue(129);
  }

  /** Seconds of work in each loan. */
  getMaxMoneyPow(): number {
    return configValue(129, 'data2');
  }
}
