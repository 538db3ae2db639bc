import { BaseModel } from '#app/base/BaseModel';
import { configValue } from '#app/config/configValue';

export class MonthMoneyModel extends BaseModel {
  /** The child's days from one bonus to the next. */
  getIntervalTime(): number {
    return configValue(122, 'data1', 30);
  }
}
